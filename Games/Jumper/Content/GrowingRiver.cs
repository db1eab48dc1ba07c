namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Islands, reeds and lilies ahead of who jumps, with gulls on them, and a crocodile in every gap that has room for one. What lies far behind goes,
/// backs and all.
/// </summary>
public sealed class GrowingRiver : Component
{
    private const float Ahead = 12, Behind = 26, Row = 3, CrocodileWide = .7f, CrocodileRoom = .22f, LeastGap = CrocodileWide + CrocodileRoom * 2,
        BankHeight = .35f, GullsSize = 1.5f, Grown = .9f, GrowSeconds = .55f;

    /// <summary>So far before the back that he stands on its mouth doesn't hide that, and so far from the next one it stays out of his way.</summary>
    private const float FromStanding = 1.35f, FromNext = .75f;

    /// <summary>A mouth that is open by so many degrees hides whoever is nearer behind it than so much: in narrow gaps it opens less,
    /// and the whole animal lies more to the side.</summary>
    private const float LeastOpen = 10, MostOpen = 34, WidestGap = 2.4f, FarthestAside = 1.25f;

    /// <summary>On the side of an island that looks to the river.</summary>
    private const int Blossoms = 16;

    /// <summary>Through the water over them.</summary>
    private const float KoiShows = .8f;

    /// <summary>From so far away crocodiles swim in.</summary>
    private const float SwimsIn = 3.6f, SwimSeconds = .8f;

    /// <summary>So far to the side backs swim on which nobody is to land any more: behind him they would be one heap with him.</summary>
    private const float Aside = 1.9f, AsideSeconds = 1.1f;

    private static readonly MeshRecipe Island = Ground.Island("River Island", 2.6f, 2.2f, 0x74BF45);

    private readonly List<SceneObject> things = [];
    private readonly List<(Vector2 At, float Radius)> shores = [];
    private readonly Random random = new(5);
    private readonly List<Platform> backs = [];
    private Platform? newest;
    private float next = -4;

    public required global::Jumper Jumper { get; init; }
    public required Water Water { get; init; }

    /// <summary>A crocodile has leapt at who jumped over it, and missed.</summary>
    public event Action? Snapped;

    protected override void OnStarted()
    {
        var village = FarBank.Build();
        village.Transform.LocalPosition = new(0, RiverScene.WaterHeight + BankHeight, 0);
        Object.Add(village);
        Water.Shore = DistanceToLand;
        Water.ShoreCentre = new(0, 1);
        foreach (var first in Scenes.FindAll<Platform>()) backs.Add(first);
        Grow();
    }

    protected override void OnUpdate()
    {
        if (Jumper.Next == newest) return;
        Grow();
    }

    private void Grow()
    {
        float at = Jumper._player.Position.Z;
        if (Jumper.Next is var coming && coming != null && coming != newest)
        {
            var before = newest != null ? newest : backs.Find(back => back != coming);
            newest = coming;
            if (!backs.Contains(coming)) backs.Add(coming);
            if (coming.Object.GetInChildren<HippoLook>() is { } hippo) hippo.Watched = Jumper._player;
            MakeRoom(before);
            Fill(before, coming);
            Tweens.After(GrowSeconds, Water.MeasureShore).For(Object);       // foam only around who has come up
        }

        for (; next < at + Ahead; next += Row) Furnish(next);
        for (int i = things.Count - 1; i >= 0; i--)
        {
            if (things[i].Transform.Position.Z > at - Behind) continue;
            things[i].Destroy();
            things.RemoveAt(i);
        }

        while (backs.Count > 1 && backs[0].Transform.Position.Z < at - Behind)
        {
            backs[0].Object.Destroy();
            backs.RemoveAt(0);
        }

        shores.RemoveAll(shore => shore.At.Y < at - Behind);
        Water.ShoreCentre = new(0, at + 1);
        Water.MeasureShore();
    }

    /// <summary>All but the one on which he stands, and the next.</summary>
    private void MakeRoom(Platform? standing)
    {
        for (int i = 0; i < backs.Count; i++)
        {
            var place = backs[i].Transform;
            if (backs[i] == standing || backs[i] == newest || place.Position.X != 0) continue;
            place.TweenMove(place.Position with { X = Aside }, AsideSeconds).Ease(Ease.InOutSine);
            Tweens.After(AsideSeconds, Water.MeasureShore).For(Object);
        }
    }

