/*
 * Gives the serializer its own converters for lists and for maps with text keys, so that damage
 * stays within one entry. OfList and OfMap walk the container and hand each entry to TryRead,
 * which reads it whole, mends it through SaveStateJson, or reports it as damage and has it left
 * out. Writing has no such care and passes entries to the serializer as they are.
 */
namespace Quandrel.Application.SaveState;

using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

/// <summary>
/// Reads lists and maps entry by entry: one that is damaged loses what does not fit, or is left out, and costs none of the others.
/// </summary>
public sealed class SavedEntriesJsonConverter : JsonConverterFactory
{
    /// <summary>
    /// Maps with other keys stay with the serializer's own converter. So do maps of JsonElement,
    /// the type in which the records keep their unknown fields.
    /// </summary>
    public override bool CanConvert(Type type) =>
        type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(List<>)
            || type.GetGenericTypeDefinition() == typeof(Dictionary<,>) && type.GenericTypeArguments is [var key, var value]
            && key == typeof(string) && value != typeof(JsonElement));

    /// <summary>
    /// The last type argument is the entry type in both cases: T of a List, and int of a
    /// Dictionary&lt;string, int&gt;, which gives OfMap&lt;int&gt;.
    /// </summary>
    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) => (JsonConverter)Activator.CreateInstance(
        (type.GetGenericTypeDefinition() == typeof(List<>) ? typeof(OfList<>) : typeof(OfMap<>)).MakeGenericType(type.GenericTypeArguments[^1]))!;

    /// <summary>
    /// Whatever the result, the reader must end on the last token of the entry, because the loops
    /// of both converters call Read next to reach the following one.
    /// </summary>
    private static bool TryRead<T>(ref Utf8JsonReader reader, JsonSerializerOptions options, out T? entry)
    {
        entry = default;
        if (typeof(T) == typeof(string) && reader.TokenType is not (JsonTokenType.String or JsonTokenType.Null))
        {
            // Moves to the end of an object or array, whose inner tokens the loops would otherwise
            // take for entries.
            reader.Skip();
            SaveStateJson.NoteDamage(new("An entry is no text."));      // thrown, thousands of them would hold up the start
            return false;
        }

        // The reader is a struct, so this copy marks the place to return to after a read that
        // broke off midway.
        var start = reader;
        try
        {
            entry = JsonSerializer.Deserialize<T>(ref reader, options);
            return true;
        }
        catch (JsonException error)
        {
            reader = start;
            // Parsing consumes the entry to its end, even if it cannot be mended. Only an object
            // can lose a member and keep the rest; a bad number or list is dropped whole. The
            // error goes along so that the first retry already lacks the value that failed.
            if (JsonNode.Parse(ref reader) is JsonObject tree && SaveStateJson.TryReadWhatFits(tree, out entry, error)) return true;
            SaveStateJson.NoteDamage(error);
            return false;
        }
    }

    private sealed class OfList<T> : JsonConverter<List<T?>>
    {
        public override List<T?> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // A value of the wrong kind is damage to the whole member, which the caller has to
            // handle.
            if (reader.TokenType != JsonTokenType.StartArray) throw new JsonException();
            var list = new List<T?>();
            // A null entry of a reference type counts as read and stays in the list;
            // SavedListExtensions.View passes over it later.
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                if (TryRead(ref reader, options, out T? entry)) list.Add(entry);
            return list;
        }

        public override void Write(Utf8JsonWriter writer, List<T?> list, JsonSerializerOptions options)
        {
            writer.WriteStartArray();
            foreach (var entry in list) JsonSerializer.Serialize(writer, entry, options);
            writer.WriteEndArray();
        }
    }

    private sealed class OfMap<T> : JsonConverter<Dictionary<string, T?>>
    {
        public override Dictionary<string, T?> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartObject) throw new JsonException();
            var map = new Dictionary<string, T?>();
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                string key = reader.GetString()!;
                reader.Read();
                // Of a key given twice the last readable value stays, since a damaged one does not
                // touch the map.
                if (TryRead(ref reader, options, out T? value)) map[key] = value;
            }

            return map;
        }

        public override void Write(Utf8JsonWriter writer, Dictionary<string, T?> map, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (key, value) in map)
            {
                writer.WritePropertyName(key);
                JsonSerializer.Serialize(writer, value, options);
            }

            writer.WriteEndObject();
        }
    }
}
