namespace Quandrel.Playtest;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.SaveState;

/// <summary>What the game remembers.</summary>
public sealed class BellSaveState
{
    public int Rings;

    /// <summary>What a later version has stored stays in the save, though this one does not know it.</summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;
}

/// <summary>Reads it.</summary>
public static class BellSaveStateExtensions
{
    /// <summary>0 for a new player.</summary>
    public static int GetRings(this ISaveStateController saveState)
    {
        foreach (var game in saveState.GetCurrentState()[BellContext.GAME_ID])
            foreach (var record in game.As<BellSaveState, BellSaveState>()) return record.Rings;
        return 0;
    }
}
