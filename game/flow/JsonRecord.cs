/*
 * Turns the top-level properties of a JSON object into the public fields of a new record. Read
 * walks the properties and hands each value to Take, which falls back to TakeEntries for a
 * dictionary that fails as a whole. Broken syntax ends the walk and is reported through the damage
 * text, while a value of the wrong kind is only logged and its field keeps what the constructor
 * gave it.
 */
using System.Collections;
using System.Text.Json;

namespace Mirthwell;

/// <summary>Reads a record from JSON member by member, so that an odd value costs no more than itself.</summary>
static class JsonRecord
{
    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    /// <param name="damage">Why it isn't whole; what comes before the damage is in the record.</param>
    /// <returns>Null for JSON that says so.</returns>
    public static T Read<T>(byte[] bytes, out string damage) where T : class, new()
    {
        damage = null;
        T record = new();
        Utf8JsonReader reader = new(bytes);
        try
        {
            // Empty input throws here and so ends up as damage, with a record of defaults.
            reader.Read();
            if (reader.TokenType == JsonTokenType.Null) return null;
            if (reader.TokenType != JsonTokenType.StartObject) damage = "it holds no record";
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                string name = reader.GetString();
                reader.Read();
                // Consumes the whole value, nested ones included, and leaves the reader on its
                // last token, so the loop's next Read meets the following name or the closing
                // brace.
                using var value = JsonDocument.ParseValue(ref reader);
                // Names are matched exactly, capitals included; one without a public field is
                // passed over silently.
                if (typeof(T).GetField(name) is not { } member) continue;
                if (Take(value.RootElement, member.FieldType) is { } found) member.SetValue(record, found);
                else Log.Warning($"{name} can't be {value.RootElement.GetRawText()}");
            }
        }
        catch (JsonException e)
        {
            damage = e.Message;
        }
        return record;
    }

    /// <summary>Null when nothing of it can be read.</summary>
    static object Take(JsonElement value, Type type)
    {
        // Refuses a number too large for a float, whatever the field's type: 1e39 becomes infinite
        // in the cast.
        if (value.ValueKind == JsonValueKind.Number && !(value.TryGetDouble(out double number) && float.IsFinite((float)number))) return null;
        try
        {
            return value.Deserialize(type, json);
        }
        catch (JsonException)
        {
            // For an int field 3000000000 becomes 2147483647 and 2.7 becomes 2.
            if (type == typeof(int) && value.ValueKind == JsonValueKind.Number) return (int)Math.Clamp(value.GetDouble(), int.MinValue, int.MaxValue);
            return type.IsAssignableTo(typeof(IDictionary)) && value.ValueKind == JsonValueKind.Object ? TakeEntries(value, type) : null;
        }
    }

    static IDictionary TakeEntries(JsonElement value, Type type)
    {
        var all = (IDictionary)Activator.CreateInstance(type);
        foreach (var entry in value.EnumerateObject())
            try
            {
                // An entry prints as its name and value, so the added braces make it an object of
                // one entry that fails alone. An unknown enum key is lost without taking its
                // neighbours along.
                foreach (DictionaryEntry one in (IDictionary)JsonSerializer.Deserialize($"{{{entry}}}", type, json)) all[one.Key] = one.Value;
            }
            catch (JsonException)
            {
                Log.Warning($"{entry} means nothing to this game");
            }
        return all;
    }
}
