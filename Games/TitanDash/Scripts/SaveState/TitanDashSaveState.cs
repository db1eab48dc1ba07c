/*
 * Holds progress and coins in plain fields that the commands write, while readers get them through
 * the read-only interface.
 */
namespace Quandrel.TitanDash.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The game's record in the save.</summary>
public sealed class TitanDashSaveState : ITitanDashSaveState
{
    public int Level, LevelAttempts, KickLevel, WallDistanceLevel, Coins;
    /// <summary>
    /// JSON fields without a member here are collected on loading and written back on saving, so
    /// they are not lost.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int ITitanDashSaveState.Level => Level;
    int ITitanDashSaveState.LevelAttempts => LevelAttempts;
    int ITitanDashSaveState.KickLevel => KickLevel;
    int ITitanDashSaveState.WallDistanceLevel => WallDistanceLevel;
    int ITitanDashSaveState.Coins => Coins;

    /// <summary>Riches never turn into debts.</summary>
    internal void AddCoins(int amount) => Coins = (int)Math.Min((long)Coins + amount, int.MaxValue);
}
