#pragma once

#include <cstddef>
#include <string>
#include <string_view>

// Ciphers, keys and signatures. Decrypt and FromBase64 throw when they can't read a text.
namespace Secrets
{
    constexpr size_t KeySize = 16;                      // characters

    // AES (128 bits, ECB, PKCS#7), as Base64 text without line breaks.
    std::string Encrypt(std::string_view plain, std::string_view key);
    std::string Decrypt(std::string_view text, std::string_view key);

    std::string ToBase64(std::string_view bytes);
    std::string FromBase64(std::string_view text);

    std::string NewKey();                               // random, of printable characters

    // Was this content signed by the owner of the public key (PEM)? An empty key trusts nobody.
    bool IsSigned(std::string_view content, std::string_view signature, std::string_view publicKey);

    std::string RandomBytes(size_t count);              // from the system's source, for keys and ids
}
