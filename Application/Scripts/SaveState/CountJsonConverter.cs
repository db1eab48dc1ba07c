namespace Quandrel.Application.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>Refuses what no count can be, so that a damaged one comes from the last good save, or begins anew.</summary>
public sealed class CountJsonConverter : JsonConverter<int>
{
    private static readonly WholeNumberJsonConverter Whole = new();

    public override int Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        Whole.Read(ref reader, type, options) is >= 0 and var count ? count : throw new JsonException();

    public override void Write(Utf8JsonWriter writer, int count, JsonSerializerOptions options) => writer.WriteNumberValue(count);
}
