/*
 * Unlocks one game on Claim and presents it on Show. It needs no asset beforehand, so Load and
 * Dispose have nothing to do. Show looks up the game's details only when needed, and a failed
 * lookup cannot undo the unlock made in Claim.
 */
namespace Quandrel.Application.Rewards.GameUnlock;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Opens a game, and shows which.</summary>
public sealed class GameUnlockRewardHandler(
    IGameUnlockRewardConfig gameUnlockRewardConfig, IGameUnlockingController gameUnlockingController, IGameInfoProvider gameInfoProvider,
    IUIController uiController,
    ISaveStateController saveStateController)
    : RewardHandler
{
    /// <summary>Makes the handler of one reward.</summary>
    public delegate GameUnlockRewardHandler Factory(IGameUnlockRewardConfig gameUnlockRewardConfig);

    protected override Task Load(CancellationToken ct) => Task.CompletedTask;

    protected override void Claim(string source) => gameUnlockingController.UnlockSpecificGame(gameUnlockRewardConfig.GameId);

    protected override async Task Show(CancellationToken ct)
    {
        var found = gameInfoProvider.GetGameInfo(gameUnlockRewardConfig.GameId);
        // An unknown game is logged and its screen skipped, so Show ends normally.
        if (!found.HasValue) Log.Error($"Unable to get game info for {gameUnlockRewardConfig.GameId}");
        // The second argument tells the screen whether the player has visited this game before,
        // which changes the headline.
        foreach (var gameInfo in found)
            await uiController.ShowUI(new GameUnlockRewardUIHandle(gameInfo,
                saveStateController.GetCurrentState().VisitedGames.Contains(gameInfo.GameId)), ct);
    }

    protected override void Dispose() { }
}
