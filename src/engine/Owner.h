#pragma once

#include <cstddef>
#include <functional>
#include <memory>
#include <utility>

// Lifetimes.
//
// Everything that waits, repeats or listens (timers, tweens, routines, subscriptions, loads, requests) belongs to an
// Owner and ends silently with it: no callback is ever made into something that is gone. The owner is what the
// callback touches, not what triggers it.
//
// To keep an object across frames, keep a Ref to it, which reads as none once the object is gone.

class Owner;

// Something that ends with its owner, which tells it once but doesn't delete it. It lives on the heap.
class Bond
{
public:
    Bond() = default;
    Bond(const Bond&) = delete;
    Bond& operator=(const Bond&) = delete;

protected:
    ~Bond() { Untie(); }

    void Tie(Owner& owner);
    void Untie();
    bool IsTied() const { return owner != nullptr; }

private:
    friend class Owner;
    virtual void OwnerEnds() = 0;   // already untied; may delete itself

    Owner* owner = nullptr;
    Bond* next = nullptr;
    Bond* previous = nullptr;
};

// Base of everything that can own and be referred to: nodes, components, managers, visits.
class Owner
{
public:
    Owner() = default;
    Owner(const Owner&) = delete;
    Owner& operator=(const Owner&) = delete;
    virtual ~Owner() { End(); }

    // Ends all that is owned and makes every Ref read as none. Call it before deleting an owner, so that nothing owned
    // outlives a member that it uses; std::unique_ptr does so with EndFirst.
    void End();

private:
    friend class Bond;
    template <class T> friend class Ref;

    struct Life { Owner* owner; int refs; };

    Life* Track();

    Bond* bonds = nullptr;
    Life* life = nullptr;
};

struct EndFirst
{
    void operator()(Owner* owner) const
    {
        owner->End();
        delete owner;
    }
};

template <class T>
using Owned = std::unique_ptr<T, EndFirst>;

template <class T, class... A>
Owned<T> MakeOwned(A&&... arguments)
{
    return Owned<T>(new T(std::forward<A>(arguments)...));
}

// Reads as none once its object is gone. Cheap to copy, comparable and usable as a key: its identity outlasts the object.
template <class T>
class Ref
{
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : object(object), life(object ? static_cast<Owner*>(object)->Track() : nullptr) { Hold(); }
    Ref(const Ref& other) : object(other.object), life(other.life) { Hold(); }
    Ref(Ref&& other) noexcept
        : object(std::exchange(other.object, nullptr)), life(std::exchange(other.life, nullptr)) {}
    template <class D> requires(std::is_convertible_v<D*, T*> && !std::is_same_v<D, T>)
    Ref(const Ref<D>& other) : Ref(static_cast<T*>(other.Get())) {}
    ~Ref() { Drop(); }

    Ref& operator=(Ref other) noexcept
    {
        std::swap(object, other.object);
        std::swap(life, other.life);
        return *this;
    }

    T* Get() const { return life && life->owner ? object : nullptr; }
    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }
    explicit operator bool() const { return Get() != nullptr; }

    friend bool operator==(const Ref& a, const Ref& b) { return a.life == b.life; }
    friend bool operator<(const Ref& a, const Ref& b) { return std::less<void*>()(a.life, b.life); }
    friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }
    friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }

private:
    friend std::hash<Ref<T>>;

    void Hold() { if (life) life->refs++; }
    void Drop() { if (life && --life->refs == 0 && !life->owner) delete life; }

    T* object = nullptr;
    Owner::Life* life = nullptr;
};

template <class T>
struct std::hash<Ref<T>>
{
    size_t operator()(const Ref<T>& ref) const { return std::hash<void*>()(ref.life); }
};
