/*
 * Holds the saved record, written through its fields and read elsewhere through the interface.
 */
namespace Quandrel.Application.BoostTokens.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The boost tokens that the player holds.</summary>
public sealed class BoostTokensSaveState : IBoostTokensSaveState
{
    public int TokenCount;
    public bool HasReceivedFreeTutorialTokens;
    /// <summary>
    /// Collects JSON members unknown to this class and writes them back on saving.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IBoostTokensSaveState.TokenCount => TokenCount;
    bool IBoostTokensSaveState.HasReceivedFreeTutorialTokens => HasReceivedFreeTutorialTokens;
}
