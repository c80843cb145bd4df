#pragma once

// Deletes what a C library has made: std::unique_ptr<EVP_PKEY, Freed<EVP_PKEY_free>> key(...);
template <auto Free>
struct Freed
{
    void operator()(auto* thing) const { Free(thing); }
};
