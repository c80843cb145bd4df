/*
 * Wraps OpenSSL for texts held in strings. Encrypt ciphers and then writes Base64, and Decrypt
 * goes the same way back. Failures throw, except in IsSigned, where a key or signature that can't
 * be used simply counts as not signed.
 */
#include "engine/Secrets.h"

#include "engine/Freed.h"

#include <openssl/bio.h>
#include <openssl/evp.h>
#include <openssl/pem.h>
#include <openssl/rand.h>

#include <memory>
#include <stdexcept>

namespace Secrets {

namespace {

const size_t BlockSize = 16;

const unsigned char* Bytes(std::string_view text)
{
    return reinterpret_cast<const unsigned char*>(text.data());
}

unsigned char* Bytes(std::string& text)
{
    return reinterpret_cast<unsigned char*>(text.data());
}

std::string Cipher(std::string_view text, std::string_view key, bool encrypt)
{
    // OpenSSL gets only a pointer and reads 16 bytes from it, so a shorter key would be read past
    // its end.
    if (key.size() != KeySize)
        throw std::runtime_error("a key has 16 characters");
    std::unique_ptr<EVP_CIPHER_CTX, Freed<EVP_CIPHER_CTX_free>> context(EVP_CIPHER_CTX_new());
    // Padding adds 1 to 16 bytes: 20 bytes become 32, and 16 also become 32. One more block is
    // therefore enough room.
    std::string result(text.size() + BlockSize, 0);
    int size = 0, rest = 0;
    // The last call writes behind what the update wrote. When decrypting, it fails if the padding
    // is malformed.
    if (!EVP_CipherInit_ex(context.get(), EVP_aes_128_ecb(), nullptr, Bytes(key), nullptr, encrypt)
        || !EVP_CipherUpdate(context.get(), Bytes(result), &size, Bytes(text), int(text.size()))
        || !EVP_CipherFinal_ex(context.get(), Bytes(result) + size, &rest))
        throw std::runtime_error("the text is damaged or has another key");
    result.resize(size_t(size + rest));
    return result;
}

}

std::string Encrypt(std::string_view plain, std::string_view key)
{
    return ToBase64(Cipher(plain, key, true));
}

std::string Decrypt(std::string_view text, std::string_view key)
{
    return Cipher(FromBase64(text), key, false);
}

std::string ToBase64(std::string_view bytes)
{
    // Four characters for each three bytes begun: 16 bytes give 24. OpenSSL also writes a closing
    // zero, which falls on the string's own terminator.
    std::string text((bytes.size() + 2) / 3 * 4, 0);
    EVP_EncodeBlock(Bytes(text), Bytes(bytes), int(bytes.size()));
    return text;
}

std::string FromBase64(std::string_view text)
{
    std::string bytes(text.size() / 4 * 3, 0);
    if (text.size() % 4 != 0 || EVP_DecodeBlock(Bytes(bytes), Bytes(text), int(text.size())) != int(bytes.size()))
        throw std::runtime_error("the text is no Base64");
    // The decoder counts padding as zero bytes: "TQ==" gives 3 bytes, of which 2 are cut off.
    bytes.resize(bytes.size() - (text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0));
    return bytes;
}

std::string NewKey()
{
    // 12 bytes make exactly 16 characters without padding, the length that Cipher demands.
    return ToBase64(RandomBytes(KeySize / 4 * 3));
}

bool IsSigned(std::string_view content, std::string_view signature, std::string_view publicKey)
{
    std::unique_ptr<BIO, Freed<BIO_free>> text(BIO_new_mem_buf(publicKey.data(), int(publicKey.size())));
    std::unique_ptr<EVP_PKEY, Freed<EVP_PKEY_free>> key(PEM_read_bio_PUBKEY(text.get(), nullptr, nullptr, nullptr));
    std::unique_ptr<EVP_MD_CTX, Freed<EVP_MD_CTX_free>> context(EVP_MD_CTX_new());
    // The key is tested first, as it is null when the PEM text can't be read. Results are compared
    // with 1 because errors may be negative, which would count as true.
    return key && EVP_DigestVerifyInit(context.get(), nullptr, nullptr, nullptr, key.get()) == 1
        && EVP_DigestVerify(context.get(), Bytes(signature), signature.size(), Bytes(content), content.size()) == 1;
}

std::string RandomBytes(size_t count)
{
    std::string bytes(count, 0);
    if (RAND_bytes(Bytes(bytes), int(count)) != 1)
        throw std::runtime_error("the system has no random numbers");
    return bytes;
}

}
