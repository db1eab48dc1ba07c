/*
 * Holds a prototype's level and attempts as writable fields, which IPrototypeSaveState hands out
 * for reading only.
 */
namespace Quandrel.Prototype;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>A prototype's record in the save.</summary>
public sealed class PrototypeSaveState : IPrototypeSaveState
{
    public int Level = 1;
    public int LevelAttempts;
    /// <summary>
    /// Collects JSON properties that match no member, so that loading and saving again keeps them.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IPrototypeSaveState.Level => Level;
    int IPrototypeSaveState.LevelAttempts => LevelAttempts;
}
