namespace Quandrel.Application.GameArrivals;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState.GameUnlocking;

/// <summary>Stores which games the player has been told of, or will be told of by a level.</summary>
public sealed class AddKnownGamesCommand(IReadOnlyList<GameId> games) : GameUnlockingSaveStateCommand
{
    protected override void Execute(GameUnlockingSaveState record) =>
        record.KnownGames = [.. (record.KnownGames ?? []).Union(games.Select(static game => game.ToString()))];
}
