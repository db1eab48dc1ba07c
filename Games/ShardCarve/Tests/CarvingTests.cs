/*
 * Steps a small simulated world by hand and checks what becomes of boxes that are cut, bumped
 * into, struck with an axe or worn as the body of a fleeing citizen. xUnit builds a new instance
 * for each test, so the constructor supplies a fresh world with a player, a camera and a
 * collector, and Dispose fails a test during which errors were logged. Tests set up targets
 * through Box, Cut and Citizen, let time pass with world.Step, and then read the scene and the
 * counters. Sixty steps make a second, so step counts are timings.
 */
namespace Quandrel.Tests.Games.ShardCarve;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.ShardCarve;
using Quandrel.Shared.Content;
using Quandrel.Shared.Slicing;
using Xunit;

public sealed class CarvingTests : IDisposable
{
    private readonly World world = new() { Random = new Random(5) };
    /// <summary>
    /// Nothing pulls him down, so he stays at the height a test gives him, even the 50 units by
    /// which Run lifts him.
    /// </summary>
    private readonly SceneObject player = new("Player", layer: Layers.Player, tag: "Player")
    {
        new Body { Locked = Axes.Turn, UsesGravity = false }, new SphereCollider { Radius = .4f }
    };
    private readonly VirtualCamera shot = new() { FollowOffset = new(0, 10, -10) };
    private readonly CollectorManager meal;
    private int bites, swells;

    public CarvingTests()
    {
        // Slices fly to the player himself, as he is the collection point too. Both effect
        // templates build their objects through Note, so the two counters tell how often each
        // effect was made.
        meal = new()
        {
            Player = player.Transform, CollectionPoint = player.Transform, _zoomOffset = new(0, 1, -1), _followCharacterCamera = shot,
            _absorbEffect = new(() => Note(ref bites)), _growEffect = new(() => Note(ref swells)),
        };
        foreach (var one in (SceneObject[])[player, new("Shot") { shot }, new("Meal") { meal }]) Scenes.Active.Add(one);
    }

    public void Dispose()
    {
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }

    [Fact]
    public void Parts_lie_for_a_while_then_fly_in_one_by_one_and_every_tenth_makes_him_swell()
    {
        var box = Box(new(0, 20, 9));
        Assert.True(box.Require<Sliceable>().Cut(Blade.Through(new(0, 20, 9), Vector3.UnitX)));
        var parts = Scenes.FindAll<SliceObject>().FindAll(one => one.Object != box);
        Assert.All(parts,
            static part => Assert.Equal(("Slice of Box", 1, false), (part.Object.Name, part.timesSliced, part.Object.Require<Body>().IsKinematic)));
        world.Step(106);
        Assert.Equal(0, meal.Flying);
        world.Step(4);
        Assert.Equal(1, meal.Flying);       // after 1.8 s
        world.Step(18);
        Assert.Equal(2, meal.Flying);       // 0.3 s later
        world.Step(13);
        // The first slice was in the air by step 110 and is gone by step 141, so a flight takes at
        // most 34 steps.
        Assert.Equal((1, 1), (meal.Swallowed, meal.Flying));
        world.Step(20);
        Assert.Equal((2, 2, 0, 0), (meal.Swallowed, bites, swells, meal.Flying));
        Assert.Equal(1, player.Transform.LocalScale.X);
        Assert.Equal(10.2f, shot.FollowOffset.Y, .05f);

        // Every cut adds two slices: 2 + 4 * 2 = 10, and the tenth brings the scale from 1 to 1.3.
        // The next cut makes 12, which must change nothing.
        for (int i = 0; i < 4; i++) Cut(new(0, 20, 9 + i * 3));
        world.Step(240);
        Assert.Equal((10, 1, 1.3f), (meal.Swallowed, swells, MathF.Round(player.Transform.LocalScale.X, 3)));
        Cut(new(0, 20, 9));
        world.Step(240);
        Assert.Equal((12, 1, 1.3f), (meal.Swallowed, swells, MathF.Round(player.Transform.LocalScale.X, 3)));
        Assert.InRange(shot.FollowOffset.Z, -11.2f, -10.5f);

        // With the limit at his present size, going from 12 to 22 passes the twentieth slice
        // without another swelling.
        meal._largestScale = 1.3f;
        for (int i = 0; i < 5; i++) Cut(new(0, 20, 9 + i * 3));
        world.Step(240);
        Assert.Equal((22, 1), (meal.Swallowed, swells));
    }

    /// <summary>Who runs into things breaks them, and is none the larger for it.</summary>
    [Fact]
    public void What_he_bumps_into_breaks_without_growth_but_rubble_only_gets_out_of_his_way()
    {
        Box(new(0, 0, 2));
        var rubble = Box(new(30, 0, 2));
        // One more than the 2 which bumping leaves on fresh pieces, so this box stays whole. Its
        // kinematic body keeps it at height 0 even when the collider is off.
        rubble.Require<SliceObject>().timesSliced = 3;
        rubble.Add(new Body { IsKinematic = true });
        Run();
        // One box halved twice gives 1, 2, 4 pieces, each with timesSliced at 2.
        Assert.Equal(4, Scenes.FindAll<SliceObject>().Count(static part => !part.Grow && part.timesSliced == 2));
        world.Step(280);
        // These four are swallowed as well, but the camera stays at exactly 10, whereas two
        // growing slices moved it to 10.2 in the test above.
        Assert.Equal((4, 10), (meal.Swallowed, shot.FollowOffset.Y));

        player.Transform.Position = new(30, 0, 0);
        Run();
        Assert.True(rubble.Require<Collider>().Enabled);
        world.Step(70);
        Assert.False(rubble.Require<Collider>().Enabled);
        Assert.Equal(0, rubble.Transform.Position.Y);
    }

