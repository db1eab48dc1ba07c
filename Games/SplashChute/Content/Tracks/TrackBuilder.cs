namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Turns a plan into a track to race on.</summary>
internal static class TrackBuilder
{
    /// <summary>Nothing lies in the first and the last part of a chute.</summary>
    private const float FirstRow = 85, LastRow = 60, RowsApart = 32, PadRoom = 24;
    private const int MatsInTurn = 3;

    private const float Approach = 24, HoopsApart = 94, HoopStep = 6, Straight = .97f, PoolRoom = 24, Deep = 4, Far = 3000;
    private const int HoopRoom = 6;
    private const float FansApart = 18, FanHigh = .62f, FanOut = .35f, FanSize = 1.7f;
    private const float PostsApart = 34, PostRoom = 8, PostRadius = .45f;

    private static readonly MeshRecipe[] Watching = [BathToys.Duck, BathToys.Frog, BathToys.Octopus, BathToys.Whale];

    public static Template<SlideTrack> Of(int world, int track) => new(() => Build(world, track));

    private static SceneObject Build(int world, int track)
    {
        var plan = Tracks.All[world][track];
        var chute = plan.Chute;
        var things = new SceneObject("Things");
        var slide = new SlideTrack { SlideSpline = chute.Way, SlideObjects = things.Transform };
        var root = new SceneObject(plan.Name) { slide, things, Hoops(chute, plan.Paint), Finish(chute), Surroundings.Build(chute, world, track + 3) };
        foreach (var row in Rows(plan))
        {
            row.Require<SlideObject>().MyTrack = slide;
            things.Add(row);
        }

        foreach (var meshes in (ReadOnlySpan<ChuteMeshes>)[plan.Meshes, plan.LastDrop])
        {
            foreach (var shell in meshes.Shells) root.Add(new SceneObject("Shell") { shell.Drawn() });
            foreach (var stream in meshes.Streams) root.Add(new SceneObject("Stream") { stream.Airy() });
        }

        foreach (var post in Posts(chute, plan.Paint)) root.Add(post);
        root.Add(new SceneObject("Fans") { Fans(chute) });
        foreach (var area in Areas(chute)) root.Add(area);
        if (plan.Hour is { } hour) root.Add(new DayLight { Hour = hour });
        if (plan.Hour == DayLight.Night) root.Add(NorthernLights.Build());
        return root;
    }

    /// <summary>
    /// One rushes through below them. They stand where the chute runs straight on: the eye follows a racer across the inside of a bend, and
    /// would see nothing but the foot of a hoop there.
    /// </summary>
    private static IEnumerable<SceneObject> Hoops(Chute chute, ChutePaint paint)
    {
        for (float s = HoopsApart * .8f; s < chute.Length; s += HoopsApart)
        {
            float place = Enumerable.Range(-HoopRoom, 2 * HoopRoom + 1).Select(step => s + step * HoopStep)
                .MaxBy(place => Straightness(chute, place));
            if (Straightness(chute, place) < Straight) continue;
            var hoop = new SceneObject("Hoop") { WaterPark.Hoop.Drawn(paint.Below) };
            var at = chute.Way.At(place / chute.Length);
            (hoop.Transform.LocalPosition, hoop.Transform.LocalRotation) = (at.Position, at.Rotation);
            yield return hoop;
        }
    }

    /// <summary>Where it stands, the picture changes to the pool.</summary>
    private static SceneObject Finish(Chute chute)
    {
        var gate = new SceneObject("Finish", chute.At(chute.Length - Approach).Place) { FinishGate.Mesh.Drawn(), new FinishBanner() };
        gate.Transform.LocalRotation = Angles3.Look(chute.At(chute.Length - Approach).Forward with { Y = 0 });
        return gate;
    }

    /// <summary>1 where a racer on whom the eye rests through a hoop is still heading as the hoop does.</summary>
    private static float Straightness(Chute chute, float s) =>
        s + SplineFollowerCamera.Behind > chute.Length ? 0 : Vector3.Dot(chute.At(s).Forward, chute.At(s + SplineFollowerCamera.Behind).Forward);

