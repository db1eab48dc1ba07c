/*
 * Builds the objects for the opening flight and for the way to the map and back. Build puts two
 * virtual cameras under one rig, and the clips move them by object name, in the space of that rig.
 * At set moments the clips also call TransitionEngine, which is given the same player, cameras,
 * rig and veil. All three clips start or end in the pose of Home and HomeAngles.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The flights of the camera: over the trees to the player, up to the map of games, and back.</summary>
internal static class HomeFlights
{
    /// <summary>
    /// The clips find their cameras by these names, so the objects in the rig must carry the same
    /// ones.
    /// </summary>
    private const string Down = "Flight Camera", Map = "Map Camera";
    private const float MapHeight = 46;

    /// <summary>What is too small to be seen from up there.</summary>
    private static readonly int FineThings = Layers.Mask(Layers.IgnorePicks);

    /// <summary>
    /// Starts at the point LookAbove over the origin and goes back by Distance against the
    /// direction of view. Tilt 36, heading 15 and distance 18 give about (-3.8, 12.7, -14.1).
    /// </summary>
    private static readonly Vector3 Home =
        new Vector3(0, HomeScene.LookAbove, 0) - Vector3.Transform(Vector3.UnitZ,
            Angles3.ToRotation(HomeScene.Tilt, HomeScene.Heading, 0)) * HomeScene.Distance;
    private static readonly Vector3 HomeAngles = new(HomeScene.Tilt, HomeScene.Heading, 0);

    /// <summary>From here the whole home is in the picture, and the player can be told from his dog already.</summary>
    private static readonly Vector3 Arrival = Home + new Vector3(-3, 6.5f, -8), ArrivalAngles = new(HomeScene.Tilt + 3, HomeScene.Heading + 4, 0);

    /// <summary>
    /// Key times are fractions of a clip's length: the intro arrives after .92 * 2.5 = 2.3 seconds
    /// and then holds still. MAP_EXIT starts in the pose where MAP_OPEN ends, written out in both,
    /// so change them together.
    /// </summary>
    private static readonly Clip[] Clips =
    [
        new Clip(TransitionEngine.INTRO, 2.5f)
            .Move(Down, [(0, Arrival), (.92f, Home)], Ease.InOutCubic)
            .Turn(Down, [(0, ArrivalAngles), (.92f, HomeAngles)], Ease.InOutCubic)
            .Call<TransitionEngine>(0, static flight => flight.TweenTransitionCameraToPlayer())
            .Call<TransitionEngine>(0, static flight => flight.AnimEventShowWorldVisuals()),
        new Clip(TransitionEngine.MAP_OPEN, 1)
            .Move(Map, [(0, Home), (1, new(-8, MapHeight, -22))], Ease.InOutQuad).Turn(Map, [(0, HomeAngles), (1, new(60, 28, 0))], Ease.InOutQuad)
            .Call<TransitionEngine>(0, static flight => flight.TweenTransitionCameraToPlayer())
            .Call<TransitionEngine>(0, static flight => flight.AnimEventActivateFresnellOffset()),
        new Clip(TransitionEngine.MAP_EXIT, 1.2f)
            .Move(Map, [(0, new(-8, MapHeight, -22)), (1, Home)], Ease.InOutQuad).Turn(Map, [(0, new(60, 28, 0)), (1, HomeAngles)], Ease.InOutQuad)
            .Call<TransitionEngine>(.3f, static flight => flight.AnimEventShowWorldVisuals())
            .Call<TransitionEngine>(.3f, static flight => flight.AnimEventDisableFresnellOffset()),
    ];

    /// <param name="eye">The camera that shows the picture.</param>
    /// <param name="follower">Keeps the bend of the world with the player.</param>
    public static SceneObject Build(Transform eye, MatchPosition follower)
    {
        VirtualCamera intro = Shot(), map = Shot();
        // The engine gets this rig as the parent of its cameras: moving it shifts the flights as a
        // whole, while the clips go on in local coordinates.
        var rig = new SceneObject("Rig")
        {
            new SceneObject(Down, Arrival, ArrivalAngles) { intro }, new SceneObject(Map, Home, HomeAngles) { map },
        };
        var veil = new Fresnel { _camera = eye, _offset = 12 };
        var player = new ClipPlayer(Clips);
        return new SceneObject("Flights")
        {
            new TransitionEngine
            {
                _animation = player, _transitionCamera = intro, _transitionCameraGameSelect = map,
                _transitionCameraParent = rig.Transform, _fresnel = veil,
                _disableMask = FineThings, _matchPosition = follower,
            },
            player, rig, new SceneObject("Veil") { veil, Clouds() },
        };

        // Each call makes a camera of its own. Without blend time a switch is a cut, hidden only
        // where both views share pose and lens.
        VirtualCamera Shot() => new() { FieldOfView = HomeScene.FieldOfView, BlendSeconds = 0 };
    }

    /// <summary>High above everything but the flights.</summary>
    private static IEnumerable<SceneObject> Clouds()
    {
        foreach (var (x, y, z, size) in ((float, float, float, float)[])[(-9, 38, -8, 2.2f), (6, 42, -2, 2.6f),
            (-2, 36, 12, 1.9f), (13, 38, 10, 2.2f),
            (-15, 43, 8, 2.8f), (1, 45, -16, 2)])
        {
            // The object and its ThinCloud must hold the same look, hence the local. Turning by x
            // * 20 degrees keeps copies of one mesh from looking alike.
            var look = SectionParts.Airy(Nature.Cloud);
            yield return new SceneObject("Cloud", new Vector3(x, y, z), new(0, x * 20, 0), size) { look, new ThinCloud { Look = look } };
        }
    }
}
