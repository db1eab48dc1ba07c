/*
 * Puts up the screens and arrows that lie over the game. The ones that stay during play are
 * started with Forget, so SetupLevel does not wait for them, and they get the level's token. The
 * arrows share one pattern: fill a collection of targets, hand it to an indicator through
 * SetupCompass, then show the indicator; later changes to the collection decide what is pointed
 * at. The two screens at the end are waited for, since the rewards follow them.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

// What lies over the sea: the stick, names, arrows, and how the level ended.
public sealed partial class BargeBrawlController
{
    private static void SetupCompass(IWaypointGuideCompass compass, IReadOnlyReactiveCollection<IWaypointGuideTarget> targets) =>
        compass.SetActiveTargets(targets);

    private static Task WaitUntilNothingIsBlockingGameplay(ReadOnlyReactiveProperty<bool> isGameplayBlocked, CancellationToken ct) =>
        Wait.Until(() => !isGameplayBlocked.CurrentValue, ct);

    /// <summary>
    /// Run awaits this before the first level, so the stick has reached Idle before a raft is
    /// steered with it.
    /// </summary>
    private Task ShowJoystickUI(CancellationToken ct) => _joystickController.ShowUI(true).FirstAsync(static state => state == UIState.Idle, ct);

    private ReadOnlyReactiveProperty<bool> ShowNameTagUI(IReadOnlyList<IRaft> enemyRafts, CancellationToken ct)
    {
        // The constructor hands out the blocking state at once, so the level can use it without
        // waiting for the screen.
        _uiController.ShowUI(new NameTagUIHandle(_cameraController, enemyRafts, out var isGameplayBlocked), ct).Forget();
        return isGameplayBlocked;
    }

    /// <summary>
    /// Passes the live values, not their present numbers. It must come after CreatePlayerRaft,
    /// which puts the raft's own count into _rescuedPeopleOnPlayerRaft; earlier, the screen would
    /// hold the default that stays 0.
    /// </summary>
    private void ShowObjectiveUI(CancellationToken ct) => _uiController.ShowUI(
        new LevelProgressBarUIHandle(_rescuedPeopleOnPlayerRaft, _objectiveController.TargetAmount, _objectiveController.CollectedAmount), ct)
        .Forget();

    private void SetupEnemyRaftWaypointTargetUI(IReadOnlyList<IRaft> enemyRafts, CancellationToken ct)
    {
        var activeEnemyRaftTargets = new ReactiveCollection<IWaypointGuideTarget>();
        foreach (var raft in enemyRafts)
        {
            var target = raft.WaypointGuideTarget;
            // An enemy is a target from the start, with no further condition; only its destruction
            // takes it out of the collection below.
            target.Setup(Observable.Return(true));
            activeEnemyRaftTargets.Add(target);
            raft.RaftDestroyed += () => activeEnemyRaftTargets.Remove(target);
            // The false tells these drops from those of the player's raft, for which
            // SetupPlayerRaft passes true.
            raft.RaftPieceDestroyed += position => _resourceController.SpawnRaftPieceDeathResources(position, false, ct);
            raft.CannonDestroyed += position => _resourceController.SpawnCannonDeathResources(position, false, ct);
        }

        var indicator = new BargeBrawlEnemyIndicatorUIHandle(_cameraController);
        SetupCompass(indicator, activeEnemyRaftTargets);
        _uiController.ShowUI(indicator, ct).Forget();
    }

    /// <summary>Shown as long as enough people are aboard.</summary>
    private void SetupHomeWaypointTargetUI(IRaft playerRaft, Option<IWaypointGuideTarget> homeIsland, CancellationToken ct)
    {
        foreach (var target in homeIsland)
        {
            // Worked out anew when any of the three changes: with 5 needed and 2 collected, 3
            // aboard turn the arrow on and 2 turn it off. CanDeliver compares the same numbers, so
            // the two must change together.
            target.Setup(Observable.CombineLatest(
                playerRaft.CurrentNonMainCharacterCount, _objectiveController.CollectedAmount, _objectiveController.TargetAmount,
                static (aboard, collected, needed) => aboard >= needed - collected));
            var indicator = new BargeBrawlHomeIndicatorUIHandle(_cameraController);
            SetupCompass(indicator, new ReactiveCollection<IWaypointGuideTarget> { target });
            _uiController.ShowUI(indicator, ct).Forget();
        }
    }

    private void SetupRescueWaypointTargetUI(CancellationToken ct)
    {
        var people = _resourceController.SpawnedCharacterResources;
        var rescueTargets = new ReactiveCollection<IWaypointGuideTarget>();
        // People already spawned are added by hand, since ObserveAdd reports only later ones;
        // without this loop they would get no arrow.
        foreach (var person in people) rescueTargets.Add(person.WaypointTarget);
        people.ObserveAdd().Subscribe(added => rescueTargets.Add(added.Value.WaypointTarget)).RegisterTo(ct);
        var indicator = new BargeBrawlRescueIndicatorUIHandle(_cameraController);
        SetupCompass(indicator, rescueTargets);
        _uiController.ShowUI(indicator, ct).Forget();
    }

    /// <summary>Ends as soon as the player has read it: what follows begins while it fades.</summary>
    private async Task ShowLevelCompletedUI(int softCurrencyAmount, IExtraRewardsByAdsHandler doubling, CancellationToken ct)
    {
        var screen = new BargeBrawlLevelCompletedUIHandle(softCurrencyAmount, doubling);
        _uiController.ShowUI(screen, ct).Forget();
        // Waits on the screen itself and not on the task of ShowUI, which is left to run out by
        // itself.
        await screen.WaitUntilHide(ct);
    }

    private async Task ShowLevelFailedUI(CancellationToken ct)
    {
        var screen = new BargeBrawlLevelFailedUIHandle();
        _uiController.ShowUI(screen, ct).Forget();
        await screen.WaitUntilHide(ct);
    }
}
