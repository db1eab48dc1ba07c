/*
 * Puts the race scene together and hands it out as a sequence of root objects. Build makes the
 * start with its racers first, because the feel, the cameras, the flocks and the hints all need
 * the player found there. Feel then makes the BackToChute that the flying camera and the rim hint
 * share, and Shots makes the cameras that the engine gets. Build is an iterator: its code runs
 * only as the caller goes through the sequence, and the countdown and menu shots join the start
 * after the last object is yielded, so it has to be enumerated to the end.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Content;

/// <summary>The scene of every race: the racers at the start, the pool at the end, and the cameras. World and track come with the race.</summary>
internal static class RaceScene
{
    private const int Racers = 8;

    /// <summary>How many wait before the player, where we see them; the others stand on the decks behind us.</summary>
    private const int Before = 5;

    /// <summary>
    /// Keep these above Dolly: static fields are initialised in the order in which they are
    /// written, and Dolly reads both. Below it they would still be zero when the clip is made.
    /// </summary>
    private static readonly Vector3 Poolside = new(3.4f, 9.5f, 16.5f), AtTheWater = new(.4f, 3, 8.6f);
    /// <summary>From where the player is to his face.</summary>
    private static readonly Vector3 Face = new(0, 1.8f, 0), FaceInPool = new(0, 1, 0);

    /// <summary>What is left of a rival before the player's face: who can be bumped must be seen.</summary>
    private const float Bumpable = .5f;

    /// <summary>What is left of scenery before whoever has crashed.</summary>
    private const float Ghostly = .12f;

    /// <summary>Around whoever has crashed: what stands or swims there could hide him.</summary>
    private const float Near = 40;

    /// <summary>
    /// Places count down from the first: index 0 waits at 38, the player at index 5 at 38 - 5 * 3.6
    /// = 20, the last at 12.8.
    /// </summary>
    private const float FirstPlace = 38, PlaceApart = 3.6f, Far = 1100;

    public static IEnumerable<SceneObject> Build()
    {
        var start = new SceneObject("Start") { StartParts.Build() };
        // Stays null until the loop meets the racer whose IsPlayer is true. Everything after the
        // loop relies on there being one.
        Slider player = null!;
        var rivals = new List<SceneObject>();
        for (int i = 0; i < Racers; i++)
        {
            // Index 5 gets number 0, the five before it get 1 to 5, and 6 and 7 keep their own:
            // each number from 0 to 7 is given once.
            int number = i == Before ? 0 : i < Before ? i + 1 : i;
            // Even indices wait on the negative side, odd ones on the positive side, so that
            // neighbours in the row are staggered.
            float x = (i % 2 == 0 ? -1 : 1) * (StartParts.Aside - .6f);
            var racer = RacerParts.Racer(number, StartParts.HeightAt(FirstPlace - i * PlaceApart) + new Vector3(x, 0, 0));
            start.Add(racer.Object);
            if (racer.IsPlayer) player = racer;
            else rivals.Add(racer._character.Object);
            // The player's own index is included here; the two behind him don't float.
            if (i <= Before) racer.Object.Add(new WaitsAfloat { Racer = racer, Feel = racer.Object.Require<RacerFeel>() });
        }

        // Has to come before Shots, as the flying camera is given the BackToChute made here.
        var feel = Feel(player, out var back);
        var shots = Shots(player, start, back);
        // One collider in two roles: it lies in the pool as a child of Landing, and the engine
        // holds it as its end collider. It starts disabled.
        var landing = new BoxCollider { IsTrigger = true, Size = new(14, 0, 7), Enabled = false };
        yield return new SceneObject("Engine")
        {
            new SplashChuteEngine
            {
                _worlds = Worlds.All(), _endCollider = landing, _startAreaContent = start.Transform, _waterFogColor = 0x62DDF0,
                _countdownCamera = shots.Countdown, _slidingCamera = shots.Sliding, _flyingCamera = shots.Flying, _finalJumpCamera = shots.FinalJump,
                _failCamera = shots.Fail,
            },
            start,
        };
        yield return new SceneObject("Pool") { new SceneObject("Landing", position: new(0, 0, -4)) { landing }, PoolParts.Build() };
        yield return Ambience.Of(SoundBook.Meadow);
        yield return feel;
        yield return new SceneObject("Wingmates")
        {
            new Wingmates { Racer = player, Eye = shots.Flying.Object.Require<GlidingCamera>() },
        };
        yield return new SceneObject("View")
        {
            new ClearView
            {
                // There is no hero while the player waits or flies, only while he slides or
                // finishes.
                Hero = () => player.IsSliding || player.IsFinishing ? FaceOf(player) : null,
                Things = () => rivals, Pale = Bumpable,
            },
        };
        yield return Flock.Build(player);
        yield return DuckFamily.Build(player);
        yield return StreamDucks.Build(player);
        yield return ArrowHint.Build(player);
        yield return BoostHint.Build(player);
        yield return StreamHint.Build(player);
        yield return BumpHint.Build(player);
        yield return PoolHint.Build(player);
        yield return RimHint.Build(player, back);

        var output = new OutputCamera { FarClip = Far };
        var brain = new CameraBrain { Output = output, BlendSeconds = .8f };
        yield return new SceneObject("Eyes")
        {
            output, brain, new CameraEngine { _virtualCameraBrain = brain },
        };
        yield return new SceneObject("Shots") { shots.Sliding.Object, shots.Flying.Object, shots.FinalJump.Object, shots.Fail.Object };
        // These two hang on the start and not under Shots, so they belong to the start area whose
        // transform the engine was given above.
        start.Add(shots.Countdown.Object);
        start.Add(shots.Menu.Object);
        shots.Menu.Priority = 1;        // the first picture is its
    }

    /// <summary>
    /// Finishing lowers the point from 1.8 to 1 above the player's position.
    /// </summary>
    public static Vector3 FaceOf(Slider player) => player.CharacterWorldPosition + (player.IsFinishing ? FaceInPool : Face);

    /// <summary>
    /// Builds a chain: the landing mark is read by the BackToChute, and that by the pointer.
    /// PlayerFeel and Shortcut share one sound source.
    /// </summary>
    private static SceneObject Feel(Slider player, out BackToChute back)
    {
        var voice = new SoundSource();
        var jolt = new ImpulseSource { Strength = new(.05f, -.2f, 0), Seconds = .3f };
        var mark = new SceneObject("Mark") { WaterPark.LandingRing.Airy() };
        var landing = new LandingMark { Racer = player, Mark = mark.Transform };
        back = new BackToChute { Racer = player, Landing = landing };
        return new("Feel")
        {
            voice, jolt, new PlayerFeel { Racer = player, Voice = voice, Jolt = jolt }, new SpeedLines { Racer = player },
            landing, mark, back, new SceneObject("Pointer") { new AirPointer { Racer = player, Back = back } },
            new Shortcut { Racer = player, Voice = voice },
        };
    }

    /// <summary>
    /// All six have the same type, so the compiler won't notice two that are swapped: the order
    /// here and in the call at the end of Shots must match.
    /// </summary>
    private sealed record Cameras(VirtualCamera Menu, VirtualCamera Countdown, VirtualCamera Sliding, VirtualCamera Flying, VirtualCamera FinalJump,
        VirtualCamera Fail);

    /// <summary>
    /// The scene objects made here are dropped into _ because each is reached again through its
    /// camera's Object; that is how Build puts them into the scene.
    /// </summary>
    private static Cameras Shots(Slider player, SceneObject start, BackToChute back)
    {
        VirtualCamera sliding = new() { FarClip = Far, BlendSeconds = .45f }, flying = new() { FarClip = Far, BlendSeconds = .55f };
        _ = new SceneObject("Sliding") { sliding, new SplineFollowerCamera { Racer = player, Shot = sliding } };
        _ = new SceneObject("Flying") { flying, new GlidingCamera { Racer = player, Shot = flying, Back = back } };
        var fail = new VirtualCamera { FarClip = Far, FieldOfView = 48, BlendSeconds = 0 };
        _ = new SceneObject("Fail")
        {
            fail, new CrashCamera { Racer = player },
            new ClearView
            {
                Hero = () => player.HasCrashed ? FaceOf(player) : null, Things = () => SceneryNear(player), Pale = Ghostly,
            },
        };
        var jump = new VirtualCamera { FarClip = Far, FieldOfView = 60, BlendSeconds = 0 };
        // Clip and PoolCamera share the object without getting in each other's way: the clip moves
        // it, while the PoolCamera sets only rotation and lens.
        _ = new SceneObject("Final Jump", Poolside) { jump, new ClipPlayer(Dolly), new PoolCamera { Racer = player, Shot = jump } };
        return new(Still("Menu", new(.55f, 5.3f, 8.3f), new(12, 0, 0), 51), Still("Countdown", new(.55f, 5.6f, 8), new(10.5f, 0, 0), 51), sliding,
            flying, jump, fail);
    }

    /// <summary>
    /// Looks up the track anew at each call, since it comes with the race; one must be there by
    /// then. Only its direct children with one of the three names count, at less than 40 units from
    /// the player.
    /// </summary>
    private static IEnumerable<SceneObject> SceneryNear(Slider player) => Scenes.Find<SlideTrack>()!.Object.Children
        .Where(thing => thing.Name is Surroundings.Tree or Surroundings.Guest or Surroundings.Toy
            && Vector3.Distance(thing.Transform.Position, player.CharacterWorldPosition) < Near);

    /// <summary>Looks up the chute as long as he comes and leaps, and comes down to the pool with him.</summary>
    private static readonly Clip Dolly = new Clip("Dolly", 2.4f).Move("", [(0, Poolside), (.45f, Poolside), (1, AtTheWater)], Ease.InOutSine);

    private static VirtualCamera Still(string name, Vector3 place, Vector3 angles, float fieldOfView)
    {
        var shot = new VirtualCamera { FieldOfView = fieldOfView, FarClip = Far };
        _ = new SceneObject(name, place, angles: angles) { shot };
        return shot;
    }
}
