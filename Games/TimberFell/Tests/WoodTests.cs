/*
 * Plays the game from its menu into the first wood and checks felling, carrying, selling and the
 * ways out of a level. Enter starts a Visit from stored JSON, presses the game's button and waits
 * for the arrival, so each test begins with the woodcutter in the Meadow. The tests then move him
 * or press keys, let time pass, and look at the scene, the save or the list of reports. The caller
 * of Enter owns the visit and disposes it.
 */
namespace Quandrel.Tests.Games.TimberFell;

using System.Numerics;
using Quandrel.Application.GameFlow;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.TimberFell;
using Quandrel.TimberFell.Content;
using Quandrel.TimberFell.SaveState;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.WoodLogs;
using Quandrel.Utils;
using Xunit;

/// <summary>In the first wood, as it is shipped.</summary>
public sealed class WoodTests
{
    [Fact]
    public void A_birch_gives_seven_logs_however_often_one_comes_back_while_it_falls()
    {
        using var visit = Enter();
        visit.Play(static async player =>
        {
            // The tree that stands most alone, from its free side.
            var trees = Scenes.FindAll<TreeBehaviour>();
            // FreeSide gives the way from the nearest other tree to this one, and the longest such
            // way marks the tree that stands most alone. Golden trees are not chosen, but they do
            // count as neighbours.
            var (tree, side) = trees.FindAll(static tree => !tree.IsGolden).ConvertAll(tree => (tree, FreeSide(tree, trees)))
                .MaxBy(static found => found.Item2.Length());
            // 1.3 from the trunk, on the side away from its neighbour, so that he hits no other
            // tree. The count of one tree at the end depends on it.
            var beside = tree.Transform.Position + Vector3.Normalize(side) * 1.3f;
            Woodcutter.Body.Position = beside;
            // The trigger goes off when the tree is felled, while it is still falling. The jumps
            // below must happen in that time.
            await player.Until(() => !tree._trigger.Enabled, "the tree to fall");
            for (int i = 0; i < 4; i++)
            {
                // Away, back, away, back, with 0.15 seconds at each place.
                Woodcutter.Body.Position = i % 2 == 0 ? Vector3.Zero : beside;
                await player.Rest(0.15);
            }

            await player.Rest(2);
        });
        var record = visit.Save[new(TimberFellConstants.GAME_ID)]
            .FlatMap(static game => game.As<TimberFellSaveState, ITimberFellSaveState>()).GetOrElse(null)!;
        // He may have picked up some of the logs by now, so those on the ground and those on his
        // back are added up. A tree without logs counts 0.
        int lying = record.Trees.Sum(static tree => tree.Logs.Match(static logs => logs.Amount, static () => 0));
        Assert.Equal((1, 7), (record.Trees.Count(), lying + record.CollectedLogsTreeTypeIndexes.Count()));
    }

    [Fact]
    public void Whoever_comes_with_a_load_sells_nothing_before_he_stands_at_the_mill()
    {
        using var visit = Enter("""
            "CollectedLogsTreeTypeIndexes": [0,0,0]
            """);
        // He stays where the ride has left him. Two seconds are time enough for a sale that should
        // not begin.
        visit.Play(static player => player.Rest(2));
        Assert.DoesNotContain(visit.Reports, static report => report.StartsWith("tf_start_sell_logs", StringComparison.Ordinal));
    }

    /// <summary>After a restart each log stuck out of his back.</summary>
    [Fact]
    public void A_load_from_the_last_visit_lies_straight_on_his_back()
    {
        const float straight = .999f;
        using var visit = Enter("""
            "CollectedLogsTreeTypeIndexes": [0,0,0]
            """);
        visit.Play(static async player =>
        {
            await player.Rest(1);
            var load = Scenes.FindAll<WoodLogBehaviour>();
            Assert.Equal(3, load.Count);
            // W is the cosine of half the angle, so .999 allows a turn of about 5 degrees. The
            // sign is dropped because a quaternion and its negative are the same rotation. The
            // upper limit of 1.001 leaves room for rounding.
            Assert.All(load, static log => Assert.InRange(MathF.Abs(log.Transform.LocalRotation.W), straight, 1 + 1 - straight));
        });
    }

