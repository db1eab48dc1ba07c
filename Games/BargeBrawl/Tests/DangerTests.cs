/*
 * Plays whole battles in which the player's raft never gets a move input, and expects it to be
 * sunk in time. The test wires up the real controllers with blank camera, haptics and sound, loads
 * a level, launches the player as its plan says and starts an AI loop for each enemy. Then it
 * steps the sea second by second.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.Content;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Tests.Shared;
using Quandrel.Utils;
using Xunit;

public sealed class DangerTests : IDisposable
{
    /// <summary>
    /// In simulated seconds, the longest a battle may last before the test fails.
    /// </summary>
    private const int Patience = 120;

    private readonly Sea sea = new();
    private readonly CancellationTokenSource end = new();

    public void Dispose()
    {
        // The AI loops run on this token, so they are told to stop before the sea they sail on is
        // disposed.
        end.Cancel();
        end.Dispose();
        sea.Dispose();
    }

    /// <summary>
    /// The second argument of Range is a count, not an end: 8 plans would give 1 to 7, leaving out
    /// the first battle, index 0.
    /// </summary>
    public static TheoryData<int> Battles => [.. Enumerable.Range(1, LevelPlans.All.Length - 1)];

    /// <summary>His cannon fires by itself, and faster than theirs: yet a captain has to sail.</summary>
    [Theory]
    [MemberData(nameof(Battles))]
    public void From_the_second_battle_on_whoever_only_stands_there_is_sunk(int battle)
    {
        var resources = new ResourceController(sea.Engines);
        var rafts = new RaftController(sea.Engines, Blank.Of<ICameraController>(), Blank.Of<IHapticsController>(), Blank.Of<ISoundsController>());
        rafts.SetupAfterSceneLoad();
        var levels = new LevelController(sea.Engines, new ObjectiveController(), resources, rafts);
        levels.LoadLevel(battle);
        var plan = LevelPlans.All[battle];
        var player = sea.Launch(plan.Start.X, plan.Start.Y, plan.Pieces, [1], [0], true);
        foreach (var (navigator, raft) in levels.SpawnEnemies()) navigator.StartAILoop(raft, player, end.Token).Forget();
        int seconds = 0;
        // A destroyed raft compares equal to null, which ends the loop early.
        for (; seconds < Patience && player != null; seconds++) sea.Wait(1);
        // The message is built even when the test passes, so it must not ask a sunk raft for its
        // size.
        Assert.True(player == null,
            $"{plan.Name}: after {seconds} s he has {(player == null ? 0 : player.CurrentSize)} pieces; the enemies {string.Join(' ', Scenes.FindAll<RaftBehaviour>().Where(static raft => !raft.IsPlayerRaft).Select(static raft => $"{raft.CurrentSize}/{raft.CannonCount}"))}");
    }
}
