/*
 * Stores the key of an unlock order, not the order itself; readers get no value while the key is
 * null.
 */
namespace Quandrel.Application.SaveState.GameUnlocking;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <summary>The order in which this player unlocks games.</summary>
public sealed class GameUnlockingSaveState : IGameUnlockingSaveState
{
    public string? GameUnlockOrderKey;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    Option<string> IGameUnlockingSaveState.GameUnlockOrderKey => GameUnlockOrderKey.ToOption();
}
