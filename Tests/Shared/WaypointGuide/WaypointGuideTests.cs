/*
 * Checks two ways in which WaypointGuideController shows a waypoint: a needle carried by a walker
 * in the world, and a marker on a screen. Add makes a waypoint whose activity the test switches
 * through a reactive property; Screen builds the interface that Compass asks for by its key.
 * Needle and marker change over several frames, so the tests step the world before they read them.
 */
namespace Quandrel.Tests.Shared.WaypointGuide;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;
using R3;
using Xunit;

public sealed class WaypointGuideTests : IDisposable
{
    private const float Edge = 100;

    private readonly PlayerServices services = new();
    private readonly WaypointGuideController guide = new();
    private readonly OutputCamera eye = new() { FieldOfView = 60 };

    public WaypointGuideTests()
    {
        Scenes.Active.Add(new SceneObject("Eye") { eye });      // at the origin, looking along +z
        Assets.Register("Test/Compass", Screen);
    }

    public void Dispose()
    {
        // The guide goes first, while the services and their world still exist.
        guide.Dispose();
        services.Dispose();
    }

    [Fact]
    public void The_needle_points_at_what_has_been_active_longest_and_hides_near_it()
    {
        var needle = new SceneObject("Needle");
        var compass = new WaypointGuideCompass { _compassNeedle = needle.Transform };
        Scenes.Active.Add(new SceneObject("Walker") { compass, needle });
        guide.SetupWaypointCompass(compass);
        ReactiveProperty<bool> isLeft = new(true), isRight = new(true);
        var left = Add(new(-10, 0, 0), isLeft);
        Add(new(10, 0, 0), isRight);
        // Turn gives the x of the needle's direction, -1 for left and 1 for right. Both targets
        // are active, and left was added first.
        Assert.Equal(-1, Turn(), 0.001f);

        isLeft.Value = false;
        Assert.Equal(1, Turn(), 0.001f);
        isLeft.Value = true;
        // Coming back puts left behind right, which has been active without a break.
        Assert.Equal(1, Turn(), 0.001f);
        isRight.Value = false;
        Assert.Equal(-1, Turn(), 0.001f);

        // The distances to the left target at -10 are 2.6, 2.49, 2.9 and 3.01. The needle hides
        // between the first two but returns only between the last two, so 2.9 keeps it hidden and
        // the order of the cases matters.
        foreach (var (x, size) in new[] { (-7.4f, 1f), (-7.51f, 0f), (-7.1f, 0f), (-6.99f, 1f) })
        {
            compass.Transform.Position = new(x, 0, 0);
            services.World.Step(70);
            Assert.Equal(size, needle.Transform.LocalScale.X);
        }

        left.Object.Destroy();
        services.World.Step(2);
        // Left is destroyed and right was switched off, so nothing remains to point at.
        Assert.False(needle.IsActive);

        float Turn()
        {
            services.World.Step(1);
            return needle.Transform.Forward.X;
        }
    }

    [Theory]
    [InlineData(0, 0, 10, 0, 0, false)]
    [InlineData(20, 0, 10, 1, 0, true)]
    [InlineData(0, -20, 10, 0, -1, true)]
    [InlineData(-20, 0, -10, -1, 0, true)]      // behind to the left
    [InlineData(-20, 0, 0, -1, 0, true)]        // just beside the eye
    public void A_marker_sticks_to_the_edge_of_the_screen_where_its_target_lies(float x, float y, float z, int across, int up, bool isSeen)
    {
        Add(new(x, y, z), new(true));
        var handle = new Compass(Blank.Of<ICameraController>(("EngineCamera", () => eye.ToOption())));
        guide.SetupWaypointCompass(handle);
        services.Get<Quandrel.Application.UI.IUIController>().ShowUI(handle, default).Forget();
        services.World.Step(60);
        // Resized after the marker has settled, so it has to follow a change of the screen too.
        GameView.Resize(720, 1280);
        services.World.Step(60);
        var marker = Scenes.Find<WaypointGuideCompassUITarget>()!;
        var place = ((RectTransform)marker.Transform).ScreenRect.Centre / GameView.ScaleFactor;
        var half = GameView.Size / GameView.ScaleFactor / 2;
        // In canvas units from the bottom left: (1, 0) gives the full width less 100, at half the
        // height.
        var expected = half + new Vector2(across, up) * (half - new Vector2(Edge));
        Assert.True(Vector2.Distance(expected, place) < 1, $"{place}, not {expected}");
        Assert.Equal(isSeen ? 1 : 0, marker._fadeGroup.Alpha, 0.05f);
        if (isSeen) Assert.Equal(new Vector3(across, up, 0), marker._rotatingTransform.Up, (a, b) => Vector3.Distance(a, b) < 0.01f);
    }

    private WaypointGuideTarget Add(Vector3 position, ReactiveProperty<bool> isActive)
    {
        var place = PlayerCharacterParts.Waypoint("Place", position);
        Scenes.Active.Add(place);
        var target = place.Require<WaypointGuideTarget>();
        // The activity is set up before the guide takes the waypoint. Among targets that start out
        // active, the order of the Add calls decides which counts as active longest.
        target.Setup(isActive);
        guide.AddWaypoint(target);
        return target;
    }

    private static SceneObject Screen()
    {
        // The factor 1 - 2 * anchor turns the inset inwards: 100 becomes +100 at anchor 0 and -100
        // at anchor 1.
        static SceneObject Corner(Vector2 anchor, float inset) =>
            new("Corner", RectTransform.At(anchor, Anchor.Centre, inset * (1 - 2 * anchor.X), inset * (1 - 2 * anchor.Y), 0, 0));
        SceneObject low = Corner(Anchor.BottomLeft, Edge), high = Corner(Anchor.TopRight, Edge);
        // These lie further in than the corners that hold the markers, so a marker stuck to the
        // edge is beyond them and fully visible.
        SceneObject fadeLow = Corner(Anchor.BottomLeft, 300), fadeHigh = Corner(Anchor.TopRight, 300);
        var markers = new SceneObject("Markers", RectTransform.Fill()) { low, high, fadeLow, fadeHigh };
        return new SceneObject("Compass", Canvas.NewRect())
        {
            new Canvas(),
            new WaypointGuideCompassUIRoot<Compass>
            {
                _targetTemplate = new(static () =>
                {
                    // Built anew on each call, so that markers don't share an arrow or a fade
                    // group.
                    var arrow = new SceneObject("Arrow", RectTransform.Fill());
                    var fade = new CanvasGroup();
                    return new SceneObject("Marker", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, 80, 80))
                    {
                        fade, new WaypointGuideCompassUITarget { _fadeGroup = fade, _rotatingTransform = (RectTransform)arrow.Transform }, arrow,
                    };
                }),
                _targetContainer = (RectTransform)markers.Transform,
                _targetMinLocation = (RectTransform)low.Transform,
                _targetMaxLocation = (RectTransform)high.Transform,
                _fadeMinLocation = (RectTransform)fadeLow.Transform,
                _fadeMaxLocation = (RectTransform)fadeHigh.Transform,
            },
            markers,
        };
    }

    private sealed class Compass(ICameraController cameras) : WaypointGuideCompassUIHandle(cameras)
    {
        /// <summary>
        /// Has to match the key under which the constructor registers Screen.
        /// </summary>
        public override string AddressableKey => "Test/Compass";
    }
}
