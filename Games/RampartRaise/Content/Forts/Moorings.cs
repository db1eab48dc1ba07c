namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Barges at a pier in the morning sun.</summary>
public static class Moorings
{
    private const float Heading = 12, PierHalf = .95f, PierFrom = -9.5f, PierTo = 8.5f, BargeWide = 2.7f, BargeDeep = 2.75f, WaterLevel = -.55f;

    private static readonly Vector2 BargeHalf = new(BargeWide, BargeDeep), TugHalf = new(2.3f, 2);

    /// <summary>By the number of their side, and the one that is nobody's.</summary>
    private static readonly Vector2[] Barges = [new(-3.7f, -4.6f), new(3.7f, 2), new(-3.7f, 4.2f)];

    private static readonly Vector2 Tug = new(3.3f, -5.4f);

    private static readonly MeshRecipe[] Hulls =
        [Barge("Blue Barge", BargeHalf, Palette.BlueDark), Barge("Red Barge", BargeHalf, Palette.RedDark),
            Barge("Violet Barge", BargeHalf, Palette.VioletDark),
            Barge("Free Barge", TugHalf, Palette.MintDark)];

    public static readonly Battlefield Field = new()
    {
        Land = new([new(new(0, (PierFrom + PierTo) / 2), new(PierHalf, (PierTo - PierFrom) / 2), false),
            .. Barges.Select(static place => new Land.Piece(place, BargeHalf, false)),
            new(Tug, TugHalf, false), .. Barges.Select(static place => Seam(place, BargeDeep)), Seam(Tug, TugHalf.Y)]),
        Homes = [new(-3.7f, -5.6f), new(3.7f, 1), new(-3.7f, 3.2f)], Free = new(3.3f, -6.2f), Half = new(7.5f, 10.5f), CameraHeading = Heading,
        Scenery = Build,
        Quarries = [(Barges[0], new(2.3f, 2.3f), 12), (Barges[1], new(2.3f, 2.3f), 11), (Barges[2], new(2.3f, 2.3f), 11),
            (new(0, -1), new(.6f, 7), 12)],
    };

    /// <summary>A flat ship, its deck at y = 0.</summary>
    private static MeshRecipe Barge(string name, Vector2 half, Rgba hull) => new(name, 2600, () =>
    {
        var barge = new Shape(Kit.Box(half.X * 2 + .34f, .9f, half.Y * 2 + .34f, .22f, 2).At(0, -1.0f, 0)
            .Paint(Rgba.Lerp(hull, Palette.Ink, .3f), hull),
            Kit.Box(half.X * 2 + .42f, .12f, half.Y * 2 + .42f, .05f, 1).At(0, -.17f, 0).Paint(Palette.White));
        int planks = (int)(half.Y * 2 / .5f);
        float deep = half.Y * 2 / planks;
        for (int i = 0; i < planks; i++)
            barge.Add(Kit.Box(half.X * 2, .1f, deep - .03f, .02f, 1).At(0, -.1f, (i + .5f) * deep - half.Y)
                .Paint(i % 3 == 1 ? Palette.WoodPlank : Palette.WoodLight));
        return barge;
    });

    /// <summary>planks across, on posts along both sides.</summary>
    private static readonly MeshRecipe Pier = new("Long Pier", 2900, static () =>
    {
        const float half = (PierTo - PierFrom) / 2;
        const int planks = 28;
        var pier = new Shape(Kit.Box(PierHalf * 2 - .1f, .2f, half * 2 - .1f, .03f, 1).At(0, -.3f, 0).Paint(Palette.WoodDark));
        for (int i = 0; i < planks; i++)
            pier.Add(Kit.Box(PierHalf * 2 + i % 3 * .05f, .1f, half * 2 / planks - .035f, .02f, 1).At(0, -.1f, (i + .5f) * half * 2 / planks - half)
                .Paint(i % 4 == 1 ? Palette.Wood : i % 4 == 2 ? Palette.WoodPlank : 0xD9A468));
        for (int i = 0; i < 6; i++)
            foreach (int side in FigureParts.Sides) pier.Add(Kit.Cylinder(.12f, 1.5f, .03f, 8)
                .At(side * (PierHalf + .08f), -1.2f, (i + .5f) * half / 3 - half).Paint(Palette.WoodDark, Palette.Wood));
        return pier;
    });

    private static readonly MeshRecipe Gangway = new("Gangway", 250, static () =>
    {
        var way = new Shape(Kit.Box(1.3f, .06f, 1.06f, .02f, 1).At(0, -.05f, 0).Paint(Palette.WoodLight));
        for (int i = 0; i < 3; i++) way.Add(Kit.Box(.07f, .03f, 1, .01f, 1).At(i * .4f - .4f, 0, 0).Paint(Palette.Cream));
        return way;
    });

