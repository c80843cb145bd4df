/*
 * Reads and writes the game's files through POSIX handles and std::filesystem. The public
 * functions turn a relative path into a full one with FullPath, except ReadAsset, which takes a
 * full path as it is. The work on the disk throws on failure, and Try turns that into a logged
 * Outcome. The data folder is the one piece of shared state and is read without a lock, so
 * SetFolder has to finish before other threads come in.
 */
#include "engine/Files.h"

#include "engine/Log.h"

#include <cerrno>
#include <cstdio>
#include <fcntl.h>
#include <filesystem>
#include <stdexcept>
#include <sys/stat.h>
#include <system_error>
#include <unistd.h>

namespace fs = std::filesystem;

namespace Files {

namespace {

const std::string_view ByteOrderMark = "\xEF\xBB\xBF";

fs::path folder;

// The default argument is evaluated at the call, so errno is picked up before anything in here can
// change it.
[[noreturn]] void Fail(const fs::path& path, int error = errno)
{
    throw std::system_error(error, std::generic_category(), path.string());
}

Outcome Try(auto&& action)
{
    Outcome outcome;
    try {
        action();
        return outcome;
    } catch (const std::system_error& error) {
        // Errors of std::filesystem arrive here too, as they derive from system_error. A used-up
        // quota counts as a full disk.
        outcome = {error.what(), error.code().value() == ENOSPC || error.code().value() == EDQUOT};
    } catch (const std::exception& error) {
        outcome = {error.what()};
    }
    LogWarning("exception=" + outcome.fault);
    return outcome;
}

// Owns one open handle: the constructor opens it or throws, the destructor closes it. It can't be
// copied, or the handle would be closed twice.
class File
{
public:
    File(const fs::path& path, int flags, mode_t mode = 0644)
        : path(path)
        , handle(open(path.c_str(), flags | O_CLOEXEC, mode))
    {
        if (handle < 0)
            Fail(path);
        if (flags & O_CREAT)
            GiveToOwnerOfFolder();
    }
    File(const File&) = delete;
    ~File() { close(handle); }

    void Write(std::string_view content)
    {
        // The system may take just part of the content, so the loop goes on with the rest: if 4 of
        // 10 bytes were written, 6 remain. After an interruption nothing is removed and the same
        // bytes are tried again.
        while (!content.empty()) {
            ssize_t written = write(handle, content.data(), content.size());
            if (written < 0 && errno != EINTR)
                Fail(path);
            content.remove_prefix(written < 0 ? 0 : size_t(written));
        }
    }

    void Flush()
    {
        if (fsync(handle) != 0 && errno != EINVAL)      // not every disk can flush a folder
            Fail(path);
    }

    // Otherwise a single run as root would lock players out of their own saves.
    void GiveToOwnerOfFolder()
    {
        struct stat above{};
        // Does nothing unless the game runs as root. A failure here is just logged, because the
        // file itself is still usable.
        if (geteuid() == 0 && stat(path.parent_path().c_str(), &above) == 0
            && fchown(handle, above.st_uid, above.st_gid) != 0)
            LogWarning(path.string() + " stays with the administrator");
    }

