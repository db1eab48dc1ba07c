/*
 * Plays a level through simulated touches and reads what then stands in the engine's slots. The
 * constructor makes a seeded world, loads the scene and lets the heap settle; xUnit does so anew
 * for each test, and Dispose ends it. The tests call Pick, which brings items to the hand by kind,
 * and Step, which lets flights and merges run on, before they look at Row.
 */
namespace Quandrel.Tests.Games.ShapeTwin;

using Quandrel.Runtime;
using Quandrel.ShapeTwin;
using Quandrel.ShapeTwin.Content;
using Xunit;

/// <summary>The row of a tub whose heap has settled.</summary>
public sealed class RowTests : IDisposable
{
    private readonly World world = new();
    private readonly ShapeTwinEngine tub;

    public RowTests()
    {
        world.Random = new(6);
        new ShapeTwinContent().Register();
        var loading = Scenes.Load(ShapeTwinContent.SCENE);
        // Two frames here, while Step(3) below means three seconds. The loading gets its frames
        // before Result is read, and the scene has to be active before the engine is looked for.
        world.Step(2);
        Scenes.Active = loading.Result;
        tub = Scenes.Find<ShapeTwinEngine>()!;
        Step(3);
    }

    private string Row => string.Join(' ', tub._itemSlots.Select(static slot => slot.MyItem == null ? "-" : slot.MyItem.ItemID));

    public void Dispose()
    {
        // Runs after each test, so that an error which was merely logged fails it, too.
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    [Fact]
    public void A_kind_stands_together_and_three_of_it_vanish()
    {
        var ducks = tub._ui.Objectives.Single(static counter => counter.ItemID == "Duck");
        int wanted = ducks.Count;
        Pick("Duck", "Whale", "Duck");
        // The second Duck has to push in before the Whale, though that was picked earlier.
        Assert.StartsWith("Duck Duck Whale -", Row);
        Pick("Duck");
        Step(1.5f);
        Assert.StartsWith("Whale - -", Row);
        // The counter counts sets, not items: three Ducks take off one.
        Assert.Equal(wanted - 1, ducks.Count);
    }

    [Fact]
    public void What_is_picked_while_three_merge_neither_joins_them_nor_is_lost()
    {
        Pick("Whale", "Whale", "Whale");
        Pick("Whale", "Frog");
        Step(2);
        Assert.StartsWith("Whale Frog - -", Row);
    }

    [Fact]
    public void While_three_merge_their_places_are_free()
    {
        // Six picks stand in the row when the third Duck comes as the seventh and starts a merge.
        // Two more Frogs find room only if the Ducks' places count as free at once; then the Frogs
        // are three and vanish as well.
        Pick("Duck", "Duck", "Whale", "Whale", "Octopus", "Frog", "Duck", "Frog", "Frog");
        Step(2);
        Assert.StartsWith("Whale Whale Octopus - -", Row);
    }

    [Fact]
    public void A_full_row_without_three_is_lost_and_takes_nothing_more()
    {
        Pick("Duck", "Duck", "Whale", "Whale", "Frog", "Frog");
        Assert.False(Scenes.FindObject("Lost") is { IsActive: true });
        Pick("Octopus");
        Step(.5f);
        Assert.True(Scenes.FindObject("Lost") is { IsActive: true });
        string full = Row;
        // With the panel put away, the row itself has to refuse the Duck.
        Scenes.FindObject("Lost")!.SetActive(false);
        Pick("Duck");
        Assert.Equal(full, Row);
    }

    [Fact]
    public void What_still_flies_while_the_row_closes_up_lands_in_its_new_place()
    {
        Pick("Duck", "Duck", "Duck", "Whale", "Frog");
        Step(1.5f);
        Assert.StartsWith("Whale Frog - -", Row);
        foreach (var slot in tub._itemSlots[..2]) Assert.InRange((slot.MyItem!.Transform.Position - slot.Transform.Position).Length(), 0, .01f);
    }

    [Fact]
    public void Who_has_all_that_was_wanted_cannot_lose_any_more()
    {
        Pick("Duck", "Duck", "Whale", "Whale", "Frog", "Frog");
        // Six stand in the row while the counters are brought to zero; the Octopus then fills it,
        // which would otherwise lose the game.
        foreach (var counter in tub._ui.Objectives)
            while (counter.Count > 0) counter.DescreseCount();
        Pick("Octopus");
        Step(3);
        Assert.False(Scenes.FindObject("Lost") is { IsActive: true });
        Assert.True(tub.IsOver);
        Assert.Equal(1, TempDataHolder.Instance!.Level);        // also for who leaves now
    }

    private void Pick(params string[] kinds)
    {
        foreach (string kind in kinds)
        {
            // The topmost of its kind whose collider is still on; what has been taken is passed
            // over. There has to be one left, or the next line throws.
            var item = Scenes.FindAll<Item>().FindAll(item => item._collider.Enabled && item.ItemID == kind)
                .MaxBy(static item => item.Transform.Position.Y)!;
            // Kinematic, it stays where it is put, in the middle and above the heap, until the
            // press has found it.
            item.Body.IsKinematic = true;
            item.Transform.Position = new(0, 3, 0);
            world.Step(2);
            var seen = Stage.Current.ScreenPoint(item.Transform.Position);
            Input.Hands.Press(new(seen.X, seen.Y));
            world.Step(2);
            Input.Hands.Release();
            Step(.35f);
            // A collider still on means that the pick was refused: the item goes aside, out of the
            // way of the next one.
            if (item._collider.Enabled) item.Transform.Position = new(0, 1, 9);
        }
    }

    private void Step(float seconds) => world.Step((int)(seconds * WorldClock.FramesPerSecond));
}
