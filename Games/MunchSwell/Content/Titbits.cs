namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>
/// Sweets lie about wherever the eater goes, and fly into his mouth as he comes by. They feed nobody: it is the real food that counts. There are
/// always as many of them in the picture: what he leaves behind turns up again ahead of him, what he swallows rains down elsewhere, and all grow
/// with him.
/// </summary>
internal sealed class Titbits : Component
{
    private const int Many = 420;
    private const float Large = .28f, LargeSpread = .12f, Reach = 1.25f, FlightSeconds = .5f, Swallowed = .62f, Edge = .3f;

    /// <summary>So long each stays between his teeth.</summary>
    private const float ChewSeconds = .4f, Crowd = .16f;

    /// <summary>Of those that rain down: how long, from how high, and where.</summary>
    private const float FallSeconds = .45f, Above = 4, Near = 1.3f, Apart = .5f;

    /// <summary>Around him, by his own size: more than one sees, most of it ahead.</summary>
    private static readonly Vector2 From = new(-3.6f, -4.6f), Room = new(7.2f, 11);

    private static readonly (MeshRecipe Look, Rgba[] Tints)[] Kinds =
    [
        (Breakfast.Macaron, Spread.Rainbow), (Breakfast.Strawberry, []), (Sweets.GummyBear, Spread.Rainbow), (Breakfast.Cookie, []),
        (Sweets.Bonbon, Spread.Rainbow), (Breakfast.Loop, Spread.Rainbow),
    ];

    private readonly List<Titbit> all = [];
    private Vector3 place;
    private int swallowed;

    public required MunchSwellPlayerEngine Eater { get; init; }
    public required MunchSwellPlayerVisual Body { get; init; }
    public required MunchSwellLevelEngine Level { get; init; }

    protected override void OnStarted()
    {
        const float first = .7548777f, second = .5698403f;      // no two of their multiples come close to each other
        place = Body.Transform.Position;
        for (int i = 0; i < Many; i++)
        {
            var (look, tints) = Kinds[i % Kinds.Length];
            var drawn = look.Airy(tints.Length == 0 ? null : tints[i / Kinds.Length % tints.Length]);
            var thing = new SceneObject("Titbit", angles: new(0, i * 77, 0)) { drawn };
            Object.Add(thing);
            float size = (Large + i % 4 * LargeSpread / 3) / MathF.Max(drawn.Mesh!.Size.X, drawn.Mesh.Size.Z);
            all.Add(new(thing, size) { At = From + new Vector2(i * first % 1, i * second % 1) * Room });
        }
    }

    protected override void OnLateUpdate()
    {
        var now = Body.Transform.Position;
        float size = Body.Transform.LocalScale.X;
        var step = new Vector2(now.X - place.X, now.Z - place.Z) / size;
        place = now;
        foreach (var titbit in all)
        {
            titbit.At = Wrapped(titbit.At - step);
            var there = now + new Vector3(titbit.At.X, 0, titbit.At.Y) * size;
            bool isOnTable = MathF.Abs(there.X) < Setting.Wide - Edge && MathF.Abs(there.Z) < Setting.Deep - Edge;
            float fallen = (Clock.Time - titbit.Dropped) / FallSeconds;
            if (titbit.Flight == 0 && fallen >= 1 && Eater.HasMovedSinceLoad && isOnTable && titbit.At.Length() < Reach) titbit.Flight = Clock.Time;
            titbit.Thing.SetActive(isOnTable && !Level.HasBoss);
            var thing = titbit.Thing.Transform;
            bool isBefore = titbit.At.Y < 0;        // falling there it would pass his face: it swells out of the ground
            thing.Position = there with { Y = isBefore ? 0 : MathF.Max(1 - fallen * fallen, 0) * Above * size };
            thing.LocalScale = new(titbit.Size * size * (isBefore ? MathF.Min(fallen, 1) : 1));
            if (titbit.Flight > 0) Fly(titbit, size);
        }
    }

    private void Fly(Titbit titbit, float size)
    {
        float share = (Clock.Time - titbit.Flight) / FlightSeconds;
        if (share >= 1 + ChewSeconds / FlightSeconds)
        {
            var (x, z) = MathF.SinCos(++swallowed * Kit.Golden);
            (titbit.Flight, titbit.Dropped) = (0, Clock.Time);
            titbit.At = new Vector2(x, z) * (Near + swallowed % 5 * Apart);
            titbit.Thing.SetActive(false);
            return;
        }

        var thing = titbit.Thing.Transform;
        if (share >= 1)
        {
            var (aside, up) = MathF.SinCos(titbit.Flight * 40);
            thing.Position = Body.CharacterVisual.EatPoint.Position + new Vector3(aside * 1.6f, up * .4f - .5f, -1) * (Crowd * size);
            thing.LocalScale *= Swallowed * (1 - (share - 1) * FlightSeconds / ChewSeconds * .6f);
            return;
        }

        // Over the ground, and up only before his mouth: his eyes stay free.
        Vector3 from = thing.Position, mouth = Body.CharacterVisual.EatPoint.Position;
        thing.Position = Vector3.Lerp(from, mouth, share) with { Y = float.Lerp(from.Y, mouth.Y, share * share * share) };
        thing.LocalScale *= float.Lerp(1, Swallowed, share);
    }

    private static Vector2 Wrapped(Vector2 at)
    {
        var share = (at - From) / Room;
        return From + (share - new Vector2(MathF.Floor(share.X), MathF.Floor(share.Y))) * Room;
    }

    private sealed class Titbit(SceneObject thing, float size)
    {
        public SceneObject Thing => thing;
        public float Size => size;

        /// <summary>From the eater, by his size.</summary>
        public Vector2 At;

        /// <summary>When it left the ground; 0 for what lies there.</summary>
        public float Flight;

        /// <summary>When it began to fall.</summary>
        public float Dropped = float.NegativeInfinity;
    }
}
