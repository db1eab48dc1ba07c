/*
 * Plays the sandbox scene with a simulated player and checks where the lessons, their arrow, the
 * press, the companion and the first building site lead him. A test calls Land() first, because
 * the Instance singletons and the objects found through Scenes are there only once the scene has
 * been loaded. The player is moved by writing his position, or by writing his body's velocity
 * while his controller is off. World.Step counts frames, and waits are written as seconds times
 * 60. Dispose also fails a test in which an error was logged.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using SandBox;
using SandBox.Content;
using Xunit;

/// <summary>On the real island, with the press having eaten all the sand.</summary>
public sealed class FirstTowerTests : IDisposable
{
    /// <summary>
    /// The fixed seed makes the random choices repeat from run to run.
    /// </summary>
    private readonly World world = new() { Random = new(3) };

    /// <summary>
    /// The switch is static and outlives the test, so Dispose has to turn it off again.
    /// </summary>
    public FirstTowerTests() => Worker.RunsAtOnce = true;

    public void Dispose()
    {
        // Reset before the assertion, so that a failing test does not leave the switch on for the
        // next one.
        Worker.RunsAtOnce = false;
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(.5f, .5f)]
    [InlineData(-.6f, .4f)]
    public void Who_brings_bricks_only_is_led_to_sand_and_never_shut_in(float x, float z)
    {
        Land();
        var sand = ItemInventoryMenu.Instance!.GetBlockInvetoryButton(Kinds.SAND)!;
        // Takes back exactly the twelve pieces that Land() gave; the two counts must change
        // together, or sand stays in the bag.
        for (int i = 0; i < 12; i++) sand.DecreaseAmount(removeFromPack: true);
        Give(Kinds.BRICK, 4);
        world.Step(60);
        var site = Scenes.FindAll<Construction>().Find(static site => site.ID == Sites.First)!;
        var player = PlayerController.Instance!;
        var middle = site.Transform.Position;
        player.Transform.Position = middle + new Vector3(x, 0, z);
        world.Step(3 * 60);
        Assert.Equal(4, site.buildBlocks.Count);
        // The bricks are already built in, so the lesson must now ask for the missing sand.
        Assert.Equal("Sand for the tower 0/4", Text());

        player.Enabled = false;     // no stick, no steps
        for (int i = 0; i < 90; i++)
        {
            // Written anew in each frame because collisions take speed away. The vertical part is
            // kept, so falling goes on while he is pushed towards -Z for 90 frames.
            player.Object.Require<Body>().Velocity = new(0, player.Object.Require<Body>().Velocity.Y, -player.moveSpeed);
            world.Step();
        }

        // The bricks went up while he stood on the site; had they closed around him, he would
        // still be near the middle.
        Assert.True(Vector3.Distance(player.Transform.Position, middle) > 3, $"{player.Transform.Position - middle}");
    }

    /// <summary>The press had eaten it three times before somebody went round it.</summary>
    [Theory]
    [InlineData(5.5f)]
    [InlineData(8)]
    [InlineData(11)]
    public void Sand_for_the_first_tower_arrives_there(float z)
    {
        Land();
        var sand = ItemInventoryMenu.Instance!.GetBlockInvetoryButton(Kinds.SAND)!;
        var site = Scenes.FindAll<Construction>().Find(static site => site.ID == Sites.First)!;
        var player = PlayerController.Instance!.Transform;
        Vector3 from = new(10.4f, 1.1f, z), to = site.Transform.Position with { Y = 1.1f };
        // Walks .075 units a frame, which is 4.5 a second, in a straight line from the dunes to
        // the site. The loop ends when the site turns active, or by the assertion when sand is
        // lost.
        for (float way = 0; !site.active; way += .075f)
        {
            player.Position = from + (to - from).Direction() * way;
            world.Step();
            // An active site may take sand in that same frame, so the count matters only as long
            // as it is not active.
            Assert.True(site.active || sand.amount >= 12, $"{sand.amount} left {way} after the dunes");
        }
    }

    /// <summary>Over a mat below the picture it seemed to mean the sand behind it, where nothing happened.</summary>
    [Fact]
    public void An_arrow_hangs_only_over_ground_that_is_seen()
    {
        Land();
        var lessons = Scenes.Find<Lessons>()!;
        int shown = 0, hidden = 0;
        for (int x = -4; x <= 4; x += 2)
            for (int z = -4; z <= 4; z += 2)
            {
                // He starts four units above the floor; the 90 frames give him time to come down
                // and the arrow time to follow.
                PlayerController.Instance!.Transform.Position = Workshop.In + new Vector3(x, 4, z);
                world.Step(90);
                // The height is replaced by that of the workshop floor, so the ground below the
                // arrow is judged and not the arrow itself.
                bool isSeen = WayOut.IsSeen(lessons.Place!.Value with { Y = Workshop.In.Y });
                if (!isSeen) hidden++;
                // A hidden arrow passes wherever its place is; only an arrow that is shown has to
                // prove that its ground is seen.
                if (!lessons.Arrow.ActiveSelf) continue;
                shown++;
                Assert.True(isSeen, $"from {x}, {z}");
            }

        // Without both cases among the 25 places the assertion in the loop could pass without
        // having tested anything.
        Assert.True(shown > 0 && hidden > 0, $"{shown} shown, {hidden} hidden");
    }

    /// <summary>It had stepped out of the picture for him, and he ran against nothing.</summary>
    [Fact]
    public void Whoever_runs_into_the_press_sees_it()
    {
        Land();
        var press = Scenes.Find<PressFeel>()!;
        var player = PlayerController.Instance!;
        player.Transform.Position = Workshop.In;
        player.Enabled = false;     // no stick, no steps
        for (int i = 0; i < 90; i++)
        {
            player.Object.Require<Body>().Velocity = new(-player.moveSpeed, player.Object.Require<Body>().Velocity.Y, 0);
            world.Step();
        }

        // He was pushed towards -X, so a gap of 1 to 1.6 on the +X side means that the press
        // itself stopped him.
        Assert.InRange(player.Transform.Position.X - press.Transform.Position.X, 1, 1.6f);
        Assert.All(press.Look.Object.GetAllInChildren<MeshRenderer>(), static part => Assert.Equal(1, part.Opacity));
    }

    /// <summary>On the hill there are steps and pits all around him.</summary>
    [Fact]
    public void Whoever_has_dug_himself_in_is_led_out_by_an_arrow_that_he_sees()
    {
        Land();
        var lessons = Scenes.Find<Lessons>()!;
        var grid = Scenes.Find<GridManager>()!;
        int led = 0, up = 0;
        // Four values of x and five of z make twenty places; he is dropped from a height of 6 onto
        // each.
        for (float x = 11.5f; x < 18; x += 2)
            for (float z = 5.5f; z < 14; z += 2)
            {
                PlayerController.Instance!.Transform.Position = new(x, 6, z);
                world.Step(70);     // soon he will have dug away what is around him
                var player = PlayerController.Instance.Transform.Position;
                var way = (lessons.Place!.Value - player) with { Y = 0 };
                // Skips places whose goal is within 4 units or in view. The with expression binds
                // before the plus, so the heights cancel: at player height 3 and floor height 1,
                // way gets Y = -2 and the sum lies at 1.
                if (way.Length() < 4 || WayOut.IsSeen(player + way with { Y = Workshop.In.Y - player.Y })) continue;
                led++;
                var arrow = lessons.Object.Find("Arrow")!;
                Assert.True(arrow.IsActive, $"none from {player}");
                var at = arrow.Transform.Position;
                // Z is the height in grid cells, so Z = 0 asks for the whole column below the
                // arrow.
                var top = grid.GetTopmostBlock(grid.grid.WorldToCell(at) with { Z = 0 });
                // The upper face is the lowest cell plus the height: a block at Z = 2 that is one
                // cell high ends at 3, and the arrow must be above that.
                if (top != null) Assert.True(at.Y > top.coordinates.Z + top.size.Z, $"buried before {player}");
                // Counts arrows clearly above him, so that the final check proves that some
                // pointed up out of a pit.
                if (at.Y > player.Y + .8f) up++;
            }

        Assert.True(led > 0 && up > 0, $"{led} led, {up} up");
    }

    [Theory]
    [InlineData(10.5f, 15.5f)]
    [InlineData(13.5f, 18.5f)]
    public void His_company_comes_along_rests_while_he_does_and_leaves_room_for_the_arrow(float x, float z)
    {
        Land();
        var tortoise = Scenes.Find<AtHisSide>()!.Transform;
        var player = PlayerController.Instance!.Transform;
        player.Position = new(x, 1.1f, z);
        world.Step(8 * 60);
        var place = tortoise.Position;
        Assert.True(Vector3.Distance(place, player.Position) < 2.6f, $"{place} beside {player.Position}");
        // Each frame is compared with the one resting place and not with the frame before, so a
        // slow drift over the twelve seconds fails as well.
        for (int i = 0; i < 12 * 60; i++)
        {
            world.Step();
            Assert.True(Vector3.Distance(place, tortoise.Position) < .1f, $"after {i} frames");
        }

        var arrow = Scenes.Find<Lessons>()!.Object.Find("Arrow")!;
        Assert.True(arrow.IsActive);
        // Only the distance on the ground counts, since the arrow's height would hide that both
        // stand on the same spot.
        Assert.True(((place - arrow.Transform.Position) with { Y = 0 }).Length() > .9f, $"{place} on {arrow.Transform.Position}");
    }

    [Fact]
    public void An_erased_tower_can_be_built_again()
    {
        Land();
        var player = PlayerController.Instance!.Transform;
        for (int times = 1; times <= 2; times++)
        {
            var site = Scenes.FindAll<Construction>().Find(static site => site.ID == Sites.First)!;
            // Holds in the second round only if erasing the final block has brought the site back
            // to its first state, with eight blocks and a hidden final one.
            Assert.Equal((8, false), (site.blocks.Count, site.finalBlock!.Object.IsActive));
            Give(Kinds.SAND, 4);
            Give(Kinds.BRICK, 4);
            player.Position = site.Transform.Position + new Vector3(1.8f, .1f, -1.2f);
            world.Step(5 * 60);
            Assert.True(site.finalBlock.Object.IsActive);
            player.Position += new Vector3(3, 0, -3);
            world.Step(60);
            var seen = Stage.Current.CurvedScreenPoint(site.finalBlock.Transform.Position);
            // The finger has to be down for a frame before the block under the cursor is deleted,
            // and it stays down while the deletion runs its course.
            Input.Hands.Press(new(seen.X, seen.Y));
            world.Step();
            GridManager.instance!.DeleteBlockUnderCursor();
            world.Step(30);
            Input.Hands.Release();
            Assert.True(site.finalBlock.IsDestroyed);
        }
    }

    /// <summary>
    /// Two frames let the load finish before its result is read and made active. Another sixty let
    /// the scene start and settle, and only then can GameManager take the twelve pieces of sand.
    /// </summary>
    private void Land()
    {
        new SandboxContent().Register();
        var loading = Scenes.Load(SandboxContent.SCENE);
        world.Step(2);
        Scenes.Active = loading.Result;
        world.Step(60);
        Give(Kinds.SAND, 12);
    }

    private static string Text() => Scenes.Find<Lessons>()!.Text.Text;

    /// <summary>
    /// Adds the pieces one by one, each with an amount of 1.
    /// </summary>
    private static void Give(string kind, int count)
    {
        for (int i = 0; i < count; i++) GameManager.Instance!.AddBlockToInventory(kind, default, Quaternion.Identity, 1);
    }
}
