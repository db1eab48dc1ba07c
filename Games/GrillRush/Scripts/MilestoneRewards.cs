/*
 * Pays for a reached milestone and decides whether the visit ends with it. MilestoneController
 * calls OnStarGained at each gain and OnMilestoneReached once the level is raised; both stop the
 * restaurant's clock while something is shown. Either can set _playerForcedHome, which keeps the
 * clock stopped and lets WaitUntilSentHome finish, though not before _isRewarding is cleared.
 */
namespace Quandrel.GrillRush;

using Quandrel.Application;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.UIBlocker;
using Quandrel.Application.Utils;
using Quandrel.GrillRush.Level;
using Quandrel.GrillRush.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.Rounds;
using Quandrel.Utils;

/// <summary>What a milestone pays, and whether it is time to go home then.</summary>
public sealed class MilestoneRewards(
    IMilestoneController milestoneController,
    IMilestoneBarController milestoneBarController,
    IPrizeController prizeController,
    ISaveStateController saveStateController,
    ITimeScaleController timeScaleController,
    IUIBlockerController uiBlockerController,
    GameId gameId) : IMilestoneController.IMilestoneReachedListener, IMilestoneController.IMilestoneStarGainedListener
{
    private const string ExperienceFromMilestone = "gq_milestone";
    private const int FirstMilestones = 2, FirstExperience = 210, LaterExperience = 700, CoinStep = 5;
    private const float CoinsPerExperience = 0.75f;

    private bool _playerForcedHome, _isRewarding;

    /// <summary>What the milestone pays that is reached with this level.</summary>
    public static int Coins(int milestone) => ((int)(Experience(milestone) * CoinsPerExperience)).ToNextMultiple(CoinStep);

    public async Task OnMilestoneReached(CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        _isRewarding = true;
        try
        {
            timeScaleController.Pause();
            // The save already holds the raised level here, so this is the milestone to pay for,
            // without adding 1.
            int milestone = saveStateController.GetGameSaveState().Match(static record => record.MilestoneLevel, static () => 0);
            int experience = Experience(milestone);
            var winnings = prizeController.Pay(
                new(Coins(milestone), experience, ExperienceFromMilestone) { ChestProgress = Permille.Whole, IsCountedAtOnce = true });
            await winnings.ShowExperience(ct);
            await winnings.ShowChests(gameId.ToString(), ct);
            milestoneBarController.UpdateNotifications();
            _playerForcedHome |= await milestoneBarController.TryForcingPlayerHomeDuringFTUE(ct);
        }
        finally
        {
            _isRewarding = false;
            // In a finally block, so that a cancelled or failed show does not leave the restaurant
            // standing still. Whoever goes home keeps it paused until GrillRushController ends the
            // visit.
            if (!_playerForcedHome) timeScaleController.Unpause();
        }
    }

    /// <summary>Whoever unlocks a game with it leaves the restaurant.</summary>
    public async Task OnStarGained(CancellationToken ct)
    {
        // Remembered so that a pause begun by someone else is not lifted here.
        bool wasPaused = timeScaleController.IsPaused;
        timeScaleController.Pause();
        try
        {
            _playerForcedHome |= await milestoneBarController.TryUnlockGameThroughMilestoneReached(milestoneController.UnlockStars.CurrentValue, ct);
        }
        finally
        {
            if (!wasPaused && !_playerForcedHome) timeScaleController.Unpause();
        }
    }

    /// <summary>Nobody is sent away before he has seen all that he was given.</summary>
    public async Task WaitUntilSentHome(CancellationToken ct) => await Wait.Until(() => _playerForcedHome && !_isRewarding, ct);

    /// <summary>
    /// Milestones up to 2 give 210, from 3 on 700; Coins follows from the same number.
    /// </summary>
    private static int Experience(int milestone) => milestone <= FirstMilestones ? FirstExperience : LaterExperience;
}
