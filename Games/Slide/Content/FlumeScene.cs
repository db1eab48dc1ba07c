namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Slide;

/// <summary>The flume from its start in the mist down to the lake, and everybody who wants to slide.</summary>
public static class FlumeScene
{
    public const float Lens = 51;

    private const int StartPriority = 20, EndPriority = 30;

    /// <summary>From the beginning of the flume: where the start is seen from, and what stands in the middle of the picture.</summary>
    private static readonly Vector3 StartFrom = new(0, 7.6f, -10.7f), StartAt = new(0, 2, 0);

    /// <summary>The picture comes over into the seat behind him while they count.</summary>
    private const float StartLens = 48, WhileTheyCount = 1.3f;

    /// <summary>
    /// Where the rivals jump in, in units down the flume. Some have climbed less far up: he who flies comes down among them, and has somebody
    /// before him all the way. Most of those take it easy, so that he also passes them where he slides.
    /// </summary>
    private static readonly (float Place, float LeastSpeed)[] Waiting =
        [(2.4f, 14), (4.7f, 14), (7, 14), (9.3f, 14), (90, 11), (130, 11), (200, 14), (264, 11)];

    /// <summary>So many of them are held in the current before him, where one sees whom he is up against.</summary>
    private const int AtTheStart = 4;

    private const float PerchAside = 2.8f, PerchAbove = 1.75f, JumpsApart = .1f, Far = 700;

    /// <summary>So long all wait for the first leap, and the last one still comes down in time.</summary>
    private const float FirstLeap = .4f;

    /// <summary>Whoever waits in the flume does so a leap before the place from which he races.</summary>
    private const float Leap = 1;

    public static IEnumerable<SceneObject> Build()
    {
        var top = Flume.Way.At(0).Place;
        yield return OlderPurse.Build();
        yield return new SceneObject("Look", Vector3.Zero) { new BorrowedLook() };
        var air = Morning();
        yield return new SceneObject("Air") { air, new ValleyMist { Air = air } };

        var waiting = new SceneObject("Waiting", top + SpringPond.Seat);
        var shot = new VirtualCamera
        {
            OffsetSpace = FollowSpace.Heading, FollowOffset = RiderFeel.Behind, LookAtOffset = RiderFeel.Aim, FieldOfView = Lens,
            FarClip = Far, Damping = .3f, BlendSeconds = WhileTheyCount,
        };
        var way = Riders.Player(waiting.Transform, shot, out var player);
        shot.Follow = shot.LookAt = way.Transform;
        VirtualCamera first = new() { Priority = StartPriority, FieldOfView = StartLens, FarClip = Far },
            last = new() { Priority = EndPriority, FieldOfView = 42, FarClip = Far, BlendSeconds = 0 };
        yield return SceneCamera.Build(
            new SceneObject("Riding", top + new Vector3(0, 4, -7)) { shot },
            Looking("Start Shot", top + StartFrom, top + StartAt, first),
            new SceneObject("End Shot") { last, new DiveShot { Diver = player.Transform } });

        SceneObject pool = Pool("Rivals' Pool", new(-.5f, 0, 6), new(11, 1, 9)), own = Pool("Own Pool", new(1.2f, 0, 13), new(1.5f, 1, 1));
        var countdown = FlumeScreens.Countdown(out var numbers);
        GameManager? race = null;
        var start = FlumeScreens.Start(() => race!.StartButton());
        race = new GameManager
        {
            startSceen = start, startCamera = first, endCamera = last, splashEffect = LeafParts.Splash, splashChuteSpline = Flume.Way.Way,
            countDownAnimation = numbers, endCollider = pool.Require<BoxCollider>(), playerEndCollider = own.Require<BoxCollider>(),
            waterFogColor = 0x2E86B8, jumpDelay = FirstLeap,
        };
        yield return new SceneObject("Race") { race };
        foreach (var thing in (SceneObject[])[waiting, way, pool, own, countdown, start]) yield return thing;
        for (int i = 0; i < Waiting.Length; i++)
        {
            int side = i % 2 == 0 ? 1 : -1;
            var seat = Flume.Way.At(Waiting[i].Place);
            var place = seat.Place + seat.Right * (side * PerchAside) + new Vector3(0, PerchAbove, 0);
            if (i < AtTheStart)
            {
                var held = Flume.Way.At(Waiting[i].Place - Leap, OwnLane.SideOf(i) * OwnLane.Lane);
                var afloat = new Transform
                {
                    LocalPosition = held.Place + held.Up * OwnLane.OnWater, LocalRotation = Angles3.Look(held.Forward, held.Up),
                };
                foreach (var part in Riders.Rival(i, place, afloat, isAfloat: true, Waiting[i].LeastSpeed)) yield return part;
                continue;
            }

            float heading = MathF.Atan2(seat.Forward.X, seat.Forward.Z) * 180 / MathF.PI;

            yield return new SceneObject("Perch", place, new(0, heading, 0))
            {
                FlumeMeshes.Perch.Drawn(), new Sinking { After = FirstLeap + .4f + Waiting.Length * JumpsApart }
            };
            var stand = new Transform { LocalPosition = place, LocalAngles = new(0, heading - side * 38, 0) };
            foreach (var part in Riders.Rival(i, place, stand, isAfloat: false, Waiting[i].LeastSpeed)) yield return part;
        }

        yield return new SceneObject("Goal", new Vector3(0, 8.2f, 11))
        {
            new EndCollider(), new BoxCollider { IsTrigger = true, Size = new(56, 16, 45) }
        };
        yield return FlumeScreens.Race(player, out var over, out var text);
        SoundSource source = new();
        yield return new SceneObject("End") { source, new RaceEnd { Player = player, Screen = over, Text = text, Source = source } };
        foreach (var part in Chute()) yield return part;
        foreach (var thing in RedWood.Build()) yield return thing;
        foreach (var thing in RedWood.Horizon()) yield return thing;
        yield return Ambience.Of(SoundBook.Sea);
    }

