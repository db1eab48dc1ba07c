namespace Quandrel.Application.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>Carries the records of games through the document without knowing them.</summary>
public sealed class GameSaveStateJsonConverter : JsonConverter<GameSaveStateProxy>
{
    /// <summary>An entry without a record is refused like any other damage, and so left out alone.</summary>
    public override bool HandleNull => true;

    public override GameSaveStateProxy Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartObject) throw new JsonException("A game's record is no object.");
        return new(JsonSerializer.SerializeToUtf8Bytes(JsonElement.ParseValue(ref reader), options));
    }

    public override void Write(Utf8JsonWriter writer, GameSaveStateProxy record, JsonSerializerOptions options) => record.WriteTo(writer);
}
