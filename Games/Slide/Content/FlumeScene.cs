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

    private const int StartPriority = 20, CountPriority = 15, EndPriority = 30;
    /// <summary>
    /// Where the rivals jump in, in units down the flume. Some have climbed less far up: he who flies comes down among them, and has somebody
    /// before him all the way. Most of those take it easy, so that he also passes them where he slides.
    /// </summary>
    private static readonly (float Place, float LeastSpeed)[] Waiting =
        [(2.4f, 14), (4.7f, 14), (7, 14), (9.3f, 14), (82, 11), (138, 11), (200, 14), (256, 11)];

    private const float PerchAside = 2.8f, PerchAbove = 1.75f, JumpsApart = .1f, Far = 700;

    /// <summary>So long the rivals let him sit there by himself: whoever leaps past him hides him. The last one still comes down in time.</summary>
    public const float PlayerFirst = .8f;

    public static IEnumerable<SceneObject> Build()
    {
        var top = Flume.Way.At(0).Place;
        yield return OlderPurse.Build();
        yield return new SceneObject("Look", Vector3.Zero) { new BorrowedLook() };
        var air = Morning();
        yield return new SceneObject("Air") { air, new ValleyMist { Air = air } };

        var waiting = new SceneObject("Waiting", top + SpringPond.Seats[0]);
        var shot = new VirtualCamera
        {
            OffsetSpace = FollowSpace.Heading, FollowOffset = RiderFeel.Behind, LookAtOffset = RiderFeel.Aim, FieldOfView = Lens,
            FarClip = Far, Damping = .3f, BlendSeconds = .3f,
        };
        var way = Riders.Player(waiting.Transform, shot, out var player);
        shot.Follow = shot.LookAt = way.Transform;
        VirtualCamera first = new() { Priority = StartPriority, FieldOfView = CountdownShot.Lens, FarClip = Far },
            counted = new() { Priority = CountPriority, FarClip = Far, BlendSeconds = .6f },
            last = new() { Priority = EndPriority, FieldOfView = 42, FarClip = Far, BlendSeconds = 0 };
        yield return SceneCamera.Build(
            new SceneObject("Riding", top + new Vector3(0, 4, -7)) { shot },
            Looking("Start Shot", top + CountdownShot.From, top + CountdownShot.At, first),
            new SceneObject("Countdown Shot") { counted, new CountdownShot { Shot = counted } },
            new SceneObject("End Shot") { last, new DiveShot { Diver = player.Transform } });

        SceneObject pool = Pool("Rivals' Pool", new(-.5f, 0, 6), new(11, 1, 9)), own = Pool("Own Pool", new(1.2f, 0, 13), new(1.5f, 1, 1));
        var countdown = FlumeScreens.Countdown(out var numbers);
        GameManager? race = null;
        var start = FlumeScreens.Start(() => race!.StartButton());
        race = new GameManager
        {
            startSceen = start, startCamera = first, endCamera = last, splashEffect = LeafParts.Splash, splashChuteSpline = Flume.Way.Way,
            countDownAnimation = numbers, endCollider = pool.Require<BoxCollider>(), playerEndCollider = own.Require<BoxCollider>(),
            waterFogColor = 0x2E86B8, jumpDelay = PlayerFirst,
        };
        yield return new SceneObject("Race") { race };
        foreach (var thing in (SceneObject[])[waiting, way, pool, own, countdown, start]) yield return thing;
        for (int i = 0; i < Waiting.Length; i++)
        {
            int side = i % 2 == 0 ? 1 : -1;
            var seat = Flume.Way.At(Waiting[i].Place);
            var place = seat.Place + seat.Right * (side * PerchAside) + new Vector3(0, PerchAbove, 0);
            float heading = MathF.Atan2(seat.Forward.X, seat.Forward.Z) * 180 / MathF.PI;
            if (i + 1 < SpringPond.Seats.Length)
            {
                var stand = top + SpringPond.Seats[i + 1];
                foreach (var part in Riders.Rival(i, place, stand, isAfloat: true, 0, Waiting[i].LeastSpeed)) yield return part;
                continue;
            }

            yield return new SceneObject("Perch", place, new(0, heading, 0))
            {
                FlumeMeshes.Perch.Drawn(), new Sinking { After = PlayerFirst + .4f + Waiting.Length * JumpsApart }
            };
            foreach (var part in Riders.Rival(i, place, place, isAfloat: false, heading - side * 38, Waiting[i].LeastSpeed)) yield return part;
        }

        yield return new SceneObject("Goal", new Vector3(0, 8.2f, 11))
        {
            new EndCollider(), new BoxCollider { IsTrigger = true, Size = new(56, 16, 45) }
        };
        yield return new SceneObject("Playmates") { Playmates(player) };
        yield return new SceneObject("Friends") { new FlyingFriends { Rider = player } };
        yield return FlumeScreens.Race(player, out var over, out var text);
        SoundSource source = new();
        yield return new SceneObject("End") { source, new RaceEnd { Player = player, Screen = over, Text = text, Source = source } };
        foreach (var part in Chute()) yield return part;
        foreach (var thing in RedWood.Build()) yield return thing;
        foreach (var thing in RedWood.Horizon()) yield return thing;
        yield return Ambience.Of(SoundBook.Sea);
    }

    private static Playmates Playmates(SlidePlayerController player)
    {
        SlideNPC[]? rivals = null;
        var feel = player.Object.Require<RiderFeel>();
        return new()
        {
            Chute = static () => Flume.Way, Seat = static number => Riders.Leaf(number + 3),
            Player = () => player.active && !player.flying
                ? ((float)player.follower.Percent * Flume.Way.Length, feel.IsInFlume ? player.Transform.LocalPosition.X : 0)
                : null,
            Racers = places =>
            {
                foreach (var rival in rivals ??= [.. Scenes.FindAll<SlideNPC>()])
                    if (rival.follower.IsFollowing) places.Add((float)rival.follower.Percent * Flume.Way.Length);
            },
        };
    }

    private static IEnumerable<SceneObject> Chute()
    {
        foreach (var shell in FlumeMeshes.Shells) yield return new SceneObject("Flume") { shell.Drawn() };
        foreach (var stream in FlumeMeshes.Streams) yield return new SceneObject("Stream") { stream.Airy() };
        yield return Rapids.Marks();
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
