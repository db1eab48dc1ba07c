namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>
/// Sweets lie about wherever the eater goes, a patch of each kind. As he comes by some fly into his mouth, and the others vanish. They feed
/// nobody: it is the real food that counts. There are always as many of them in the picture: what he leaves behind turns up again ahead of him,
/// what he has swallowed comes down in its place as soon as he is gone, and all grow with him.
/// </summary>
internal sealed class Titbits : Component
{
    /// <summary>Patches beside and behind each other, and rows and columns in each of them.</summary>
    private const int Across = 6, Deep = 9, Rows = 3;

    /// <summary>Of a patch's width: what lies there; the rest is free ground.</summary>
    private const float Laid = .88f;

    private const float Large = .28f, LargeSpread = .12f, Reach = .85f, FlightSeconds = .5f, Swallowed = .42f, Edge = .3f;

    /// <summary>In so many frames each looks once whether real food stands where it lies, and makes way for what is not much smaller.</summary>
    private const int Looks = 8;
    private const float Crowding = .6f, Berth = .75f;

    /// <summary>Into his mouth they come from before him, and round him from behind: so far out, by his size, and so high.</summary>
    private const float Before = .55f, Around = .85f, Low = .12f;

    /// <summary>One in so many flies: a swarm would hide his face. The others are gone before he stands on them.</summary>
    private const int Flying = 3;
    private const float GoneAfter = .3f;

    /// <summary>Of those that come down again: how long, from how high, and how far he must have gone.</summary>
    private const float FallSeconds = .45f, SwellSeconds = .14f, Above = 4, Left = .95f;

    /// <summary>While he waits nothing lies straight behind him, where the stages are told: so far to both sides.</summary>
    private const float Aisle = .75f;

    /// <summary>Around him, by his own size: more than one sees, most of it ahead.</summary>
    private static readonly Vector2 From = new(-3.6f, -4.6f), Room = new(7.2f, 11);

    private static readonly Dish[] Kinds =
    [
        new(Breakfast.Macaron, Spread.Rainbow), new(Breakfast.Strawberry), new(Sweets.GummyBear, Spread.Rainbow), new(Breakfast.Cookie),
        new(Breakfast.Cupcake, Palette.MintLight, Palette.YellowLight, Palette.PinkLight), new(Sweets.Bonbon, Spread.Rainbow),
        new(Breakfast.Donut, Palette.Pink, 0x8A4B2C, Palette.YellowLight),
    ];

    private readonly List<Titbit> all = [];
    private readonly Collider[] found = new Collider[8];
    private Vector3 place;
    private Vector2 travelled;
    private int turn;

    public required MunchSwellPlayerEngine Eater { get; init; }
    public required MunchSwellPlayerVisual Body { get; init; }
    public required MunchSwellLevelEngine Level { get; init; }

    protected override void OnStarted()
    {
        place = Body.Transform.Position;
        for (int patch = 0; patch < Across * Deep; patch++)
        {
            int column = patch % Across, row = patch / Across;
            LayPatch(Kinds[(column * 2 + row * 3) % Kinds.Length], new(column, row));
        }
    }

    private void LayPatch(Dish kind, Vector2 patch)
    {
        for (int i = 0; i < Rows * Rows; i++)
        {
            int column = i % Rows, row = i / Rows;
            var drawn = kind.Look.Airy(kind.Tints.Length == 0 ? null : kind.Tints[(row + (int)patch.X) % kind.Tints.Length]);
            var thing = new SceneObject("Titbit", angles: new(0, 180 + i * 47 % 24 - 12, 0)) { drawn };
            Object.Add(thing);
            float width = Large + i % 4 * LargeSpread / 3;
            var share = (patch + new Vector2(column + .5f, row + .5f) * (Laid / Rows)) / new Vector2(Across, Deep);
            var home = share * Room;
            all.Add(new(thing, width, home) { Flies = (row + column) % Flying == 0, IsGone = !IsFree(From + home) });
        }
    }

