#pragma once

// The one object of a class that lives as long as the game, reached through X::instance:
//
//     class ZoneConfigMgr : public Singleton<ZoneConfigMgr> { ... };
template <class T>
class Singleton
{
public:
    static T* const instance;

private:
    static T object;
};

template <class T> T Singleton<T>::object;
template <class T> T* const Singleton<T>::instance = &object;