    std::string Read()
    {
        std::string content;
        char buffer[1 << 16];
        for (;;) {
            ssize_t count = read(handle, buffer, sizeof buffer);
            if (count < 0 && errno != EINTR)
                Fail(path);
            // A count of 0 marks the end of the file; an interrupted read gives -1, adds nothing
            // and is repeated.
            if (count == 0)
                return content;
            content.append(buffer, count < 0 ? 0 : size_t(count));
        }
    }

private:
    fs::path path;
    int handle;
};

// Works from the top down: if only /a exists, /a/b/c first makes /a/b. Each new folder takes the
// owner of the one above, so ownership is passed down. The path must be absolute, as it is from
// SetFolder and FullPath, so that the recursion ends at the root.
void MakeFolder(const fs::path& path)
{
    if (fs::exists(path))
        return;
    MakeFolder(path.parent_path());
    std::error_code error;
    // A folder that another thread has made in the meantime is no error.
    fs::create_directory(path, error);
    if (error)
        Fail(path, error.value());
    File(path, O_RDONLY | O_DIRECTORY | O_NOFOLLOW).GiveToOwnerOfFolder();
}

void MakeFolderOf(const fs::path& path)
{
    if (!fs::exists(path.parent_path()))
        Log("createDirectory:" + path.parent_path().string());
    MakeFolder(path.parent_path());
}

// A rename is only sure to last once its folder is flushed too.
void Rename(const fs::path& from, const fs::path& to)
{
    if (rename(from.c_str(), to.c_str()) != 0)
        Fail(to);
    File(to.parent_path(), O_RDONLY | O_DIRECTORY).Flush();
}

}

void SetFolder(const std::string& path)
{
    // Made absolute at once, so a later change of the current folder doesn't move the saves.
    folder = fs::absolute(path).lexically_normal();
    if (!folder.has_filename())                         // ends in a slash: "saves/"
        folder = folder.parent_path();
    try {
        MakeFolder(folder);
    } catch (const std::exception&) {                   // the first save reports that nothing can be written
    }
}

std::string FullPath(const std::string& path)
{
    // Dots are resolved before the check: "a/../b" becomes "b" and passes, "a/../../b" becomes
    // "../b" and is refused. A path that comes down to "." is refused as well, since it means the
    // data folder itself.
    fs::path inner = fs::path(path).lexically_normal();
    if (inner.empty() || inner.is_absolute() || *inner.begin() == ".." || *inner.begin() == ".")
        throw std::runtime_error("not a path below the data folder: " + path);
    return ((folder.empty() ? fs::current_path() : folder) / inner).string();
}

bool Exists(const std::string& path)
{
    bool found = false;
    Try([&] { found = fs::exists(FullPath(path)); });
    return found;
}

std::optional<std::string> Read(const std::string& path)
{
    // Stays without a value when the file is missing or can't be read; an empty file gives an
    // empty string.
    std::optional<std::string> content;
    Try([&] {
        std::string full = FullPath(path);
        if (fs::exists(full))
            content = File(full, O_RDONLY).Read();
        else
            Log("path:" + full + " not exist");
    });
    return content;
}

std::optional<std::string> ReadText(const std::string& path)
{
    std::optional<std::string> text = Read(path);
    if (text && text->starts_with(ByteOrderMark))
        text->erase(0, ByteOrderMark.size());
    return text;
}

Outcome Write(const std::string& path, std::string_view content, bool onlyForOwner)
{
    return Try([&] {
        // The new file lies in the same folder, so the rename stays within one file system.
        fs::path target = FullPath(path), beside = target.string() + ".new";
        MakeFolderOf(target);
        // O_EXCL below would refuse to open a file that is already there.
        fs::remove(beside);                             // left by a write that was cut off
        try {
            File file(beside, O_WRONLY | O_CREAT | O_EXCL, onlyForOwner ? 0600 : 0644);
            file.Write(content);
            // The content must reach the disk before the rename, or a power cut could leave the
            // final name on an incomplete file. The block also closes the file first.
            file.Flush();
        } catch (...) {
            std::error_code ignored;
            fs::remove(beside, ignored);                // a full disk needs the room
            throw;
        }
        Rename(beside, target);
    });
}

Outcome WriteFolder(const std::string& path, const std::map<std::string, std::string>& texts)
{
    return Try([&] {
        fs::path target = FullPath(path);
        // Unlike in Write, the old folder goes before the new one is complete, so a failure costs
        // both.
        fs::remove_all(target);
        try {
            MakeFolder(target);
            for (auto& [name, text] : texts) {
                File file(target / name, O_WRONLY | O_CREAT | O_EXCL, 0600);
                file.Write(std::string(ByteOrderMark).append(text));
                file.Flush();
            }
            // Makes the names of the new files last, not just their contents.
            File(target, O_RDONLY | O_DIRECTORY).Flush();
        } catch (...) {
            std::error_code ignored;
            fs::remove_all(target, ignored);
            throw;
        }
    });
}

Outcome Move(const std::string& from, const std::string& to)
{
    return Try([&] {
        MakeFolderOf(FullPath(to));
        Rename(FullPath(from), FullPath(to));
    });
}

Outcome DeleteTree(const std::string& path)
{
    return Try([&] {
        // Nothing to delete counts as success.
        if (!Exists(path))
            return;
        Log("Delete directory path = " + FullPath(path));
        fs::remove_all(FullPath(path));
    });
}

std::string ReadAsset(const std::string& fullPath)
{
    std::string content;
    Try([&] {
        // A missing file gives an empty string without a log entry; other failures are logged by
        // Try.
        if (fs::exists(fullPath))
            content = File(fullPath, O_RDONLY).Read();
    });
    return content;
}

}
