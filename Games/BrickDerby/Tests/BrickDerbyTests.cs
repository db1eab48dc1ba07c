/*
 * Tests the race on two levels. The first tests put racers, bricks and zones together by hand with
 * Racer, Brick and Zone, and move them through Go or let a rival act by itself. The later ones
 * load the whole moon through LoadMoon and mostly push the player with Run, or check what the view
 * shows. Time passes only through world.Step, so each test must step far enough for triggers,
 * tweens and loading before it asserts.
 */
namespace Quandrel.Tests.Games.BrickDerby;

using System.Numerics;
using Quandrel.BrickDerby;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Xunit;

public sealed class BrickDerbyTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no test sees the world of another.
    /// </summary>
    private readonly World world = new();

    public void Dispose()
    {
        // Anything left in the log fails the test, even if its own assertions held.
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    [Fact]
    public void Takes_bricks_of_the_own_colour_only_and_builds_with_them_on_own_steps_only()
    {
        var racer = Racer(isNPC: false, Vector3.Zero);
        // Colours 0, 1, 0 at z = 1, 2, 3: the racer passes all three and must leave the middle
        // one.
        for (int i = 0; i < 3; i++) Brick(i % 2, new(0, 0, 1 + i));
        // Slots begin two steps into a zone, so these lie at z = 12 and z = 22.
        BuildSlot own = Zone(0, new(0, 0, 10), 3).BuildSlots[0], other = Zone(1, new(0, 0, 20), 3).BuildSlots[0];
        world.Step();
        Go(racer, 1, 2, 3);
        Assert.Equal([0, 0], racer.Blocks.Select(static block => block.IdIndex));
        // Long enough for the jump of .5 seconds and the punch of .3 to end, so that the heights
        // are final: .5 for the first brick, 1 for the second.
        world.Step(60);
        Assert.Equal([.5f, 1], racer.Blocks.Select(static block => MathF.Round(block.Transform.LocalPosition.Y, 2)));

        // The foreign slot comes first, while he still has two bricks to lose.
        Go(racer, other.Transform.Position.Z);
        Assert.Equal((false, 2), (other.IsBuilt, racer.Blocks.Count));
        Go(racer, own.Transform.Position.Z);
        Assert.Equal((true, 1), (own.IsBuilt, racer.Blocks.Count));
        world.Step(60);
        // The brick has become a child of the slot, sits at its origin and has taken the scale 2
        // of the slot's visual.
        var step = own.Object.GetInChildren<Block>()!.Transform;
        Assert.Equal((Vector3.Zero, new Vector3(2)), (step.LocalPosition, step.LocalScale));
    }

    [Fact]
    public void Who_has_nothing_builds_nothing_and_the_step_stays_free()
    {
        var racer = Racer(isNPC: false, Vector3.Zero);
        var slot = Zone(0, new(0, 0, 10), 1).BuildSlots[0];
        world.Step();
        // He comes without a brick and leaves again, so that the later visit enters the trigger
        // anew. The slot must not have been used up by the first.
        Go(racer, slot.Transform.Position.Z, 0);
        Assert.False(slot.IsBuilt);
        Brick(0, new(0, 0, 2));
        Go(racer, 2, slot.Transform.Position.Z);
        Assert.True(slot.IsBuilt);
    }

    [Fact]
    public void A_rival_collects_five_builds_them_and_goes_on_until_its_row_is_done()
    {
        // Eight bricks for seven steps: one load of five is not enough, so the rival has to set
        // out again.
        for (int i = 0; i < 8; i++) Brick(2, new(i - 4, 0, 2));
        var zone = Zone(2, new(0, 0, 5), 7);
        var rival = Racer(isNPC: true, Vector3.Zero, id: 2);
        world.Step(60);
        int most = 0;
        // Ends as soon as the row is done; the limit of 3600 steps only keeps a stuck rival from
        // running forever.
        for (int i = 0; i < 60 * 60 && zone.IsAlive; i++)
        {
            world.Step();
            most = Math.Max(most, rival.Blocks.Count);
        }

        // Five is where he stops looking, but Touch knows no limit, so a sixth may come along on
        // the way.
        Assert.Equal((false, true), (zone.IsAlive, most is 5 or 6));
    }

    [Fact]
    public void A_rival_who_brings_a_brick_along_gathers_the_others_and_builds_with_all()
    {
        var rival = Racer(isNPC: true, Vector3.Zero, id: 2);
        for (int i = 0; i < 3; i++) Brick(2, new(i - 1, 0, 2));
        // One of three bricks is on his back before the first step, and the row needs all three.
        // If he took the carried one for a loose one, he would chase it and never build.
        rival.Bring(Scenes.FindAll<Block>()[0]);
        var zone = Zone(2, new(0, 0, 5), 3);
        world.Step(60 * 20);
        Assert.False(zone.IsAlive);
    }

    [Fact]
    public void Who_was_faster_is_named_and_nobody_walks_on()
    {
        LoadMoon();
        var rivals = Scenes.FindAll<BrickDerbyCharacter>().FindAll(static racer => racer.IsNPC);
        var finish = Scenes.Find<Finish>()!;
        // The winner is set by hand and the finish shown directly, so no race has to be run.
        finish.Winner = rivals.Find(static racer => racer._idIndex == 2);
        finish.Show();
        Assert.Equal(("Too late!", "Blue was faster"), (finish.Text.Text, finish.Faster.Text));
        // Time to come to a halt; only after it are the places compared over another sixty steps.
        world.Step(30);
        var places = rivals.ConvertAll(static racer => racer.Transform.Position);
        world.Step(60);
        Assert.Equal(places, rivals.ConvertAll(static racer => racer.Transform.Position));
        var player = Scenes.FindAll<BrickDerbyCharacter>().Find(static racer => !racer.IsNPC)!;
        Assert.Equal((false, finish.Waiting), (player.Object.Require<PlayerController>().Enabled, player.Transform.Position));
    }

    [Theory]
    [InlineData(-1.3f)]
    [InlineData(0)]
    [InlineData(1.3f)]
    public void Who_runs_up_a_little_beside_the_middle_of_his_stairs_builds_them_and_flies(float aside)
    {
        var player = LoadMoon();
        var racer = player.Require<BrickDerbyCharacter>();
        // Handing the colliders to Touch loads him with a brick for each step, without a walk to
        // collect them.
        foreach (var block in Scenes.FindAll<Block>().FindAll(static block => block.IdIndex == 0).Take(Stairs.Count))
            racer.Touch(block.Object.Require<BoxCollider>());
        var foot = Scenes.FindAll<BuildZone>().Find(static zone => zone.IdIndex == 0)!.GetStartPoint();
        // Starts two units before the foot and runs straight on, so the sideways offset stays the
        // same all the way up.
        Run(player, foot + new Vector3(aside, 0, -2), Vector3.UnitZ, 3);
        Assert.Same(racer, Scenes.Find<Finish>()!.Winner);
    }

    [Fact]
    public void Whoever_flies_home_stays_in_the_picture_with_his_rocket()
    {
        // An upright picture, set before the scene is loaded.
        GameView.Resize(540, 960);
        var player = LoadMoon();
        var racer = player.Require<BrickDerbyCharacter>();
        foreach (var block in Scenes.FindAll<Block>().FindAll(static block => block.IdIndex == 0).Take(Stairs.Count))
            racer.Touch(block.Object.Require<BoxCollider>());
        Run(player, Scenes.FindAll<BuildZone>().Find(static zone => zone.IdIndex == 0)!.GetStartPoint() - 2 * Vector3.UnitZ, Vector3.UnitZ, 3);
        world.Step(60 * 6);
        Assert.True(Scenes.Find<Finish>()!.Screen.IsActive);
        AssertSeen(player.Transform.Position + 2 * Vector3.UnitY);
        // By now the player hangs under the rocket, so his parent gives its place: its foot here,
        // and a point 5.6 above it next.
        AssertSeen(player.Transform.Parent!.Position);
        AssertSeen(player.Transform.Parent!.Position + new Vector3(0, 5.6f, 0));
    }

    /// <param name="aside">The view is askew: who steers straight up runs a little to the side.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(-.16f)]
    public void Whoever_runs_out_of_bricks_stays_on_his_stairs(float aside)
    {
        var player = LoadMoon();
        var racer = player.Require<BrickDerbyCharacter>();
        // Six bricks only, so he runs dry on the way, while Run goes on pushing him for four
        // seconds.
        foreach (var block in Scenes.FindAll<Block>().FindAll(static block => block.IdIndex == 0).Take(6))
            racer.Touch(block.Object.Require<BoxCollider>());
        var foot = Scenes.FindAll<BuildZone>().Find(static zone => zone.IdIndex == 0)!.GetStartPoint();
        Run(player, foot - 2 * Vector3.UnitZ, new(aside, 0, 1), 4);
        // Higher than five rises means that he is still up on what he built and has not fallen off
        // the end or the side.
        Assert.Equal((0, true), (racer.Blocks.Count, player.Transform.Position.Y > 5 * Moon.Rise));
    }

    [Theory]
    [InlineData(0, -1)]
    [InlineData(0, 1)]
    [InlineData(2, -1)]
    public void Nobody_gets_below_stairs(int id, int side)
    {
        var player = LoadMoon();
        var zone = Scenes.FindAll<BuildZone>().Find(zone => zone.IdIndex == id)!;
        // Builds every step without bricks, so that the whole flight is solid.
        foreach (var slot in zone.Object.GetAllInChildren<BuildSlot>()) slot.Build();
        var foot = zone.GetStartPoint();
        // From beside the eighth tread he runs in towards the middle: side -1 starts at the left
        // and runs right.
        Run(player, foot + new Vector3(side * 1.15f, 0, Moon.Tread * 8), -side * Vector3.UnitX, 1);
        // He must be stopped outside half the width of the stairs.
        Assert.True(MathF.Abs(player.Transform.Position.X - foot.X) > Stairs.Wide / 2, $"{player.Transform.Position - foot}");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2.9f)]
    public void Nobody_runs_into_a_rocket(float height)
    {
        var player = LoadMoon();
        var rocket = Scenes.FindAll<Rocket>().Find(static rocket => !rocket.Racer.IsNPC)!.Transform.Position;
        // Comes from 1.7 to the left, once on the ground and once 2.9 up, and may not get closer
        // than 1 to the rocket's middle.
        Run(player, rocket + new Vector3(-1.7f, height, 0), Vector3.UnitX, .3f);
        Assert.True(player.Transform.Position.X < rocket.X - 1, $"{player.Transform.Position - rocket}");
    }

    [Fact]
    public void One_sees_every_rocket_whole_and_each_brick_that_lies_before_it()
    {
        GameView.Resize(540, 960);
        LoadMoon();
        // Gives the bricks time to come down; those still higher than .1 are passed over below.
        world.Step(120);
        // Three points stand for the whole rocket: its top and both sides near the ground.
        foreach (var rocket in Scenes.FindAll<Rocket>())
            foreach (var part in (Vector3[])[new(0, 5.6f, 0), new(-1, .6f, 0), new(1, .6f, 0)]) AssertSeen(rocket.Transform.Position + part);
        foreach (var block in Scenes.FindAll<Block>())
            if (block.Transform.Position.Y < .1f) AssertSeen(block.Transform.Position);
    }

    /// <summary>At the edge of the moon players ran out of the picture.</summary>
    [Theory]
    [InlineData(-6, -7)]
    [InlineData(6, -7)]
    [InlineData(-6, 4)]
    [InlineData(6, 4)]
    public void Wherever_he_runs_the_player_is_seen(float x, float z)
    {
        GameView.Resize(540, 960);
        var player = LoadMoon();
        // Put straight into a corner; the 120 steps that follow give the view time to come after
        // him.
        player.Transform.Position = new(x, 0, z);
        world.Step(120);
        var seen = Stage.Current.CurvedScreenPoint(player.Transform.Position + Vector3.UnitY);
        // Stricter than being just in the picture: at a width of 540 he has to be between 81 and
        // 459.
        Assert.InRange(seen.X / GameView.Width, .15f, .85f);
        Assert.InRange(seen.Y / GameView.Height, .1f, .8f);
    }

    /// <summary>
    /// The borders of the picture count as seen.
    /// </summary>
    private static void AssertSeen(Vector3 place)
    {
        var seen = Stage.Current.CurvedScreenPoint(place);
        Assert.InRange(seen.X, 0, GameView.Width);
        Assert.InRange(seen.Y, 0, GameView.Height);
    }

    /// <summary>
    /// Returns the player's object from a moon that has been running for sixty steps. The scene
    /// needs its two steps to load before the result is read, and has to be the active one before
    /// the rest run.
    /// </summary>
    private SceneObject LoadMoon()
    {
        new BrickDerbyContent().Register();
        var loading = Scenes.Load(BrickDerbyContent.SCENE);
        world.Step(2);
        Scenes.Active = loading.Result;
        world.Step(60);
        return PlayerController.Instance!.Object;
    }

    /// <summary>
    /// Pushes the player by his body at his usual speed, in place of the stick. Ends early once the
    /// body is kinematic, since pushing is over then.
    /// </summary>
    private void Run(SceneObject player, Vector3 from, Vector3 way, float seconds)
    {
        var (controller, body) = (player.Require<PlayerController>(), player.Require<Body>());
        controller.Enabled = false;     // no stick, no steps
        (player.Transform.Position, player.Transform.Rotation) = (from, Angles3.Look(way));
        for (int i = 0; i < seconds * WorldClock.FramesPerSecond && !body.IsKinematic; i++)
        {
            // Only x and z are set anew; the vertical speed is kept, so that falling and climbing
            // stay with the physics.
            body.Velocity = (way * controller.moveSpeed) with { Y = body.Velocity.Y };
            world.Step();
        }
    }

    /// <summary>
    /// Jumps from place to place along z instead of walking, so nothing between two places is
    /// touched. Three steps at each let the trigger take notice.
    /// </summary>
    private void Go(BrickDerbyCharacter racer, params float[] places)
    {
        foreach (float z in places)
        {
            racer.Transform.Position = new(0, 0, z);
            world.Step(3);
        }
    }

    /// <summary>
    /// The load is both a child of the body and the place where bricks are stacked, so they travel
    /// with the racer. Only a rival gets a WalkAgent and starts by itself.
    /// </summary>
    private static BrickDerbyCharacter Racer(bool isNPC, Vector3 place, int id = 0)
    {
        var load = new SceneObject("Load");
        var racer = new BrickDerbyCharacter { _blockSlot = load.Transform, _isNPC = isNPC, _activateNPCOnStart = isNPC, _idIndex = id };
        var body = new SceneObject("Racer", place)
        {
            racer, load, new SceneObject("Reach") { new RacerReach { Racer = racer }, new BoxCollider { IsTrigger = true, Size = new(.4f) } },
        };
        if (isNPC) body.Add(racer._agent = new WalkAgent());
        Scenes.Active.Add(body);
        return racer;
    }

    /// <summary>
    /// The renderer is shared between the object and its Block, which recolours it when it is built
    /// in. Small triggers of .4 keep neighbours one unit apart from being touched together.
    /// </summary>
    private static void Brick(int id, Vector3 place)
    {
        var shown = new MeshRenderer();
        Scenes.Active.Add(new("Brick", place)
        {
            shown, new Block { IdIndex = id, _meshRenderer = shown }, new BoxCollider { IsTrigger = true, Size = new(.4f) },
        });
    }

    /// <summary>
    /// Slots are created before the zone joins the scene, so callers can use BuildSlots at once, in
    /// the order of the row: for a zone at z = 10 they lie at 12, 13, 14.
    /// </summary>
    private static BuildZone Zone(int id, Vector3 place, int count)
    {
        var row = new SceneObject("Row");
        var zone = new BuildZone { IdIndex = id, _slotsCount = count, _buildSlotsParent = row.Transform, _referenceSlot = new(Slot) };
        var root = new SceneObject("Zone", place) { zone, row };
        zone.CreateSlots();
        Scenes.Active.Add(root);
        return zone;
    }

    /// <summary>
    /// Its z of 1 is what CreateSlots takes as the distance between steps. The trigger sits on the
    /// slot itself and the walkable collider on a child, so building can switch one off and the
    /// other on.
    /// </summary>
    private static SceneObject Slot()
    {
        SceneObject step = new("Step") { new BoxCollider() }, visual = new("Visual", Vector3.Zero, scale: 2);
        return new("Slot", new Vector3(0, 0, 1))
        {
            new BuildSlot { _walkCollider = step.Require<BoxCollider>(), _sceneObjectReferenceVisual = visual },
            new BoxCollider { IsTrigger = true, Size = new(.4f) }, step, visual,
        };
    }
}
