namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;

/// <summary>The scene of every race: the racers at the start, the pool at the end, and the cameras. World and track come with the race.</summary>
internal static class RaceScene
{
    private const int Racers = 8;

    /// <summary>How many stand before the player.</summary>
    private const int Before = 5;

    private static readonly Vector3 Poolside = new(5, 5, 21);
    private const float FirstPlace = 38, PlaceApart = 3.6f, Far = 1100;

    public static IEnumerable<SceneObject> Build()
    {
        var start = new SceneObject("Start") { StartParts.Build() };
        Slider player = null!;
        for (int i = 0; i < Racers; i++)
        {
            int number = i == Before ? 0 : i < Before ? i + 1 : i;
            float x = (i % 2 == 0 ? -1 : 1) * (StartParts.Aside - .6f);
            var racer = RacerParts.Racer(number, StartParts.HeightAt(FirstPlace - i * PlaceApart) + new Vector3(x, 0, 0));
            start.Add(racer.Object);
            if (racer.IsPlayer) player = racer;
        }

        var shots = Shots(player, start);
        var landing = new BoxCollider { IsTrigger = true, Size = new(14, 0, 11), Enabled = false };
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
        yield return new SceneObject("Pool") { new SceneObject("Landing", position: new(0, 0, 3)) { landing }, PoolParts.Build() };
        yield return Feel(player);
        yield return StreamHint.Build(player);

        var output = new OutputCamera { FarClip = Far };
        var brain = new CameraBrain { Output = output, BlendSeconds = .8f };
        yield return new SceneObject("Eyes")
        {
            output, brain, new CameraEngine { _virtualCameraBrain = brain },
        };
        yield return new SceneObject("Shots") { shots.Sliding.Object, shots.Flying.Object, shots.FinalJump.Object, shots.Fail.Object };
        start.Add(shots.Countdown.Object);
        start.Add(shots.Menu.Object);
        shots.Menu.Priority = 1;        // the first picture is its
    }

    private static SceneObject Feel(Slider player)
    {
        var voice = new SoundSource();
        var jolt = new ImpulseSource { Strength = new(.05f, -.2f, 0), Seconds = .3f };
        var mark = new SceneObject("Mark") { WaterPark.LandingRing.Airy() };
        return new("Feel")
        {
            voice, jolt, new PlayerFeel { Racer = player, Voice = voice, Jolt = jolt }, new SpeedLines { Racer = player },
            new LandingMark { Racer = player, Mark = mark.Transform }, mark,
        };
    }

    private sealed record Cameras(VirtualCamera Menu, VirtualCamera Countdown, VirtualCamera Sliding, VirtualCamera Flying, VirtualCamera FinalJump,
        VirtualCamera Fail);

    private static Cameras Shots(Slider player, SceneObject start)
    {
        VirtualCamera sliding = new() { FarClip = Far, BlendSeconds = 1 }, flying = new() { FarClip = Far, BlendSeconds = .55f };
        _ = new SceneObject("Sliding") { sliding, new SplineFollowerCamera { Racer = player, Shot = sliding } };
        _ = new SceneObject("Flying") { flying, new GlidingCamera { Racer = player, Shot = flying } };
        var fail = new VirtualCamera { FarClip = Far, FieldOfView = 48, BlendSeconds = 0 };
        _ = new SceneObject("Fail") { fail, new CrashCamera { Racer = player } };
        var jump = new VirtualCamera { FarClip = Far, FieldOfView = 60, BlendSeconds = 0 };
        _ = new SceneObject("Final Jump", Poolside) { jump, new ClipPlayer(Dolly), new PoolCamera { Racer = player } };
        return new(Still("Menu", new(-5.5f, 9.5f, 3), new(17, 36, 0), 46), Still("Countdown", new(0, 12.2f, 3.5f), new(24, 0, 0), 52), sliding,
            flying, jump, fail);
    }

    private static readonly Clip Dolly = new Clip("Dolly", 5).Move("", [(0, Poolside), (1, new(1, 8, 19))], Ease.InOutSine);

    private static VirtualCamera Still(string name, Vector3 place, Vector3 angles, float fieldOfView)
    {
        var shot = new VirtualCamera { FieldOfView = fieldOfView, FarClip = Far };
        _ = new SceneObject(name, place, angles: angles) { shot };
        return shot;
    }
}
