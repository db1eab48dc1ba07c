/*
 * Tests how a melon is cut, kept, dropped and eaten, by running a small simulated world frame by
 * frame. Each test calls Serve, which wires a SliceManager to the melon, the marker, the cameras
 * and the popup, then cuts through Sliceable and steps the world before it looks at the pieces.
 * The melon reaches from -2 to 2 both ways across the view, either seen from the front (x and y)
 * or from the top (x and z), so a cut's position tells how wide each part is. Frame counts matter:
 * the checks rely on how many steps have passed since a cut or since Eat.
 */
namespace Quandrel.Tests.Games.Slicer;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Slicing;
using Xunit;

public sealed class SlicerTests : IDisposable
{
    /// <summary>
    /// The melon's layer and the manager's mask both come from this number; if they differed, the
    /// manager's mask would miss the melon.
    /// </summary>
    private const int Food = 11;

    /// <summary>
    /// The fixed seed makes each run draw the same random numbers.
    /// </summary>
    private readonly World world = new() { Random = new Random(5) };
    /// <summary>
    /// The popup and the meal start inactive, so that a test can tell when the manager wakes them.
    /// </summary>
    private readonly SceneObject end = new("End", active: false), meal = new("Meal", active: false) { new VirtualCamera() },
        mouth = new("Mouth", new Vector3(-3, -3, 0)), face = new("Face");
    private int bites;

    public void Dispose()
    {
        // A logged error fails a test even when its own checks hold.
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }

