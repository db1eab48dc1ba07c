/*
 * Holds one chest's progress as a mutable record for the JSON serializer and commands, while
 * readers of IChestProgression get the same values without setters.
 */
namespace Quandrel.Application.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>A saved progress bar towards the next chest.</summary>
public sealed class ChestProgression : IChestProgression
{
    public string? Id;
    public int ProgressPermilles;
    /// <summary>
    /// Keeps JSON properties that match no member here, so that reading and rewriting the document
    /// doesn't drop them.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    string? IChestProgression.Id => Id;
    int IChestProgression.ProgressPermilles => ProgressPermilles;
}
