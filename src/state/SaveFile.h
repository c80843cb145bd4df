#pragma once

#include "core/StoreUtil.h"
#include "engine/Log.h"

#include <string>

// One record of the saves with its file. All files are read and written together: see MainDataHandler.
class SavedFile
{
public:
    explicit SavedFile(const char* name) : name(name) {}
    SavedFile(const SavedFile&) = delete;
    virtual ~SavedFile() = default;

    const std::string name;                             // "user_data.json"
    std::string text;                                   // what the file holds, for the upload; empty until it was saved
    bool isNew = true;                                  // there was no file: this is the record of a first run

    virtual void Clear() = 0;
    virtual bool Read(const std::string& text) = 0;     // false when it holds no record
    virtual std::string Write() const = 0;
};

template <class T>
class SaveFile final : public SavedFile
{
public:
    using SavedFile::SavedFile;

    T record;

    void Clear() override
    {
        record = {};
        text.clear();
        isNew = true;
    }

    bool Read(const std::string& content) override
    {
        return Guarded(name.c_str(), [&] {
            record = StoreUtil::DecryptAndDeserialize<T>(content).value();
            text = content;
            isNew = false;
        });
    }

    std::string Write() const override { return StoreUtil::SerializeAndEncrypt(record); }
};
