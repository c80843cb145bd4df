/*
 * Parses JSON text into a tree and lets the header's templates read it, converting scalars on
 * request. JsonText owns the tree, and a JsonNode is a bare pointer into it, kept as void so that
 * the header needs no JSON library. A value that does not fit throws.
 */
#include "engine/Record.h"

#include "engine/Log.h"
#include "engine/Numbers.h"

#include <nlohmann/json.hpp>

#include <cmath>
#include <stdexcept>

using Json = nlohmann::ordered_json;

namespace {

const Json& In(const void* value)
{
    return *static_cast<const Json*>(value);
}

std::string Dump(const Json& json)
{
    // Bytes that are not valid UTF-8 are replaced; by default the library would throw.
    return json.dump(-1, ' ', false, Json::error_handler_t::replace);
}

// A value as error messages show it, cut short if it is long.
std::string Shown(const JsonNode& node)
{
    std::string text = node.Text();
    return text.size() <= 100 ? text : text.substr(0, 100) + "...";
}

// The game's own data is never nested so deeply, and each level takes stack when a value is read.
constexpr int DeepestLevel = 100;

Json Parse(std::string_view text)
{
    PlainNumbers plain;
    // Called during parsing, so text nested too deeply is refused before the whole tree is built.
    return Json::parse(text, [](int depth, Json::parse_event_t, Json&) {
        if (depth > DeepestLevel)
            throw std::runtime_error("more than " + std::to_string(DeepestLevel) + " levels");
        return true;
    });
}

// Infinite amounts have no JSON form, and one of them must not cost a player the whole file.
template <class T>
std::string Finite(T value)
{
    return ExactText(std::isfinite(value) ? value : T(0));
}

}

void JsonWriter::Text(std::string_view value)
{
    text += Dump(Json(value));
}

void JsonWriter::Number(double value)
{
    text += Finite(value);
}

void JsonWriter::Number(float value)
{
    text += Finite(value);
}

// The shared pointer to void still remembers how to delete a Json.
JsonText::JsonText(std::string_view text) : root(std::make_shared<const Json>(Parse(text))) {}

JsonNode JsonText::Root() const
{
    return JsonNode(root.get());
}

bool JsonNode::IsNull() const
{
    return In(value).is_null();
}

size_t JsonNode::Size() const
{
    if (!In(value).is_structured())
        throw std::runtime_error("an object or list is needed, not " + Shown(*this));
    return In(value).size();
}

void JsonNode::NeedObject() const
{
    if (!In(value).is_object())
        throw std::runtime_error("an object is needed, not " + Shown(*this));
}

JsonNode JsonNode::operator[](size_t index) const
{
    const Json& json = In(value);
    // An ordered object keeps its members in a vector, so an index reaches them in the order of
    // the text. It must be below Size().
    return JsonNode(json.is_object() ? &json.get_ref<const Json::object_t&>().data()[index].second : &json[index]);
}

std::string JsonNode::Name(size_t index) const
{
    return In(value).is_object() ? In(value).get_ref<const Json::object_t&>().data()[index].first
                                 : std::to_string(index);
}

std::optional<JsonNode> JsonNode::Find(const char* name) const
{
    // On anything but an object, find gives end, so the member counts as missing.
    auto found = In(value).find(name);
    return found == In(value).end() ? std::nullopt : std::optional(JsonNode(&*found));
}

bool JsonNode::Truth() const
{
    return In(value).is_boolean() ? In(value).get<bool>() : Number() != 0;
}

double JsonNode::Number() const
{
    if (In(value).is_number())
        return In(value).get<double>();
    std::optional<double> number = ParseNumber(Text());
    if (!number)
        throw std::runtime_error("a number is needed, not " + Shown(*this));
    return *number;
}

int64_t JsonNode::Integer(int64_t min, int64_t max) const
{
    // Tried before the double, which would round large integers: 9007199254740993 would become
    // 9007199254740992.
    std::optional<int64_t> number = ParseInteger(Text());
    if (!number) {
        double real = Number();
        // A real counts if it has no fraction, as 12.0 does. Below 9e15 a double holds whole
        // numbers exactly and the cast cannot overflow.
        if (real == std::trunc(real) && std::abs(real) < 9e15)
            number = int64_t(real);
    }
    if (!number || *number < min || *number > max)
        throw std::runtime_error(
            Shown(*this) + " is no whole number between " + std::to_string(min) + " and " + std::to_string(max));
    return *number;
}

std::string JsonNode::Text() const
{
    return In(value).is_string() ? In(value).get<std::string>() : Dump(In(value));
}

void JsonNode::Fail(const char* name, const std::exception& reason)
{
    // Each enclosing member puts its name in front as the error passes outwards, which gives a
    // path such as "reward: id: a number is needed, not []".
    throw std::runtime_error(std::string(name) + ": " + reason.what());
}

void LogUnreadable(std::string_view text, const std::exception& reason)
{
    LogError(std::string("DeserializeFromString fail, e:") + reason.what() + ", content:[" + std::string(text) + "]");
}
