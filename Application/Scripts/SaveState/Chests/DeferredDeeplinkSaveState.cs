/*
 * Keeps a deeplink together with a flag for its evaluation, so the link can stay in the document
 * after it has been evaluated.
 */
namespace Quandrel.Application.SaveState.Chests;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <summary>The link that led the player to the game.</summary>
public sealed class DeferredDeeplinkSaveState : IDeferredDeeplinkSaveState
{
    public bool HasBeenEvaluated;
    public string? DeeplinkURI;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    bool IDeferredDeeplinkSaveState.HasBeenEvaluated => HasBeenEvaluated;
    /// <summary>
    /// The link and the flag are independent: readers have to check both.
    /// </summary>
    Option<string> IDeferredDeeplinkSaveState.DeeplinkURI => DeeplinkURI.ToOption();
}
