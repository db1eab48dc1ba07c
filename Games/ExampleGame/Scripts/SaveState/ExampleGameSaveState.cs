/*
 * Holds the start count, which commands change in the field and others read through the interface.
 */
namespace Quandrel.ExampleGame.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The game's record in the save.</summary>
public sealed class ExampleGameSaveState : IExampleGameSaveState
{
    public int StartupCount;
    /// <summary>
    /// Keeps fields that this class does not know, so that they are written back when the record is
    /// saved.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IExampleGameSaveState.StartupCount => StartupCount;
}
