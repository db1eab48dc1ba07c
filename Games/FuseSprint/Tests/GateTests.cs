/*
 * Checks the gates of the sprint, both in play and one by one. CountWins runs ten levels with the
 * upgrades listed for each, and hands SprintGround.Finish a chooser that decides between two
 * gates; the counts of wins are then compared. The other tests lay gates on an empty track, let
 * the row run into them and read the label, the power or the fire rate.
 */
namespace Quandrel.Tests.Games.FuseSprint;

using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Gates;
using Quandrel.Runtime;
using Xunit;

public sealed class GateTests
{
    /// <summary>
    /// Also the length of Damage and FireRate, which CountWins reads with the level as index.
    /// </summary>
    private const int Levels = 10;

    /// <summary>What a player has bought who has come so far.</summary>
    private static readonly int[] Damage = [0, 1, 1, 2, 2, 3, 3, 3, 4, 4], FireRate = [0, 0, 1, 1, 2, 2, 2, 3, 3, 3];

    /// <summary>A beginner sees which gate is better, and it decides.</summary>
    [Fact]
    public void Whoever_takes_the_better_gate_wins_and_whoever_takes_any_loses_half_of_the_levels()
    {
        // A null chooser makes Finish ask the pilot for the better gate, while -1 takes the left
        // one.
        int better = CountWins(static _ => null), left = CountWins(static _ => static (_, _) => -1), toss = CountWins(static level =>
        {
            // Seeded with the level and made anew for each, so that the tosses stay the same in
            // whatever order the threads run.
            var coin = new Random(level);
            return (_, _) => coin.Next(2) * 2 - 1;
        });
        Assert.True(better >= 8 && left <= 5 && toss <= 5, $"better gates won {better} of {Levels}, left ones {left}, any {toss}");
    }

    [Theory]
    [InlineData(FireRateGate.Mode.Add, 2, "Fire Rate +2")]
    [InlineData(FireRateGate.Mode.Multiply, 1.5, "Fire Rate x 1.5")]
    [InlineData(FireRateGate.Mode.Multiply, .5, "Fire Rate / 2")]
    [InlineData(FireRateGate.Mode.Multiply, 0, "Fire Rate x 0")]
    public void A_gate_tells_what_it_does(FireRateGate.Mode mode, float amount, string label)
    {
        using var ground = new SprintGround();
        // Both ends of the curve hold the same amount, so the label does not depend on where it is
        // read.
        var gate = new FireRateGate { _mode = mode, _valueRangeCurve = new((0, amount), (1, amount)) };
        SprintGround.Add(gate, 30);
        Assert.Equal(label, gate.label);
    }

    /// <summary>Each of them touches it, one after the other.</summary>
    [Fact]
    public void A_gate_changes_the_whole_row_once()
    {
        using var ground = new SprintGround();
        SprintGround.AddFriends(5, .3f);
        SprintGround.AddFriends(7.5f, .7f);
        SprintGround.Add(new LevelUpGate(), 15, new BoxCollider { Size = new(8, 3, .3f), IsTrigger = true });
        SprintGround.Add(new FireRateGate { _valueRangeCurve = new((0, 3), (1, 3)) }, 16,
            new BoxCollider { Size = new(8, 3, .3f), IsTrigger = true });
        ground.Start();
        ground.RunTo(14);
        // The player and one friend have melted into a 2, and the other friend is still a 1.
        Assert.Equal((3, 2), (ground.Power, ground.Row.Runners.Count));
        ground.RunTo(18);
        // Doubled once, 2 and 1 become 4 and 2. Counting a touch for each of the two runners would
        // give 12.
        Assert.Equal((6, 2), (ground.Power, ground.Row.Runners.Count));
        Assert.All(ground.Row.Runners, static runner => Assert.Equal(4, runner.GetFireRate()));
    }

    /// <summary>A 3 would hardly ever find its like again.</summary>
    [Fact]
    public void A_gate_also_doubles_whoever_is_melting()
    {
        using var ground = new SprintGround();
        SprintGround.AddFriends(7, .5f);
        ground.Start();
        // Waits for the moment when one runner hangs below another, which is how melting shows in
        // the scene.
        ground.PlayUntil(static () => Scenes.FindAll<RunnerCharacter>()
            .Exists(static runner => runner.Object.Parent != null && runner.Object.Parent.Get<RunnerCharacter>() != null));
        SprintGround.Add(new LevelUpGate(), ground.Row.Runners[0].Transform.Position.Z + .5f,
            new BoxCollider { Size = new(8, 3, .3f), IsTrigger = true });
        ground.RunTo(20);
        Assert.Equal((4, 1), (ground.Power, ground.Row.Runners.Count));
    }

    private static int CountWins(Func<int, Func<GateBase, GateBase, int>?> choose)
    {
        int wins = 0;
        Parallel.For(0, Levels, new ParallelOptions { MaxDegreeOfParallelism = 4 }, level =>
        {
            using var ground = new SprintGround(level, Damage[level], FireRate[level]);
            // The runs share this counter across threads, hence the interlocked step.
            if (ground.Finish(choose(level))) Interlocked.Increment(ref wins);
        });
        return wins;
    }
}
