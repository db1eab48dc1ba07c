namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a water park has besides its great chute, as gliders see it from above.</summary>
internal static class SeaPark
{
    private const float Pool = .36f, Edge = .5f, Deck = .03f, Tower = .46f, Curl = .17f, Tube = .05f, Turns = 2.25f;
    private const int Bands = 12, Parasols = 5;

    /// <summary>A pool that floats in the sea, with a tube that curls down into it: 1 wide. Tint A.</summary>
    public static readonly MeshRecipe Float = new("Sea Park", 2400, static () =>
    {
        var park = new Shape(
            Kit.Lathe([(Edge, -.02f, 0), (Edge, Deck, .02f), (Pool, Deck, .01f)], 28, null, 1)
                .Paint(static (p, _) => (int)MathF.Floor((MathF.Atan2(p.Z, p.X) / MathF.Tau + .5f) * 14) % 2 == 0 ? Palette.White : Rgba.White)
                .TintA(),
            Kit.Lathe([(Pool, Deck * .7f, 0), (Pool * .6f, Deck * .7f, 0)], 28, null, 1).Paint(0xA8F4F4).Glow(.2f),
            Kit.Lathe([(Pool * .6f, Deck * .7f, 0), (0, Deck * .7f, 0)], 28, null, 1).Paint(0x5CDDF2).Glow(.2f),
            Kit.Cylinder(.035f, Tower, .01f, 8).Paint(Palette.White),
            Kit.Lathe([(.13f, Tower + .06f, 0), (0, Tower + .17f, 0)], 8, null, 1).Facet().Paint(Palette.Red));
        for (int i = 0; i < Bands; i++)
        {
            var band = Kit.Tube([Along(i), Along(i + .5f), Along(i + 1)], Tube, 7, cap: 1).Gloss(.4f);
            park.Add(i % 2 == 0 ? band.TintA() : band.Paint(Palette.White));
        }

        for (int i = 0; i < Parasols; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Parasols);
            var colour = i % 2 == 0 ? Palette.Yellow : Palette.Pink;
            park.Add(Kit.Lathe([(.075f, .1f, 0), (0, .14f, 0)], 8, null, 1).At(sin * (Pool + Edge) / 2, 0, cos * (Pool + Edge) / 2).Paint(colour));
        }

        return park;
    })
    { Tint = Palette.Orange };

    /// <summary>From the top of the tower down to the water.</summary>
    private static Vector3 Along(float band)
    {
        float way = band / Bands;
        var (sin, cos) = MathF.SinCos(way * Turns * MathF.Tau);
        float away = Curl * (.75f + .45f * way);
        return new(sin * away, float.Lerp(Tower, Deck + Tube * .6f, way), cos * away);
    }
}
