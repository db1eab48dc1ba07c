namespace Quandrel.Application.SaveState.GameUnlocking;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.GameInitialization;
using Quandrel.Utils;

/// <summary>The order in which this player unlocks games, and of which he knows.</summary>
public sealed class GameUnlockingSaveState : IGameUnlockingSaveState
{
    public string? GameUnlockOrderKey;
    public List<string>? KnownGames;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    Option<string> IGameUnlockingSaveState.GameUnlockOrderKey => GameUnlockOrderKey.ToOption();
    Option<IEnumerable<GameId>> IGameUnlockingSaveState.KnownGames =>
        KnownGames is null ? default : new(KnownGames.View(static id => new GameId(id)));
}
