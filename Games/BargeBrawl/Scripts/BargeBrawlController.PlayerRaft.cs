/*
 * Creates the player's raft with its crew and turns what happens to it into the level's outcome.
 * Its destruction sets _isLevelFailed; arriving home with no cannon aiming at a target starts a
 * loop that brings people ashore one by one until _isLevelCompleted is set. A second loop watches
 * for the moment when enough people are aboard and every enemy is destroyed, then turns the camera
 * to the island. Both run unawaited beside the level and stop with its token at the latest.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

// The player's raft: its crew, its end, and how people get from it to the island.
public sealed partial class BargeBrawlController
{
    private const float DELIVERY_SECONDS = 0.1f, FOCUS_SECONDS = 1;

    /// <summary>
    /// Counts those yet to be brought ashore, including the ones already aboard: with a target of 5
    /// and 2 collected it is 3.
    /// </summary>
    private int PeopleStillNeeded => _objectiveController.TargetAmount.CurrentValue - _objectiveController.CollectedAmount.CurrentValue;

    private Option<IRaft> CreatePlayerRaft(LevelRun level, CancellationToken ct)
    {
        var spawnPoint = _levelController.GetPlayerSpawnPoint();
        if (!spawnPoint.HasValue) Log.Error("No player spawn point found!");
        // With no spawn point, or no raft created, the result is empty. Whoever loops over
        // level.PlayerRaft then skips the steps that need a raft.
        return spawnPoint.FlatMap(point =>
        {
            var navigator = new JoystickRaftNavigator(_joystickController);
            level.Disposables.Add(navigator);
            var created = _raftController.CreateRaft(navigator, point.SpawnPoint);
            foreach (var raft in created) SetupPlayerRaft(raft, point.RaftPreset, ct);
            return created;
        });
    }

    private void SetupPlayerRaft(IRaft raft, IRaftPreset preset, CancellationToken ct)
    {
        raft.RaftPieceDestroyed += position => _resourceController.SpawnRaftPieceDeathResources(position, true, ct);
        raft.CannonDestroyed += position => _resourceController.SpawnCannonDeathResources(position, true, ct);
        var crew = SpawnCrew(preset);
        raft.IsPlayerRaft = true;
        _rescuedPeopleOnPlayerRaft = raft.CurrentNonMainCharacterCount;
        // The crew must be spawned before this call, and the handlers for lost pieces and cannons
        // are in place before the raft gets either.
        raft.ConstructPresetRaft(preset.Size, preset.CannonIndexes, crew);
        raft.RaftDestroyed += () => _isLevelFailed = true;
        // The cannons' targets are checked once, when the zone value comes in; the delivery loop
        // started here does not look at them again.
        raft.IsInHomeIslandZone.Subscribe(isAtHome =>
        {
            if (isAtHome && !raft.CurrentPrimaryTargetsOfAllCannons.Any()) StartDeliveringCharacters(raft, ct).Forget();
        }).RegisterTo(ct);
    }

    /// <summary>The first of them is the player's own character, with his hat.</summary>
    private List<(IResource Character, int PieceIndex)> SpawnCrew(IRaftPreset preset)
    {
        var crew = new List<(IResource, int)>();
        foreach (int index in preset.CharacterIndexes)
            foreach (var person in _resourceController.SpawnCharacterResource())
            {
                person.SetCollected();
                crew.Add((person, index));
                // The person has just been added, so a count of 1 means the first. If that one is
                // no ICharacterResource, no later one becomes the main character instead.
                if (crew.Count > 1 || person is not ICharacterResource character) continue;
                character.SetAsMainCharacter();
                character.AttachCurrentHat(_hatsController);
            }

        return crew;
    }

    /// <summary>Everybody who is still needed goes ashore, one after the other; nobody does while some are missing.</summary>
    private async Task StartDeliveringCharacters(IRaft raft, CancellationToken ct)
    {
        // With 3 needed and 4 aboard, one delivery leaves 2 needed and 3 aboard, so the condition
        // goes on holding; sailing out of the zone stops it midway. A delivery that returns false
        // leaves the collected amount alone and is tried again after the pause.
        while (CanDeliver(raft))
        {
            if (raft.DeliverCharacterToHome()) _objectiveController.SetCollected(_objectiveController.CollectedAmount.CurrentValue + 1);
            await Wait.Seconds(DELIVERY_SECONDS, ct);
            if (_objectiveController.IsCompleted) _isLevelCompleted = true;
        }
    }

    /// <summary>
    /// The last check is what ends a finished delivery: with 0 still needed, the first one holds
    /// for any number aboard, even 0.
    /// </summary>
    private bool CanDeliver(IRaft raft) =>
        raft.CurrentNonMainCharacterCount.CurrentValue >= PeopleStillNeeded && raft.IsInHomeIslandZone.CurrentValue && !_isLevelCompleted;

    private async Task FocusHomeOnce(
        LevelRun level, IHomeIsland island, IRaft raft, ReadOnlyReactiveProperty<bool> isGameplayBlocked, CancellationToken ct)
    {
        await WaitAndFocusHomeWhenReadyToDeliver(island, raft, level.EnemyRafts, isGameplayBlocked, ct);
        _analyticsController.SendHomeIslandFocus(
            TotalLevelNumber, AttemptNumber, level.PlayerRaftSize, level.PlayerCannonCount, level.Duration);
    }

    /// <summary>With enough people aboard and no enemy left, the player is shown where to go.</summary>
    private async Task WaitAndFocusHomeWhenReadyToDeliver(
        IHomeIsland island, IRaft raft, IReadOnlyList<IRaft> enemyRafts, ReadOnlyReactiveProperty<bool> isGameplayBlocked, CancellationToken ct)
    {
        // _isLevelOver keeps this loop going instead of ending it. Once the level is over only the
        // cancelled token leads out, so neither the focus nor the event after it in FocusHomeOnce
        // follows.
        while (raft.CurrentNonMainCharacterCount.CurrentValue < PeopleStillNeeded || _isLevelOver
            || enemyRafts.Any(static enemy => !enemy.IsDestroyed))
        {
            await Wait.Seconds(FOCUS_SECONDS, ct);
            await WaitUntilNothingIsBlockingGameplay(isGameplayBlocked, ct);
        }

        // Both handles are held until the method ends, by finishing or by cancellation, so the
        // block and the camera are given back together.
        using var uiBlock = _uiBlockerController.AddUIBlock(UIBlockType.Blocked);
        using var cameraHandle = island.ApplyFocusOnHomeCamera(_cameraController);
        // Starts false and turns true only when the island's animation is over. Wait.All then
        // holds on until the message is done as well.
        var canUIBeClosed = new ReactiveProperty<bool>(false);
        await Wait.All(PlayReadyAnimation(), _uiController.ShowUI(new BargeBrawlMessageUIHandle(canUIBeClosed), ct));

        async Task PlayReadyAnimation()
        {
            await island.PlayReadyCollectAnimation(ct);
            canUIBeClosed.Value = true;
        }
    }
}
