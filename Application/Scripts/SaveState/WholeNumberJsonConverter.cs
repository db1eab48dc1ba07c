/*
 * Replaces the serializer's handling of int, both as a value and as a map key, and writes plain
 * digits in either place.
 */
namespace Quandrel.Application.SaveState;

using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>Reads whole numbers however they were written, "5.0" or too large, rather than lose a balance.</summary>
public sealed class WholeNumberJsonConverter : JsonConverter<int>
{
    public override int Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.Number) throw new JsonException();
        // The detour over double cuts fractions off and clamps to the int range: 5.9 becomes 5,
        // and 3000000000 becomes 2147483647.
        return reader.TryGetInt32(out int number) ? number : (int)Math.Clamp(reader.GetDouble(), int.MinValue, int.MaxValue);
    }

    public override void Write(Utf8JsonWriter writer, int number, JsonSerializerOptions options) => writer.WriteNumberValue(number);

    /// <summary>
    /// Keys are always text in JSON, so the number is parsed from it; the invariant culture matches
    /// the way WriteAsPropertyName wrote it.
    /// </summary>
    public override int ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        int.TryParse(reader.GetString(), CultureInfo.InvariantCulture, out int number) ? number : throw new JsonException();

    public override void WriteAsPropertyName(Utf8JsonWriter writer, int number, JsonSerializerOptions options) =>
        writer.WritePropertyName(number.ToString(CultureInfo.InvariantCulture));
}
