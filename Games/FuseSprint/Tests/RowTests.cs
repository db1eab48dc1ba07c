/*
 * Plays the row of runners through joining, melting, crashing, leaving the track and the final
 * run, and tries blocks, coins and the last walls beside it. Each case has its own SprintGround
 * with an empty track. A test first places friends, blocks or triggers, then calls Start, and
 * steps the world until a condition holds or a distance is covered. Disposing of the ground also
 * checks that no error was logged.
 */
namespace Quandrel.Tests.Games.FuseSprint;

using System.Numerics;
using Quandrel.FuseSprint;
using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Content;
using Quandrel.FuseSprint.Effects;
using Quandrel.Runtime;
using Xunit;

public sealed class RowTests : IDisposable
{
    private readonly SprintGround ground = new();

    public void Dispose() => ground.Dispose();

    /// <summary>From left to right.</summary>
    [Theory]
    [InlineData("2", .5f)]
    [InlineData("2 1", .5f, .8f)]
    [InlineData("2 1", -.5f, -.8f)]
    [InlineData("4", -.5f, .5f, .8f)]
    [InlineData("4 1", -.5f, -.7f, .5f, .8f)]
    public void Friends_hold_on_and_equal_neighbours_melt(string expected, params float[] friends)
    {
        // Each friend stands 2.5 further on than the one before, so they join one at a time: the
        // fourth waits at 13.5, well before the 30 at which the row is read.
        for (int i = 0; i < friends.Length; i++) SprintGround.AddFriends(6 + i * 2.5f, friends[i]);
        ground.Start();
        ground.RunTo(30);
        var row = ground.Row.Runners.OrderBy(static runner => runner.Transform.Position.X).ToArray();
        // With friends at -.5, .5 and .8, the first makes 1 + 1 = 2, the second stays a 1 beside
        // it, and the third melts with that one into a 2, which then melts with the first 2 into a
        // 4. In the third case the friends come from the left, and the single one still ends on
        // the right.
        Assert.Equal(expected, string.Join(' ', row.Select(static runner => runner.GetPower())));
        for (int i = 1; i < row.Length; i++) Assert.Equal(.5f, row[i].Transform.Position.X - row[i - 1].Transform.Position.X, .05f);
    }

    [Fact]
    public void Among_all_who_melt_one_is_the_player_s_own()
    {
        SprintGround.AddFriends(6, -.5f, .5f, .8f);
        SprintGround.AddFriends(9, -.5f);
        // The player starts before this line, so only the friends are stripped. Whatever look, cap
        // or hair is found at the end must then come from him.
        foreach (var friend in Scenes.FindAll<RunnerCharacter>().FindAll(static runner => runner.Transform.Position.Z > 5))
        {
            friend.Object.Require<OwnLook>().Remove();
            friend.Object.FindDeep("Hat")!.Require<MeshRenderer>().Mesh = null;
            friend.Object.FindDeep("Hair")!.Destroy();
        }

        ground.Start();
        // Read before the first friend is reached, while the first runner is still the player as
        // he started.
        var cap = ground.Row.Runners[0].Object.FindDeep("Hat")!.Require<MeshRenderer>().Mesh;
        var hair = ground.Row.Runners[0].Object.FindDeep("Hair")!.Require<MeshRenderer>().Mesh;
        ground.RunTo(24);
        Assert.NotNull(cap);
        // Whichever runner is left over from the melting, exactly one of the row must bear the
        // look.
        var own = Assert.Single(ground.Row.Runners, static runner => runner.Object.Get<OwnLook>() != null);
        Assert.Same(cap, own.Object.FindDeep("Hat")!.Require<MeshRenderer>().Mesh);
        Assert.Same(hair, own.Object.FindDeep("Hair")?.Get<MeshRenderer>()?.Mesh);      // he was bald under his cap
    }

    /// <summary>The one in the middle runs into a post; those beside him close up, and as neighbours they melt.</summary>
    [Fact]
    public void Who_runs_into_a_block_is_lost_and_the_others_run_on()
    {
        SprintGround.AddFriends(7, -.5f, .5f);
        ground.Start();
        ground.PlayUntil(() => ground.Row.Runners.Count == 3);
        // Leaves the look with the first runner alone, so that it has to be given anew if he is
        // the one who crashes.
        foreach (var friend in ground.Row.Runners.Skip(1)) friend.Object.Require<OwnLook>().Remove();
        // Too narrow to catch more than one of the row, and with too much health to be shot down
        // before they reach it.
        SprintGround.AddBlock(ground.Row.Runners.Max(static runner => runner.Transform.Position.Z) + 1, 999, .1f);
        ground.PlayUntil(() => ground.Row.Runners.Count == 2);
        // The two who are left are both 1, so closing up must make them one runner of power 2.
        ground.PlayUntil(() => ground.Row.Runners.Count == 1 && ground.Power == 2);
        Assert.NotNull(ground.Row.Runners[0].Object.Get<OwnLook>());        // the player had vanished among strangers
    }