    private static IEnumerable<SceneObject> Chute()
    {
        foreach (var shell in FlumeMeshes.Shells) yield return new SceneObject("Flume") { shell.Drawn() };
        foreach (var stream in FlumeMeshes.Streams) yield return new SceneObject("Stream") { stream.Airy() };
        foreach (var leaves in FlumeMeshes.Fallen) yield return new SceneObject("Fallen Leaves") { leaves.Airy() };
        foreach (var cascade in Cascades.Build()) yield return cascade;
        foreach (var part in SpringPond.Build()) yield return part;
        foreach (var trestles in FlumeMeshes.Trestles) yield return new SceneObject("Trestles") { trestles.Drawn() };
        foreach (var floor in FlumeMeshes.Floors)
            yield return new SceneObject("Floor", layer: Layers.Ground) { new MeshCollider { Mesh = floor, Convex = false } };
    }

    private static SceneObject Looking(string name, Vector3 from, Vector3 at, VirtualCamera shot)
    {
        var camera = new SceneObject(name, from) { shot };
        camera.Transform.LookAt(at);
        return camera;
    }

    private static SceneObject Pool(string name, Vector3 place, Vector3 size) => new(name, place, layer: Layers.IgnorePicks)
    {
        new BoxCollider { IsTrigger = true, Size = size, Meets = 0 },
    };

    private static Mood Morning() => new()
    {
        Sun = new Vector3(1.05f, .90f, .70f) * .74f, SkyLight = new Vector3(.99f, .94f, 1.08f) * .60f,
        GroundLight = new Vector3(1.16f, .92f, .90f) * .60f,
        SunAside = -46, SunHeight = 46, SkyTop = 0x8ED0E0, SkyHorizon = 0xFFEBDD, SkyBottom = 0xB9D3E6, Horizon = .8f, FogMost = .17f, Clouding = 0,
        ShadowReach = 16,
    };
}
