/*
 * Stores the number of ad tokens per key for the save and gives readers a read-only view.
 */
namespace Quandrel.Application.SaveState.AdsToken;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <summary>Ad tokens held, by token.</summary>
public sealed class AdsTokenSaveState : IAdsTokenSaveState
{
    public Dictionary<string, int>? AdTokens;
    /// <summary>
    /// Keeps JSON members that this class does not know, so they are written back at the next save.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    Option<IReadOnlyDictionary<string, int>> IAdsTokenSaveState.AdTokens => new(AdTokens);
}