    /// <summary>Where a barge lies at the pier one steps over, all along.</summary>
    private static Land.Piece Seam(Vector2 barge, float deep) => new(new(MathF.Sign(barge.X) * PierHalf, barge.Y), new(PierHalf, deep), false);

    private static IEnumerable<Vector2> Gangways() =>
        [new(-1.15f, -5.4f), new(1.15f, .4f), new(-1.15f, 3), new(1.1f, -6), new(-1.15f, -3.4f), new(1.15f, 3)];

    /// <summary>Over the open sea, or they fly before the player's face.</summary>
    private static readonly Vector3[] Gulls = [new(-10.5f, 0, -1), new(10.5f, 0, -2), new(2, 0, 15)];

    private static IEnumerable<SceneObject> Build()
    {
        yield return new("Air")
        {
            new Mood
            {
                Sun = new Vector3(1.05f, .94f, .74f) * .76f, SkyLight = new Vector3(.86f, .95f, 1.12f) * .58f, SunHeading = Heading, SunAside = 58,
                SunHeight = 46,
                SkyTop = 0x45B4F7, SkyHorizon = 0xCDEFFB, FogFrom = 42, FogTo = 80, FogMost = .6f,
            },
        };
        yield return new("Sea", new Vector3(0, WaterLevel, 0))
        {
            new Water { Shore = Field.Land.DistanceTo, ShoreReach = 13, Middle = 0x3FD0EC, Deep = 0x1FA8E6, Shallow = 0x6FEBE4 },
        };
        yield return Ambience.Of(SoundBook.Sea);
        for (int i = 0; i < Barges.Length; i++) yield return At("Barge", Barges[i], Hulls[i].Drawn());
        yield return At("Barge", Tug, Hulls[^1].Drawn());
        yield return new("Pier", new Vector3(0, -.015f, (PierFrom + PierTo) / 2)) { Pier.Drawn() };
        foreach (var place in Gangways()) yield return new("Gangway", new Vector3(place.X, .02f, place.Y)) { Gangway.Airy() };
        foreach (var (what, x, z, turn, size) in ((MeshRecipe, float, float, float, float)[])
        [
            (Harbour.Barrel, -6.1f, -2.2f, 0, 1), (Harbour.Barrel, -5.6f, -2.15f, 30, .9f), (Harbour.Crate, 6.0f, 4.3f, 20, 1),
            (Harbour.Crate, 5.4f, 4.35f, -10, .85f),
            (Harbour.Crate, -6.0f, 6.6f, 8, 1), (Seaside.Rope, -.55f, 8.1f, 0, 1), (Seaside.Bollard, .72f, -4, 0, .8f),
            (Seaside.Bollard, -.72f, .6f, 0, .8f), (Seaside.Bollard, .72f, 4.6f, 0, .8f),
            (Harbour.Lighthouse, 3.4f, 8.4f, 0, 1.25f),
        ]) yield return Scenery.Stand(what, x, z, turn, size, .45f);
        yield return new("Rock", new Vector3(3.4f, -.75f, 8.4f), scale: 3.6f) { Nature.Rock.Drawn() };
        foreach (var (x, z, turn) in ((float, float, float)[])[(7.9f, -3.4f, 20), (-8.2f, .2f, 160), (5.8f, 5.2f, 70), (-7.9f, -8.4f, 210),
            (7.6f, -9.4f, 100), (-2.6f, 11.4f, 130), (.6f, 14.8f, 250), (-6.8f, 13.2f, 40), (7.4f, 12.6f, 200)])
            yield return new("Boat", new Vector3(x, WaterLevel, z),
                new(0, turn, 0)) { new SceneObject("Hull") { Harbour.Boat.Drawn(), new Afloat() } };
        foreach (var (x, z, size) in ((float, float, float)[])[(-4.8f, 11.2f, 1.5f), (-1.2f, 16.5f, 2.4f), (4.6f, 15.4f, 1.8f)])
            yield return new("Reef", new Vector3(x, WaterLevel - .25f * size, z), new(0, x * 50, 0), size)
            {
                Nature.Rock.Drawn(), new SceneObject("Foam", new Vector3(0, .25f, 0), scale: .6f) { Waves.Ripple.Airy() },
            };
        for (int i = 0; i < 3; i++) yield return Circling.Gull(Gulls[i], 2.2f, i * 2);
    }

    private static SceneObject At(string name, Vector2 place, MeshRenderer look) => new(name, new Vector3(place.X, 0, place.Y)) { look };
}
