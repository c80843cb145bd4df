/*
 * Plain values without shared state. Transform::Place makes a matrix from a position, an angle and
 * a scale, products of matrices nest one space in another, and Inverse leads from the outer space
 * back to the inner one. Boxes pass through the same matrices but stay upright, so a turned box
 * can come out larger than what it holds.
 */
#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>

// Points, boxes, colours and transforms. x goes to the right, y up, angles are in degrees, anticlockwise.

constexpr float Pi = std::numbers::pi_v<float>, Degree = Pi / 180;         // for functions that expect radians

struct Vec2
{
    float x = 0, y = 0;

    Vec2 operator+(Vec2 b) const { return {x + b.x, y + b.y}; }
    Vec2 operator-(Vec2 b) const { return {x - b.x, y - b.y}; }
    Vec2 operator*(Vec2 b) const { return {x * b.x, y * b.y}; }
    Vec2 operator*(float f) const { return {x * f, y * f}; }
    Vec2 operator/(float f) const { return {x / f, y / f}; }
    Vec2 operator-() const { return {-x, -y}; }
    Vec2& operator+=(Vec2 b) { return *this = *this + b; }
    Vec2& operator-=(Vec2 b) { return *this = *this - b; }
    Vec2& operator*=(float f) { return *this = *this * f; }
    bool operator==(const Vec2&) const = default;

    float Length() const { return std::sqrt(x * x + y * y); }
};

inline float Distance(Vec2 a, Vec2 b) { return (a - b).Length(); }
inline float Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }

// Adding the difference can miss b by rounding: from 1e8 to 1 in floats it would end on 0. t isn't
// clamped, so values outside 0 to 1 overshoot.
template <class T>
T Lerp(const T& a, const T& b, float t) { return t == 1 ? b : T(a + (b - a) * t); }     // exactly b at the end

struct Box
{
    Vec2 min, max;

    static Box Around(Vec2 middle, Vec2 size) { return {middle - size / 2, middle + size / 2}; }

    Vec2 Size() const { return max - min; }
    Vec2 Middle() const { return (min + max) / 2; }
    bool Contains(Vec2 p) const { return p.x >= min.x && p.x <= max.x && p.y >= min.y && p.y <= max.y; }
    // Boxes that only share an edge don't touch, though Contains counts a point on the edge as
    // inside.
    bool Touches(const Box& b) const
    {
        return min.x < b.max.x && b.min.x < max.x && min.y < b.max.y && b.min.y < max.y;
    }
    // Boxes that lie apart give a min beyond max: 0..2 cut with 3..5 is 3..2, which contains no
    // point.
    Box Cut(const Box& b) const
    {
        return {{std::max(min.x, b.min.x), std::max(min.y, b.min.y)},
                {std::min(max.x, b.max.x), std::min(max.y, b.max.y)}};
    }
    bool operator==(const Box&) const = default;
    void Include(Vec2 p)
    {
        min = {std::min(min.x, p.x), std::min(min.y, p.y)};
        max = {std::max(max.x, p.x), std::max(max.y, p.y)};
    }
};

struct Colour
{
    float r = 1, g = 1, b = 1, a = 1;

    // 0xrrggbb, opaque by default
    static constexpr Colour Hex(uint32_t rgb, float alpha = 1)
    {
        return {float(rgb >> 16 & 255) / 255, float(rgb >> 8 & 255) / 255, float(rgb & 255) / 255, alpha};
    }
    Colour operator*(const Colour& c) const { return {r * c.r, g * c.g, b * c.b, a * c.a}; }
    Colour operator+(const Colour& c) const { return {r + c.r, g + c.g, b + c.b, a + c.a}; }
    Colour operator-(const Colour& c) const { return {r - c.r, g - c.g, b - c.b, a - c.a}; }
    Colour operator*(float f) const { return {r * f, g * f, b * f, a * f}; }
    Colour WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    bool operator==(const Colour&) const = default;
};

// Maps points of an inner space to an outer one.
struct Transform
{
    float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

    // Scales first, then turns, then moves: with scale 2, 90 degrees and at (10, 0), the point (1,
    // 0) becomes (2, 0), (0, 2) and at last (10, 2).
    static Transform Place(Vec2 at, float degrees, Vec2 scale)
    {
        if (degrees == 0)
            return {scale.x, 0, 0, scale.y, at.x, at.y};
        float angle = degrees * Degree, sine = std::sin(angle), cosine = std::cos(angle);
        return {cosine * scale.x, sine * scale.x, -sine * scale.y, cosine * scale.y, at.x, at.y};
    }

    Vec2 operator*(Vec2 p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
    // Applies m first, then this one, so the outer space stands on the left.
    Transform operator*(const Transform& m) const
    {
        return {a * m.a + c * m.b, b * m.a + d * m.b, a * m.c + c * m.d, b * m.c + d * m.d,
                a * m.x + c * m.y + x, b * m.x + d * m.y + y};
    }
    bool IsFlat() const { return a * d == b * c; }      // scaled to nothing
    Transform Inverse() const
    {
        float determinant = a * d - b * c;
        // A flat transform has no inverse; the zero sends every point to (0, 0) instead of
        // dividing by zero.
        float f = determinant == 0 ? 0 : 1 / determinant;
        Transform result{d * f, -b * f, -c * f, a * f, 0, 0};
        // The result has no shift yet, so the negative of this point is the shift it needs. Scale
        // 2 at x = 10 gives 0.5 and -5, which takes 14 back to 2.
        Vec2 origin = result * Vec2{x, y};
        result.x = -origin.x;
        result.y = -origin.y;
        return result;
    }
    // The box around a transformed box.
    Box operator*(const Box& box) const
    {
        Vec2 p = *this * box.min;
        // Starts from a real corner, as a default box would pull in (0, 0). After a turn any of
        // the four corners can be the outermost.
        Box result{p, p};
        result.Include(*this * box.max);
        result.Include(*this * Vec2{box.min.x, box.max.y});
        result.Include(*this * Vec2{box.max.x, box.min.y});
        return result;
    }
    float ScaleX() const { return std::sqrt(a * a + b * b); }
    float ScaleY() const { return std::sqrt(c * c + d * d); }
};