    [Fact]
    public void The_axe_swings_at_what_is_in_reach_and_cuts_it_across_its_longest_side()
    {
        var look = OlderPlayer.Look();
        Scenes.Active.Add(look);
        SceneObject loaf = Box(new(0, .5f, 1.6f)), far = Box(new(0, .5f, 4));
        loaf.Transform.LocalScale = new(3, 1, 1);
        int blows = 0;
        var axe = new Axe { Look = look.Require<CharacterVisuals>() };
        // Adds up the things struck, not the swings, so a blow that also reached the far box would
        // show as 2.
        axe.Hit += (_, things) => blows += things;
        player.Add(axe);
        world.Step(6);
        Assert.True(axe.IsSwinging);
        Assert.Equal(0, blows);
        world.Step(12);
        Assert.Equal(1, blows);
        var parts = Scenes.FindAll<SliceObject>().FindAll(one => one.Object != far);
        Assert.Equal(2, parts.Count);
        // The loaf is 3 wide. Cut across X, its pieces share that width, about 1.5 each; cut along
        // any other axis, both would still measure 3 and fail.
        Assert.All(parts, static part => Assert.InRange(part.Object.Require<MeshRenderer>().Bounds.Size.X, 1, 2.1f));
        Assert.Equal(0, far.Require<SliceObject>().timesSliced);
    }

    [Fact]
    public void People_run_from_who_is_nearer_than_four_until_they_are_cut()
    {
        Scenes.Active.Add(new("Ground", layer: Layers.Ground)
        {
            new BoxCollider { Size = new(60, 1, 60), Centre = new(0, -.5f, 0) }, new WalkGround { Size = new(60) }
        });
        SlicerNPC near = Citizen(new(3.9f, 0, 0)), far = Citizen(new(0, 0, 4.05f));
        world.Step(32);
        // He flees straight away from the player by multiplyBy: 3.9 + 3 = 6.9.
        Assert.Equal(6.9f, near.agent.Destination!.Value.X, .05f);
        // Fleeing would send this one to 4.05 + 3 = 7.05. Having no destination, or a nearer one,
        // is fine.
        Assert.False(far.agent.Destination is { } place && place.Z > 6.5f);
        world.Step(40);
        Assert.True(near.Transform.Position.X > 5);
        Assert.True(near.animator.IsOn("moving"));

        var body = near.Object.Children[0];
        body.Transform.LocalScale = new(2);
        // The plane stands upright at the citizen's X, so it meets the body although that was
        // placed 5 units above him.
        Assert.True(body.Require<Sliceable>().Cut(Blade.Through(near.Transform.Position, Vector3.UnitX)));
        Assert.True(near._disabled);
        var part = Scenes.FindAll<SliceObject>().First(static part => part.timesSliced == 1);
        Assert.Equal((null, Vector3.One), (part.Object.Parent, part.Transform.LocalScale));
        var place2 = near.Transform.Position;
        // One unit away is well within the distance that made him run before, so standing still
        // shows that the cut has stopped him for good.
        player.Transform.Position = place2 + Vector3.UnitX;
        world.Step(90);
        Assert.Equal(place2, near.Transform.Position);
    }

    /// <summary>
    /// Drives the player forward until the first piece without Grow appears, for 20 steps at most:
    /// a third of a second at speed 4, or 1.33 units. Then it stops him and lifts him away, so that
    /// he touches nothing more.
    /// </summary>
    private void Run()
    {
        player.Require<Body>().Velocity = new(0, 0, 4);
        for (int i = 0; i < 20 && !Scenes.FindAll<SliceObject>().Exists(static part => !part.Grow); i++) world.Step();
        player.Require<Body>().Velocity = default;
        player.Transform.Position += new Vector3(0, 50, 0);
        world.Step();
    }

    private static void Cut(Vector3 place) => Assert.True(Box(place).Require<Sliceable>().Cut(Blade.Through(place, Vector3.UnitX)));

    private static SceneObject Box(Vector3 place)
    {
        var box = new SceneObject("Box", place)
        {
            new MeshRenderer { Mesh = Kit.Box(1, 1, 1, .01f).At(0, -.5f, 0).ToMesh("Box") }, new BoxCollider(), new Sliceable(), new SliceObject(),
        };
        Scenes.Active.Add(box);
        return box;
    }

    private SlicerNPC Citizen(Vector3 place)
    {
        var npc = new SlicerNPC
        {
            animator = new(new StateTable().Add("Idle").Add("Run").Go("Idle", "Run", When.On("moving"))), agent = new(),
            player = player.Transform, multiplyBy = 3
        };
        var body = Box(default);
        body.SetParent(null);
        // Through this link a cut in the body reaches the citizen and disables him.
        body.Require<SliceObject>().NPC = npc;
        var citizen = new SceneObject("Citizen", place) { npc, npc.animator, npc.agent };
        Scenes.Active.Add(citizen);
        body.Transform.Position = place + new Vector3(0, 5, 0);
        body.SetParent(citizen);
        return npc;
    }

    private static SceneObject Note(ref int count)
    {
        count++;
        return new("Effect");
    }
}
