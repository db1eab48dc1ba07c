namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What a water park has besides its great chute: small ones, which wind down round a tower into a pool.</summary>
internal static class SeaPark
{
    private const float Edge = .5f, Deck = .03f, Basin = .46f, Lawn = .37f;

    /// <summary>Of the chute: how far from the tower and how high it begins and ends, and half its width.</summary>
    private const float Inner = .125f, Outer = .385f, Top = .36f, Bottom = .04f, Half = .085f, Wall = .05f, Turns = 1.4f;

    private const int Tiles = 42, Posts = 9;

    /// <summary>Across the chute, its rims being 1, and across the stream in it.</summary>
    private static readonly float[] Across = [-1, -.6f, 0, .6f, 1], Stream = [-.46f, -.36f, 0, .36f, .46f];

    /// <summary>A pool that floats in the sea, 1 wide, with its chute. Tint A.</summary>
    public static readonly MeshRecipe Float = new("Sea Park", 3600, static () =>
    {
        var park = new Shape(
            Kit.Lathe([(Edge, -.02f, 0), (Edge, Deck, .02f), (Basin, Deck, .01f)], 32, null, 1).TintA(),
            Kit.Lathe([(Basin, Deck * .7f, 0), (Lawn, Deck * .7f, 0)], 32, null, 1).Paint(0x8CEEF4).Glow(.2f),
            Kit.Lathe([(Lawn + .02f, Deck * .5f, 0), (Lawn - .01f, Deck, .01f), (Lawn - .03f, Deck, 0)], 32, null, 1).Paint(Palette.SandLight),
            Kit.Lathe([(Lawn - .03f, Deck, 0), (0, Deck * 1.8f, 0)], 24, null, 1).Paint(Palette.Grass, Palette.GrassLight),
            Kit.Cylinder(.045f, Top + .01f, .01f, 10).Paint(Palette.White),
            Kit.Cylinder(.012f, Top + .12f, .002f, 6).Paint(Palette.White),
            Kit.Lathe([(.13f, Top + .1f, 0), (0, Top + .2f, 0)], 8, null, 1).Facet().Paint(Palette.Red));
        for (int i = 0; i < Posts; i++)
        {
            var top = Way((i + .8f) / Posts);
            park.Add(Kit.Lathe([(.008f, 0, 0), (.008f, top.Y, 0)], 6, null, 1).At(top.X, 0, top.Z).Paint(Palette.White));
        }

        for (int tile = 0; tile < Tiles; tile++)        // the seams are as sharp as those of the great chute
            park.Add(Strip(tile, tile + 1, Across, 0).Paint(tile % 2 == 0 ? Palette.White : 0xE6DCE4).TintA().Gloss(.3f));
        park.Add(
            Strip(0, Tiles, [-1, 0, 1], -.014f).Paint(0xD8CCDA).TintA(),
            Strip(0, Tiles, Stream, .004f).Paint(0x5CDDF2).Glow(.25f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            park.Add(Kit.Tube([.. Enumerable.Range(0, Tiles + 1).Select(i => Way(i / (float)Tiles, side))], .008f, 5, cap: 1).Paint(Palette.White));
        return park;
    })
    { Tint = Palette.Orange };

    /// <summary>A place in the chute of a park that is 1 wide.</summary>
    /// <param name="share">From its top (0) down to the pool (1).</param>
    /// <param name="aside">Its rims are -1 and 1.</param>
    public static Vector3 Way(float share, float aside = 0)
    {
        var (sin, cos) = MathF.SinCos(share * Turns * MathF.Tau);
        float away = float.Lerp(Inner, Outer, share) + aside * Half;
        return new(sin * away, float.Lerp(Top, Bottom, share) + aside * aside * Wall, cos * away);
    }

    private static Shape Strip(int from, int to, float[] across, float above)
    {
        var strip = new Shape();
        for (int row = from; row <= to; row++)
            foreach (float aside in across)
            {
                float share = row / (float)Tiles;
                var inwards = Way(share, -1) - Way(share, 1);
                var up = Vector3.UnitY + inwards * (aside * Wall / (Half * Half));
                strip.Corner(Way(share, aside) + new Vector3(0, above, 0), above < 0 ? -up : up);
            }

        strip.Grid(0, to - from + 1, across.Length);
        return strip;
    }
}
