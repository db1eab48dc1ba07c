/*
 * Announces games that the player's level has opened but the save does not know. AnnounceNewGames
 * compares the house, the known and the reached games, stores those that need no announcement, and
 * shows the others one after another on the stage. Remember merges into the stored list, so
 * repeated games do no harm.
 */
namespace Quandrel.Application.GameArrivals;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.PregameChestUnlocking;
using Quandrel.Application.Rewards.GameUnlock;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Compares the house with what the save says of it.</summary>
public sealed class GameArrivalsController(
    ISaveStateController saveStateController, IGameUnlockingController gameUnlockingController, IGameInfoProvider gameInfoProvider,
    IUIController uiController, PregameStage stage) : IGameArrivalsController
{
    /// <summary>What the house had when saves did not speak of it yet.</summary>
    private static readonly GameId[] FirstGames = [new("PileDelve"), new("TimberFell"), new("GrillRush"), new("TitanDash")];

    public async Task AnnounceNewGames(CancellationToken ct)
    {
        var state = saveStateController.GetCurrentState();
        var house = gameInfoProvider.AllGameInfos.Where(static game => game.IsOpenedByLevel).ToList();
        // Without a stored list, a player past the first session is taken to know FirstGames, and
        // a new one the whole house. Visited games count as known in both cases.
        var known = state.GameUnlockingSaveState.FlatMap(static record => record.KnownGames)
            .GetOrElse(state.SessionCount > 1 ? FirstGames : house.Select(static game => game.GameId)).Concat(state.VisitedGames).ToHashSet();
        int level = state.ExperienceSaveState.Match(static record => record.Level, static () => 0);
        // The bound is inclusive: level 5 reaches a requirement of 5. An unlock without a level
        // requirement is left out.
        var reached = gameUnlockingController.GetUnlocks().Where(unlock => unlock.LevelRequirement.Exists(needed => needed <= level))
            .Select(static unlock => unlock.GameId).ToHashSet();
        var arrived = house.Where(game => reached.Contains(game.GameId) && !known.Contains(game.GameId)).ToList();

        // Games still locked are stored too; just the arrived ones wait until they are shown.
        Remember(house.Except(arrived));
        if (arrived.Count == 0) return;
        await stage.Play(async shown =>
        {
            foreach (var game in arrived)
            {
                await uiController.ShowUI(new GameUnlockRewardUIHandle(game), shown);
                // Stored after its own screen, so games not yet shown at a cancellation remain
                // unknown and can be announced later.
                Remember([game]);
            }
        }, ct);
    }

    private void Remember(IEnumerable<IGameInfo> games) =>
        saveStateController.ModifyState(new AddKnownGamesCommand([.. games.Select(static game => game.GameId)]), SerializationTime.NextFrame);
}