    /// <summary>
    /// Some mats lie one after the other on one side, beginning across the stream from where the player does, and then as many on the other: there is
    /// time to steer for all, and whoever stays where he is meets half of them at most. They lie so close that the others, who wander to and fro, are
    /// faster than somebody who only drifts down the middle. Between urchins the gap is where the mats are. The last row is a boost. The dice say
    /// whether the first turn is one row shorter, which shifts all others: so races down a track differ a little.
    /// </summary>
    private static IEnumerable<SceneObject> Rows(TrackPlan plan)
    {
        var chute = plan.Chute;
        for (int i = 0; i < plan.Pads.Count; i++) yield return TrackThings.PadRow(chute, plan.Pads[i], isRight: i % 2 > 0);
        float distance = FirstRow;
        int skipped = Dice.Next(2);
        for (int i = 0; distance < chute.Length - LastRow; i++, distance += RowsApart)
        {
            bool isRight = (i + skipped) / MatsInTurn % 2 > 0, isLast = distance + RowsApart >= chute.Length - LastRow;
            char kind = isLast ? 'b' : plan.Rows[i % plan.Rows.Length];
            if (plan.Pads.Any(pad => MathF.Abs(pad - distance) < PadRoom)) continue;
            yield return kind == 'b' ? TrackThings.BoostRow(chute, distance, isRight) : TrackThings.UrchinRow(chute, distance, isRight);
        }
    }

    /// <summary>On the rims sit those who watch: they look up the chute, at whoever comes down.</summary>
    private static IEnumerable<SceneObject> Fans(Chute chute)
    {
        int number = 0;
        for (float s = FansApart; s < chute.Length - FansApart; s += FansApart, number++)
        {
            int side = number * 2 % 3 == 0 ? -1 : 1;
            var fan = new SceneObject("Fan", chute.Point(s, side * Chute.HalfWidth) + chute.At(s).Right * side * FanOut + new Vector3(0, FanHigh, 0))
            {
                new FromAfar { Gone = 17, Whole = 24 },
                new SceneObject("Seat", Vector3.Zero, new(0, side * 24, 0), FanSize)
                {
                    new SceneObject("Look") { Watching[number % Watching.Length].Airy(), new Hopping { Phase = number * .7f } },
                },
            };
            fan.Transform.LocalRotation = Angles3.Look(chute.At(s).Forward with { Y = 0 });
            yield return fan;
        }
    }

    /// <summary>Where one arrives, from where on the pool is seen, and where nobody comes back from.</summary>
    private static IEnumerable<SceneObject> Areas(Chute chute)
    {
        var end = chute.At(chute.Length);
        yield return Area("Goal", end.Place + new Vector3(0, 2, 5), new(14, 12, 10), new() { _goalArea = true });
        var before = chute.Way.At(1 - Approach / chute.Length);
        var approach = Area("Approach", before.Position, new(12, 12, 5), new() { _finalJumpAproach = true });
        approach.Transform.LocalRotation = before.Rotation;
        yield return approach;
        yield return Area("Deep", new(0, -Deep / 2 + .5f, 0), new(Far, Deep, Far), new() { _failArea = true });
    }

    private static SceneObject Area(string name, Vector3 place, Vector3 size, ColliderEvents events) =>
        new(name, place) { events, new BoxCollider { IsTrigger = true, Size = size } };

    /// <summary>Carry the chute wherever no other bend is in their way. To fly into one ends the race.</summary>
    private static IEnumerable<SceneObject> Posts(Chute chute, ChutePaint paint)
    {
        for (float s = PostsApart; s < chute.Length - 10; s += PostsApart)
        {
            var top = chute.At(s).Place;
            if (!IsFree(chute, s, top)) continue;
            float high = top.Y + 1;
            yield return new SceneObject("Post", new Vector3(top.X, -1, top.Z), layer: Layers.Walls)
            {
                new ColliderEvents { _failArea = true },
                new CapsuleCollider { Radius = PostRadius, Height = high - 1, Centre = new(0, high / 2, 0) },
                Post(high, paint),
            };
        }
    }

    private static IEnumerable<SceneObject> Post(float high, ChutePaint paint)
    {
        const float band = 9;
        int bands = Math.Max(1, (int)MathF.Round(high / band));
        for (int i = 0; i < bands; i++)
        {
            var piece = new SceneObject("Piece", new Vector3(0, i * high / bands, 0))
            {
                WaterPark.PostPiece.Drawn(i % 2 == 0 ? paint.Rim : paint.Base),
            };
            piece.Transform.LocalScale = new(1, high / bands, 1);
            yield return piece;
        }
    }

    private static bool IsFree(Chute chute, float from, Vector3 top)
    {
        for (float s = from + PoolRoom; s < chute.Length; s += 3)
        {
            var below = chute.At(s).Place;
            if (Vector2.Distance(new(below.X, below.Z), new(top.X, top.Z)) < PostRoom) return false;
        }

        return Vector2.Distance(new(top.X, top.Z), default) > PoolRoom;
    }
}