    protected override void OnLateUpdate()
    {
        var now = Body.Transform.Position;
        float size = Body.Transform.LocalScale.X;
        var step = new Vector2(now.X - place.X, now.Z - place.Z) / size;
        place = now;
        travelled = Remainder(travelled + step);
        turn = (turn + 1) % Looks;
        for (int i = 0; i < all.Count; i++)
        {
            var titbit = all[i];
            titbit.At = From + Remainder(titbit.Home - travelled);
            var there = now + new Vector3(titbit.At.X, 0, titbit.At.Y) * size;
            bool isOnTable = !Level.HasBoss && MathF.Abs(there.X) < Setting.Wide - Edge && MathF.Abs(there.Z) < Setting.Deep - Edge;
            if (i % Looks == turn && titbit.Flight == 0) LookAround(titbit, there, size, isOnTable);
            bool isBefore = titbit.At.Y < 0;        // falling there it would pass his face: it swells out of the ground
            float fallen = (Clock.Time - titbit.Dropped) / (isBefore ? SwellSeconds : FallSeconds);
            bool lies = titbit.Flight == 0 && !titbit.IsGone && fallen >= 1 && isOnTable;
            if (lies && Eater.HasMovedSinceLoad && titbit.At.Length() < Reach) titbit.Flight = Clock.Time;
            titbit.Thing.SetActive(isOnTable && !titbit.IsGone);
            var thing = titbit.Thing.Transform;
            thing.Position = there with { Y = isBefore ? 0 : MathF.Max(1 - fallen * fallen, 0) * Above * size };
            thing.LocalScale = new(titbit.Size * size * (isBefore ? MathF.Min(fallen, 1) : 1));
            if (titbit.Flight > 0) Fly(titbit, size);
        }
    }

    /// <summary>Nothing comes up where he stands.</summary>
    private bool IsFree(Vector2 at) => at.Length() > Left && (Eater.HasMovedSinceLoad || at.Y < 0 || MathF.Abs(at.X) > Aisle);

    private void LookAround(Titbit titbit, Vector3 there, float size, bool isOnTable)
    {
        if (isOnTable && IsTaken(there, titbit.Width * size)) titbit.IsGone = true;
        else if (titbit.IsGone && IsFree(titbit.At)) (titbit.IsGone, titbit.Dropped) = (false, Clock.Time);
    }

    /// <summary>What has vanished from between him and us leaves its place free.</summary>
    private bool IsTaken(Vector3 there, float width)
    {
        int count = Physics.OverlapSphere(there + Vector3.UnitY * (width / 2), width * Berth, found, Layers.Mask(Layers.Default), triggers: true);
        foreach (var collider in found.AsSpan(0, count))
            if (collider.Object.TryGet<MunchSwellEdibleBlock>(out var food) && food.Size > width * Crowding && food.IsSeen) return true;
        return false;
    }

    private void Fly(Titbit titbit, float size)
    {
        float share = (Clock.Time - titbit.Flight) / FlightSeconds;
        if (share >= 1)
        {
            (titbit.Flight, titbit.IsGone) = (0, true);
            titbit.Thing.SetActive(false);
            return;
        }

        var thing = titbit.Thing.Transform;
        if (!titbit.Flies)
        {
            thing.LocalScale *= MathF.Max(0, 1 - share / GoneAfter);
            return;
        }

        var eats = Body.CharacterVisual.EatPoint;
        Vector3 from = thing.Position, mouth = eats.Position, ahead = Vector3.Normalize(eats.Forward with { Y = 0 }), way = from - mouth,
            entry = mouth + ahead * (Before * size), side = new(ahead.Z, 0, -ahead.X);
        var around = (from + entry) / 2;
        if (Vector3.Dot(way, ahead) < 0) around = mouth + side * (MathF.CopySign(Around, Vector3.Dot(way, side)) * size);
        thing.Position = Curve(from, around with { Y = from.Y + Low * size }, entry, mouth, share);
        thing.LocalScale *= float.Lerp(1, Swallowed, MathF.Sqrt(share));     // small before his mouth: it is his face that one looks at
    }

    private static Vector3 Curve(Vector3 from, Vector3 first, Vector3 second, Vector3 to, float share)
    {
        float left = 1 - share;
        return from * (left * left * left) + first * (3 * left * left * share) + second * (3 * left * share * share) + to * (share * share * share);
    }

    /// <summary>The same place, in the room that is always around him.</summary>
    private static Vector2 Remainder(Vector2 at)
    {
        var share = at / Room;
        return (share - new Vector2(MathF.Floor(share.X), MathF.Floor(share.Y))) * Room;
    }

    /// <param name="width">By the eater's size.</param>
    private sealed class Titbit(SceneObject thing, float width, Vector2 home)
    {
        public SceneObject Thing => thing;
        public float Width => width;
        public required bool Flies { get; init; }

        /// <summary>The scale that makes it as wide.</summary>
        public float Size { get; } = width / WidthOf(thing.Require<MeshRenderer>().Mesh!);

        /// <summary>Its place in its patch, from the corner of the room.</summary>
        public Vector2 Home => home;

        /// <summary>It was swallowed, and he is still there; or something else is.</summary>
        public bool IsGone;

        /// <summary>From the eater, by his size.</summary>
        public Vector2 At;

        /// <summary>When it left the ground; 0 for what lies there.</summary>
        public float Flight;

        /// <summary>When it began to fall.</summary>
        public float Dropped = float.NegativeInfinity;

        private static float WidthOf(Mesh mesh) => MathF.Max(mesh.Size.X, mesh.Size.Z);
    }
}
