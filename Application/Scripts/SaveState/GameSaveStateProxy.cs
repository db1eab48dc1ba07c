namespace Quandrel.Application.SaveState;

using System.Buffers;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// A game's record, kept as the text it had in the file until the game asks for it. What nobody asks for is written back as it was.
/// </summary>
[JsonConverter(typeof(GameSaveStateJsonConverter))]
public sealed class GameSaveStateProxy(byte[] jsonObject) : IGameSaveState
{
    [ThreadStatic] private static ArrayBufferWriter<byte>? text;

    private Option<object> _cached;
    private bool _hasFailed;

    /// <summary>Called when a part of the record cannot be read, before it can be lost with the next write.</summary>
    internal Action? Damaged { get; set; }

    /// <summary>The same record as it could last be read; what is damaged in this one comes from there.</summary>
    internal GameSaveStateProxy? Spare { get; set; }

    /// <summary>Whether the game has asked for it: nobody else can tell if it is whole.</summary>
    internal bool IsRead => _cached.HasValue;

    internal ReadOnlyMemory<byte> Text => jsonObject;

    public static GameSaveStateProxy Of(object record) => new(JsonSerializer.SerializeToUtf8Bytes(record, record.GetType(), SaveStateJson.Options));

    public Option<TSaveState> As<TSaveState>() where TSaveState : class
    {
        if (!_cached.HasValue) _cached = new(Read<TSaveState>());
        foreach (object cached in _cached)
        {
            if (cached is TSaveState record) return new(record);
            Log.Error($"Attempt to deserialize a game save state again with a different type: {typeof(TSaveState).FullName}");
        }

        return default;
    }

    public Option<TISaveState> As<TSaveState, TISaveState>() where TSaveState : class, TISaveState
    {
        foreach (var record in As<TSaveState>()) return new(record);
        return default;
    }

    /// <summary>A record that cannot be turned into text costs its own changes, not the document.</summary>
    public void WriteTo(Utf8JsonWriter writer)
    {
        foreach (object record in _cached)
        {
            var typed = text ??= new();
            typed.ResetWrittenCount();
            try
            {
                SaveStateJson.Write(typed, record);
                writer.WriteRawValue(typed.WrittenSpan, skipInputValidation: true);
                _hasFailed = false;
                return;
            }
            catch (Exception error)
            {
                if (!_hasFailed) Log.Error(error, $"{record.GetType().Name} cannot be saved; the file keeps what it had at the start");
                _hasFailed = true;
            }
        }

        writer.WriteRawValue(jsonObject, skipInputValidation: true);
    }

    private TSaveState? Read<TSaveState>() where TSaveState : class
    {
        var older = Spare is { } spare && !spare.Text.Span.SequenceEqual(jsonObject) ? spare.Text : default;
        var record = SaveStateJson.Read<TSaveState>(jsonObject, out bool isWhole, older: older);
        if (!isWhole) Damaged?.Invoke();
        return record;
    }
}
