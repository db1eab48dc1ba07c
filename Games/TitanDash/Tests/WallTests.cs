/*
 * Plays the TitanDash scene in a World that the tests step by hand, with a blue runner and walls
 * built on the spot. A test builds a wall, puts the runner at the same z, steps the world and then
 * reads the brick, the clock's scale or undoings. The constructor loads the scene, makes it the
 * active one to which Build adds, and hooks the runner's wall collisions. xUnit makes a new
 * instance for each test, so they share neither world nor answers.
 */
namespace Quandrel.Tests.Games.TitanDash;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TitanDash;
using Quandrel.TitanDash.Content;
using Xunit;
using static Quandrel.TitanDash.TitanDashStatic;

/// <summary>A runner, and walls that stand in his way. Whoever is asked what a wall does to him lets it be undone.</summary>
public sealed class WallTests : IDisposable
{
    private readonly World world = new();
    private readonly TitanDashCharacterVisuals runner;
    /// <summary>
    /// The sources handed out by the hook, by colour of wall; a second wall of one colour replaces
    /// the entry of the first.
    /// </summary>
    private readonly Dictionary<Color, CancellationTokenSource> undoings = [];

    public WallTests()
    {
        Content.RegisterAll(typeof(TitanDashContent).Assembly);
        var loading = Scenes.Load("TitanDash/Scene");
        world.Step();
        Scenes.Active = loading.Result;
        runner = Scenes.Find<TitanDashCharacterVisuals>()!;
        runner.SetColor(Color.Blue);
        runner.HookWallCollision((colour, _, _) => undoings[colour] = new());
        world.Step(2);
    }

    public void Dispose() => world.Dispose();

    private float TimeScale => world.Clock.Scale;

    [Fact]
    public void Of_two_walls_touched_together_the_own_colour_decides_but_only_this_time()
    {
        // Each wall is 1.2 wide, so these reach from -1.2 to 0 and from 0 to 1.2, and a runner at
        // x = 0 touches both.
        Build(Color.Blue, -.6f, 5);
        Build(Color.Orange, .6f, 5);
        runner.Transform.Position = new(0, 0, 5);
        world.Step(80);
        Assert.Equal((false, true), (undoings[Color.Blue].IsCancellationRequested, undoings[Color.Orange].IsCancellationRequested));
        world.Step(180);
        Assert.Equal(1, TimeScale);

        // Otherwise the lookup below could find the cancelled source of the first orange wall; now
        // it throws if the hook is not asked again.
        undoings.Clear();
        Build(Color.Orange, 0, 25);
        runner.Transform.Position = new(0, 0, 25);
        world.Step(200);
        Assert.False(undoings[Color.Orange].IsCancellationRequested);
        Assert.Equal(1, TimeScale);
    }

    [Fact]
    public void Time_is_slow_while_a_wall_bursts_and_no_longer_than_the_wall_exists()
    {
        var wall = Build(Color.Blue, 0, 5);
        runner.Transform.Position = new(0, 0, 5);
        world.Step(20);
        Assert.InRange(TimeScale, .2f, .95f);

        // No step follows: the clock must be back at 1 as soon as the wall is destroyed.
        wall.Object.DestroyNow();
        Assert.Equal(1, TimeScale);
    }

    [Fact]
    public void Who_has_just_come_back_to_life_breaks_walls_unharmed()
    {
        var wall = Build(Color.Orange, 0, 5);
        runner.SetImmortalTime(2);
        runner.Transform.Position = new(0, 0, 5);
        world.Step(5);
        // Orange is not his colour, yet the hook was not asked; the brick below is no longer
        // kinematic, so the wall did burst.
        Assert.Empty(undoings);
        Assert.False(wall._rigidbodies[0].IsKinematic);
    }

    [Fact]
    public void A_brick_that_falls_past_the_road_does_not_stop_in_the_air()
    {
        var wall = Build(Color.Blue, 0, 5);
        runner.Transform.Position = new(0, 0, 5);
        world.Step(5);
        runner.Transform.Position = new(0, 0, 50);
        world.Step(300);
        float height = wall._rigidbodies[0].Transform.Position.Y;
        world.Step(10);
        Assert.True(wall._rigidbodies[0].Transform.Position.Y < height);
    }

    /// <summary>
    /// Needs an active scene. The single brick starts kinematic at height 2, so it hangs there
    /// until the wall lets it go.
    /// </summary>
    private static WallVisual Build(Color colour, float x, float z)
    {
        var body = new Body { IsKinematic = true };
        var look = new MeshRenderer();
        var text = new SceneObject("Level") { new SceneObject("Text", RectTransform.Fill()) { new Label("", TextStyle.Plain(20, 0)) } };
        var wall = new WallVisual
        {
            _color = colour, _wallLevelText = text.GetInChildren<Label>()!, _wallLevelTextObject = text, _rigidbodies = [body],
            _meshRenderers = [look], _colorMaterials = [.. Enum.GetValues<Color>().Select(static _ => new Material())], _camera = new VirtualCamera(),
        };
        var built = new SceneObject("Wall", new Vector3(x, 0, z))
        {
            wall, new BoxCollider { Size = new(1.2f, 3, .7f), Centre = new(0, 1.5f, 0), IsTrigger = true, Meets = Layers.Mask(Layers.Player) }, text,
            new SceneObject("Brick", position: new(0, 2, 0)) { body, look, new BoxCollider() }, new SceneObject("Camera") { wall._camera },
        };
        Scenes.Active.Add(built);
        wall.SetColors();
        return wall;
    }
}