    /// <summary>The next back is still growing, so its length is asked for a little later.</summary>
    private void Fill(Platform? before, Platform coming)
    {
        Tweens.After(GrowSeconds, () =>
        {
            if (before == null || coming == null) return;
            float from = before.Transform.Position.Z + before.Transform.Scale.Z / 2,
                to = coming.Transform.Position.Z - coming.Transform.Scale.Z / 2;
            if (to - from < LeastGap) return;
            int side = random.Next(2) * 2 - 1;
            float along = MathF.Max((to - from) / 2, MathF.Min(FromStanding, to - from - FromNext));
            var place = new Vector3(side * .15f, RiverScene.WaterHeight, from + along);
            float room = Math.Clamp((to - from - LeastGap) / (WidestGap - LeastGap), 0, 1);
            float open = float.Lerp(LeastOpen, MostOpen, room), aside = FarthestAside * (1 - room);
            var crocodile = Crocodile.Build(place + new Vector3(side * SwimsIn, 0, 0), side, open, aside);
            var look = crocodile.GetInChildren<Crocodile>()!;
            look.Prey = Jumper._player;
            look.Missed += () => Snapped?.Invoke();
            Object.Add(crocodile);
            crocodile.Transform.TweenMove(place, SwimSeconds).Ease(Ease.OutQuad);
            things.Add(crocodile);
        }).For(Object);
    }

    private void Furnish(float z)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = side * (1.5f + random.NextSingle() * .5f), at = z + random.NextSingle() * Row;
            var pad = Put(RiverMeshes.Pad.Drawn(), new(x, .01f, at), random.Next(360), .55f + random.NextSingle() * .4f);
            int guest = random.Next(4);
            if (guest < 2) pad.Add(new SceneObject("Lotus", new Vector3(.1f, .03f, 0),
                scale: 1.2f) { RiverMeshes.Lotus.Drawn(guest == 0 ? Palette.White : null) });
            else if (guest == 2) pad.Add(new SceneObject("Gull", new Vector3(0, .03f, 0), -pad.Transform.LocalAngles - side * 40 * Vector3.UnitY,
                GullsSize) { Waves.Gull.Drawn() });
            if (random.Next(3) == 0) Put(RiverMeshes.Reeds.Drawn(), new(side * (2.3f + random.NextSingle() * .4f), 0, z + random.NextSingle() * Row),
                205, 1);
            var koi = RiverMeshes.Koi.Airy();
            koi.Opacity = KoiShows;
            Put(koi, new(side * (1.3f + random.NextSingle() * .3f), 0, at), 0, .8f).Add(new Koi { Phase = at * 3 });
            if (z < 0 || random.Next(5) > 1) continue;
            var land = new Vector3(side * (4.4f + random.NextSingle()), BankHeight, z);
            Put(Island.Drawn(), land, 0, 1);
            Put((random.Next(2) == 0 ? Nature.Palm : Nature.RoundTree).Drawn(), land, random.Next(360), 1.1f);
            Put(Nature.Bush.Drawn(), land + new Vector3(-side * .8f, 0, .3f), random.Next(360), .9f);
            for (int i = 0; i < Blossoms; i++)
            {
                var (sin, cos) = MathF.SinCos((random.NextSingle() - .5f) * MathF.PI);
                float far = .45f + random.NextSingle() * .55f;
                var flower = FarBank.Blossom(random, land + new Vector3(-side * cos * 2.1f * far, RiverScene.WaterHeight, sin * 1.8f * far));
                Object.Add(flower);
                things.Add(flower);
            }

            shores.Add((new(land.X, land.Z), 1.5f));
        }
    }

    private SceneObject Put(MeshRenderer thing, Vector3 place, float turn, float size)
    {
        var put = new SceneObject(thing.Mesh!.Name, place + new Vector3(0, RiverScene.WaterHeight, 0), new(0, turn, 0), size) { thing };
        Object.Add(put);
        things.Add(put);
        return put;
    }

    private float DistanceToLand(Vector2 point)
    {
        float least = point.Y + 4.6f;
        foreach (var (at, radius) in shores) least = MathF.Min(least, Vector2.Distance(point, at) - radius);
        foreach (var back in backs)
        {
            var place = back.Transform.Position;
            if (back.Transform.Scale.X < Grown) continue;
            float half = back.Transform.Scale.Z / 2, aside = MathF.Max(MathF.Abs(point.Y - place.Z) - half + .6f, 0);
            least = MathF.Min(least, new Vector2(point.X - place.X, aside).Length() - .68f);
        }

        return least;
    }
}