    /// <summary>Those who jump into him late must not hold him up.</summary>
    [Fact]
    public void Whoever_runs_to_the_end_comes_to_the_middle_of_the_track()
    {
        SprintGround.AddFriends(4, 1, 2);
        var line = new BoxCollider { Size = new(12, 4, .4f), IsTrigger = true, Meets = Layers.Mask(Layers.Player) };
        SprintGround.Add(new FinalRunStartTrigger(), 9, line);
        ground.Start();
        // Brings the row to the side, or the final runner would be in the middle from the start.
        ground.Row.Move(.25f);
        ground.PlayUntil(() => ground.Row.FinalRunner != null);
        // Without these two the check below would prove nothing: he must still be off the middle,
        // and others must still be running with him.
        Assert.True(ground.Row.FinalRunner!.Transform.Position.X > .5f && ground.Row.Runners.Count > 1);
        ground.World.Step(150);
        Assert.Equal(0, ground.Row.FinalRunner.Transform.Position.X, .02f);
    }

    /// <summary>Once he fell out of the world, and the picture with him.</summary>
    [Fact]
    public void Who_leaves_the_track_stays_on_the_lawn_beside_it()
    {
        ground.Start();
        // Kept here because the row no longer lists him once he has left the track.
        var runner = ground.Row.Runners[0];
        // The condition also steers: PlayUntil asks it before each step, so the row drifts a
        // little further to the left with each frame.
        ground.PlayUntil(() =>
        {
            ground.Row.Move(-.02f);
            return ground.Row.Runners.Count == 0;
        });
        Assert.True(ground.Row.HasLeftTrack);
        ground.World.Step(240);
        Assert.InRange(runner.Transform.Position.Y, -1, 1);
        float seat = runner.Object.FindDeep("Figure")!.Transform.Position.Y;
        Assert.InRange(seat, -.6f, -.4f);       // and sits there, lower than the track
    }

    /// <summary>A row shoots in step: several shots meet what the first of them has killed.</summary>
    [Fact]
    public void A_block_dies_once_under_a_volley()
    {
        var block = SprintGround.AddBlock(3, 2);
        int fallen = 0;
        block.onDestruct += () => fallen++;
        var shots = Scenes.Find<Projectiles>()!;
        var killer = new Counter();
        // The shots start side by side from -.2 to .2, all within the width of the block and one
        // unit before it, and share one killer.
        for (int i = 0; i < 5; i++) shots.Launch(new(new(i * .1f - .2f, .5f, 2), 3, Rgba.White, 9, killer));
        ground.World.Step(10);
        // One fall, one kill, and no shot left flying, though five were launched at a block with
        // health 2.
        Assert.Equal((1, 1, 0), (fallen, killer.Kills, shots.Count));
        // The variable still holds the object; a destroyed component compares equal to null, which
        // Assert.Null would not see.
        Assert.True(block == null);
    }

    /// <summary>Who was to collect the coins may have crashed before they reach him.</summary>
    [Fact]
    public void Coins_find_their_way_when_their_collector_is_gone()
    {
        SceneObject collector = new("Collector", new Vector3(2, 0, 0)), coin = new("Coin") { new TemplatePoolReference() };
        Scenes.Active.Add(collector);
        Scenes.Active.Add(coin);
        var money = new FlyingMoney(collector.Transform, coin.Transform, 1, 1);
        // The flight has to be under way while the collector still exists, so that his place is
        // known when he goes.
        money.SetProgress(.1f);
        collector.Destroy();
        ground.World.Step();
        // The end of the way stays one unit above where the collector last stood.
        Assert.Equal(new(2, 1, 0), money.GetPositionAt(1));
        // Arriving without a collector must neither throw nor log an error.
        money.SetProgress(1);
    }

    [Theory]
    [InlineData(0, "1 1 1 2")]
    [InlineData(5, "1 1 1 2")]
    [InlineData(12, "1 1 2 2 3 3")]
    [InlineData(14, "1 1 2 2 2 3 3")]
    public void The_last_walls_take_together_what_the_level_asks_for(int needed, string walls)
    {
        using var level = new SprintGround(0);
        var run = Scenes.Find<FinalRun>()!;
        // Setup has to come before Generate, which builds from the number given here. The walls
        // add up to it, as in 1 + 1 + 2 + 2 + 3 + 3 = 12, but to no less than 5, which is why 0
        // and 5 give the same row.
        run.Setup(needed);
        run.Generate();
        Assert.Equal(walls, string.Join(' ', run.Walls));
    }

    /// <summary>
    /// Stands in for the shooter and counts how often a shot reports a killed block.
    /// </summary>
    private sealed class Counter : IProjectileHitCallbacks
    {
        public int Kills { get; private set; }

        public void OnKilledBlock(Block block) => Kills++;
    }
}
