/*
 * Keeps the counters in saved fields and answers through the interface, where a missing map or
 * game reads as zero.
 */
namespace Quandrel.Application.SaveState.Stats;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>Counters of what the player has done.</summary>
public sealed class StatsSaveState : IStatsSaveState
{
    public Dictionary<string, int>? StartedGameCount;
    public int ChestsClaimedCount;
    public int ChestsOpenedCount;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    /// <summary>
    /// Gives 0 in three cases: the id has no value, no map was saved yet, or the map lacks this
    /// game.
    /// </summary>
    int IStatsSaveState.GetGameStartedCount(GameId gameId) =>
        gameId.Value.Match(text => StartedGameCount?.GetValueOrDefault(text) ?? 0, static () => 0);
    int IStatsSaveState.ChestsClaimedCount => ChestsClaimedCount;
    int IStatsSaveState.ChestsOpenedCount => ChestsOpenedCount;
}