    [Fact]
    public void A_full_stack_takes_a_log_as_soon_as_another_is_sold()
    {
        using var visit = Enter("""
            "CollectedLogsTreeTypeIndexes": [0,0,0,0,0,0,0,0,0,0,0,0], "Trees": [{ "TreeId": 1, "RemainingHealth": 0, "Logs": { "Amount": 1 } }]
            """);
        visit.Play(static async player =>
        {
            var stack = Scenes.Find<WoodLogCollectionStack>()!;
            // The collider tells the logs apart: it is on while a log lies on the ground and off
            // once it is on the stack.
            var log = Scenes.FindAll<WoodLogBehaviour>().Find(static log => log._collider.Enabled)!;
            Woodcutter.Body.Position = log.Transform.Position with { Y = 0 };
            await player.Rest(1);
            Player.Expect((12, true), (stack.Count.CurrentValue, log._collider.Enabled), "The full stack, and the log that lies");
            // Twelve less one makes room. He does not move, so the log at his feet has to be taken
            // without his coming to it again: the count is back at 12, and the log's collider is
            // off.
            stack.TryPop(Vector3.Zero);
            await player.Rest(0.2);
            Player.Expect((12, false), (stack.Count.CurrentValue, log._collider.Enabled), "The stack after a sale, and the log on it");
        });
    }

    /// <summary>It was gone for whoever came to it from the trees beyond.</summary>
    [Fact]
    public void The_workbench_is_seen_on_the_way_to_it()
    {
        using var visit = Enter();
        visit.Play(static async player =>
        {
            var bench = Scenes.Find<Places>()!.Bench;
            // From the far side, 3.5 along Z, where the table has to be fully opaque in all its
            // parts.
            Woodcutter.Body.Position = bench.Position + 3.5f * Vector3.UnitZ;
            await player.Rest(0.5);
            Assert.All(bench.Object.Find("Table")!.GetAllInChildren<MeshRenderer>(), static part => Assert.Equal(1, part.Opacity));
        });
    }

    [Fact]
    public void A_developer_skips_to_another_wood()
    {
        using var visit = Enter();
        visit.Play(static async player =>
        {
            await player.Hold(Key.Q, 0.1f);
            await player.Press("Skip the level");
            await player.Hold(Key.Q, 0.1f);
            await Woodcutter.Arrive(player, "Autumn");
            await player.Hold(Key.C, 0.1f);
            // The stack is gone while the ride is set up again. Without this wait, the arrival
            // below could be taken from the visit before.
            await player.Until(static () => Scenes.Find<WoodLogCollectionStack>() == null, "the ride to begin anew");
            await Woodcutter.Arrive(player, "Autumn");
        });
        // The start of the first level is the one level report: neither the skip nor the new ride
        // may add another.
        Assert.Equal(["tf_level_started lvl=1"], visit.Reports.Where(static report => report.StartsWith("tf_level", StringComparison.Ordinal)));
    }

    /// <summary>A guide had sent him here, and nothing ever called him home.</summary>
    [Fact]
    public void Who_is_wanted_at_home_is_driven_there_also_if_he_was_sent_here()
    {
        const string chest = """{ "Data": { "Guid": "AAAAAAAAAAAAAAAAAAAAAQ==", "Config": "tutorial" } }""";
        using var visit = Enter(rest: $$""", "ChestUnlocks": { "TutorialChestsGiven": 1, "ChestUnlockSlots": [ {{chest}} ] }""");
        // Set after Enter, so that it holds while the level is finished and left. Together with
        // the chest and the 200 coins, this is the case in which he must still be brought home.
        visit.Get<IGameFlowController>().IsSentIntoGame = true;
        visit.Get<ISaveStateController>().ModifyState(new AddSoftCurrencyCommand(200, []), SerializationTime.Never);
        visit.Play(static async player =>
        {
            await Woodcutter.FinishLevel(player);
            await Woodcutter.Leave(player);
            await player.Press("Continue");
            // The menu must come up, and not the next wood.
            await player.See("Choose a game");
        });
    }

    /// <summary>Away from the nearest other tree, and as long as that is far.</summary>
    private static Vector3 FreeSide(TreeBehaviour tree, List<TreeBehaviour> trees) =>
        trees.FindAll(other => other != tree).ConvertAll(other => tree.Transform.Position - other.Transform.Position)
            .MinBy(static way => way.Length());

    /// <summary>
    /// The first text goes inside the game's record, the second after all the games. The second
    /// must therefore begin with a comma if it is not empty.
    /// </summary>
    internal static Visit Enter(string record = "", string rest = "")
    {
        var visit = new Visit(
            $$"""{ "SessionCount": 1, "UnlockedGames": ["timberfell"], "GameSaveStates": { "timberfell": { {{record}} } }{{rest}} }""");
        visit.Play(static async player =>
        {
            await player.Press("Timber Fell");
            await Woodcutter.Arrive(player, "Meadow");
        });
        return visit;
    }
}