    [Fact]
    public void The_part_under_the_marker_stays_with_a_new_hollow_and_the_others_fall()
    {
        var manager = Serve(fromTop: false);
        var hollow = Scenes.FindObject("Bouncer Collider");
        Assert.Equal(new(0, 0, -1), hollow!.Transform.Position);
        var melon = manager.InitialSlice._sliceable;
        // Parts the melon at x = 1 into a piece from -2 to 1, which the marker at x = 0 looks at,
        // and one from 1 to 2, whose middle is the 1.5 expected below.
        Assert.True(melon.Cut(Blade.Through(new(1, 0, 0), Vector3.UnitX)));
        world.Step(2);
        var (off, rest) = (Assert.Single(manager.EatablePieces), manager.MainPiece);
        // The variable still refers to the first collider, so comparing it with null tells that
        // this object is destroyed, not merely replaced in the search.
        Assert.Equal(("Slice 0", "Slice 1", true), (off.Object.Name, rest.Object.Name, hollow == null));
        Assert.Equal((false, true), (off.Object.Require<Body>().IsKinematic, rest.Object.Require<Body>().IsKinematic));
        Assert.True(Vector3.Distance(new(1.5f, 0, 1), off.Transform.Position) < .05f, "It is moved out of the way");
        Assert.False(off.Object.TryGet<Sliceable>(out _), "Who has fallen is not cut again");
        world.Step(40);
        Assert.True(off.Transform.Position.Y < -1);
        Assert.Equal(rest.Transform.Position + new Vector3(0, 0, -1), Scenes.FindObject("Bouncer Collider")!.Transform.Position);

        manager.RaycastPoint.Position = new(40, 0, -9);      // looks past everything
        // The rest spans -2 to 1, so this cut does divide it, yet the marker meets neither half:
        // no further piece may become eatable, and a hollow must remain.
        Assert.True(rest._sliceable.Cut(Blade.Through(new(-1, 0, 0), Vector3.UnitX)));
        world.Step(3);
        Assert.Single(manager.EatablePieces);
        Assert.NotNull(Scenes.FindObject("Bouncer Collider"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_cut_right_through_the_marker_leaves_one_half(bool fromTop)
    {
        var manager = Serve(fromTop);
        // Both planes contain the marker's line of sight, so either half could claim it. Exactly
        // one must win each time: two cuts leave a quarter held and two pieces fallen.
        foreach (var normal in (Vector3[])[Vector3.UnitX, fromTop ? Vector3.UnitZ : Vector3.UnitY])
        {
            Assert.True(manager.MainPiece._sliceable.Cut(Blade.Through(Vector3.Zero, normal)));
            world.Step(12);
        }

        Assert.Equal(2, manager.EatablePieces.Count);
        Assert.True(manager.MainPiece.Object.Require<Body>().IsKinematic);
    }

    [Fact]
    public void From_above_what_falls_is_blown_off_and_each_piece_is_eaten_before_the_end()
    {
        var manager = Serve(fromTop: true);
        Assert.True(manager.InitialSlice._sliceable.Cut(Blade.Through(new(1, 0, 0), Vector3.UnitX)));
        world.Step(4);
        // This piece lies on the right of the cut, so being blown off means a speed towards +X.
        Assert.True(manager.EatablePieces[0].Object.Require<Body>().Velocity.X > 1);
        Assert.True(manager.MainPiece._sliceable.Cut(Blade.Through(new(-1, 0, 0), Vector3.UnitX)));
        world.Step(4);
        Assert.Equal(2, manager.EatablePieces.Count);
        Input.Hands.Hold(Key.D);
        world.Step(2);
        Assert.False(manager.IsEating, "On release");
        Input.Hands.Lift(Key.D);
        world.Step(2);
        manager.Eat().Forget();
        // No frame passes between the call and this check, so the camera must not wait for the
        // next step.
        Assert.True(meal.IsActive);
        // Counted from Eat, the main piece has shrunk to nothing by frame 98, the first bite has
        // come by 112, and the second, with the popup, by 132.
        world.Step(98);
        Assert.Equal((0, false), (bites, end.ActiveSelf));
        Assert.Equal(0, manager.MainPiece.Transform.LocalScale.X);
        world.Step(14);
        Assert.Equal((1, 1, false), (bites, manager.Eaten, end.ActiveSelf));
        world.Step(20);
        Assert.Equal((2, 2, true), (bites, manager.Eaten, end.ActiveSelf));
    }

    [Fact]
    public void Nothing_cut_nothing_eaten()
    {
        Serve(fromTop: false).Eat().Forget();
        // With no pieces to eat the popup still waits: it must appear after frame 41 and by frame
        // 44.
        world.Step(41);
        Assert.False(end.ActiveSelf);
        world.Step(3);
        Assert.True(end.ActiveSelf);
    }

    /// <summary>A minute in a square that loses a half: never through a wall, never slower, and who was on the wrong side comes back.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Bouncers_stay_in_what_is_left(bool fromTop)
    {
        List<Bouncer> all = [];
        foreach (var (x, y, way) in ((float, float, float)[])[(1.5f, .3f, .4f), (-1.2f, -.9f, 2), (0, 1, 4)])
        {
            var (sin, cos) = MathF.SinCos(way);
            // Sine and cosine give a direction of length 1 in the plane that faces the viewer.
            all.Add(new() { _speed = .07f, _fromTop = fromTop, _initalDirection = fromTop ? new(cos, 0, sin) : new(cos, sin, 0) });
            Scenes.Active.Add(new("Bouncer", fromTop ? new Vector3(x, 1, y) : new(x, y, -1)) { all[^1] });
        }

        var manager = Serve(fromTop, [.. all]);
        Watch(600, left: -2, right: 2);
        Assert.True(manager.InitialSlice._sliceable.Cut(Blade.Through(new(.5f, 0, 0), Vector3.UnitX)));
        // These frames go unwatched, as a bouncer beyond x = .5 needs time to return to the kept
        // part.
        world.Step(60);
        Watch(3000, left: -2, right: .5f);

        void Watch(int frames, float left, float right)
        {
            for (int i = 0; i < frames; i++)
            {
                world.Step();
                foreach (var one in all)
                {
                    var place = one.Transform.Position;
                    // Keeps .2 clear of each wall; after the cut, x may run from -1.8 to .3.
                    Assert.InRange(place.X, left + .2f, right - .2f);
                    Assert.InRange(fromTop ? place.Z : place.Y, -1.8f, 1.8f);
                    Assert.Equal(.07f, one.Step.Length(), .002f);
                    // Only an enabled bouncer must keep off the middle; the walls and the speed
                    // bind a disabled one too.
                    if (one.Enabled) Assert.True(new Vector2(place.X, fromTop ? place.Z : place.Y).Length() > .6f, "lies on the pin");
                }
            }
        }
    }

    private SliceManager Serve(bool fromTop, List<Bouncer>? bouncers = null)
    {
        var marker = new SceneObject("Marker", fromTop ? new Vector3(0, 9, 0) : new(0, 0, -9));
        var manager = new SliceManager
        {
            RaycastPoint = marker.Transform, _sliceMask = Layers.Mask(Food), _boucers = bouncers ?? [], _mouth = mouth.Transform,
            _character = face.Transform,
            _eatEffect = new(() =>
            {
                // Runs once for each effect the manager asks for, which lets tests compare bites
                // with its own count.
                bites++;
                return new("Bite");
            }),
            _endCamera = meal.Require<VirtualCamera>(), _endPopup = end, FromTop = fromTop,
            BouncerColliderOffset = fromTop ? new(0, 1, 0) : new(0, 0, -1),
        };
        // Set only now because the slice needs the finished manager, and the manager needs the
        // slice.
        manager.InitialSlice = new() { _sliceManager = manager };
        // Lowered by half its height, so that the melon's middle lies at the origin, under the
        // marker.
        var mesh = Kit.Box(4, fromTop ? 1 : 4, fromTop ? 4 : 1, .01f).At(0, fromTop ? -.5f : -2, 0).ToMesh("Melon");
        SceneObject[] all =
        [
            end, meal, mouth, face, marker, new("Manager") { manager },
            new("Melon", layer: Food) { new MeshRenderer { Mesh = mesh }, new MeshCollider { Mesh = mesh }, new Sliceable(), manager.InitialSlice },
        ];
        foreach (var one in all) Scenes.Active.Add(one);
        // The components get two frames to start; the first test looks for the hollow right after
        // this.
        world.Step(2);
        return manager;
    }
}
