namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What rafts are built of, piece by piece. The water is y = 0 for all of it.</summary>
public static class Rafting
{
    /// <summary>How high one stands on a raft.</summary>
    public const float DeckHeight = .26f;

    /// <summary>How high one sits above the deck.</summary>
    public const float SeatHeight = .16f;

    /// <summary>One piece of 1 x 1: five planks, pegged to two logs. Tint A is the wood of its owner.</summary>
    public static readonly MeshRecipe Deck = new("Raft Piece", 900, static () =>
    {
        Rgba[] grain = [0xFFFFFF, 0xEFE0CC, 0xFFF6E6, 0xE8D6C0, 0xFAF0E0];
        var deck = new Shape();
        for (int i = 0; i < grain.Length; i++)
            deck.Add(Kit.Box(.186f, .10f, .985f - i % 2 * .03f, .026f, 1, .5f).At((i - 2) * .196f, DeckHeight - .10f, 0).Paint(grain[i]).TintA());
        foreach (int side in FigureParts.Sides)
        {
            deck.Add(Kit.Cylinder(.135f, 1.02f, .035f, 12).TurnZ(90).At(.51f, .05f, side * .30f)
                .Paint(static (_, normal) => MathF.Abs(normal.X) > .8f ? Palette.WoodLight : Palette.Bark));
            for (int i = -2; i <= 2; i++)
                deck.Add(Kit.Lathe([(.030f, -.01f, 0), (.026f, .012f, 0), (0, .014f, 0)], 7, null, 1).At(i * .196f, DeckHeight, side * .30f)
                    .Paint(Palette.WoodDark));
        }

        return deck.Occlude(.4f, .2f, ground: false);
    })
    { Tint = Palette.WoodLight };

    /// <summary>A free stool, with a cushion in the colour of the crew that it waits for.</summary>
    public static readonly MeshRecipe Seat = new("Raft Seat", 450, static () => new Shape(
        Kit.Lathe([(0, 0, 0), (.20f, 0, .02f), (.22f, .17f, .02f), (0, .17f, 0)], 14, null, 1).Paint(Palette.WoodDark, Palette.WoodLight),
        Kit.Lathe([(0, .15f, 0), (.25f, .15f, .03f), (.25f, .22f, .03f), (.19f, .22f, 0)], 16, null, 1).Paint(Palette.White),
        Kit.Lathe([(.21f, .20f, 0), (.20f, .27f, .05f), (0, .285f, 0)], 16, null, 2).TintA()).Occlude(.5f, .12f))
    { Tint = Palette.Red };

    /// <summary>Where the next piece grows: 1 x 1, floats beside the raft with its logs in it.</summary>
    public static readonly MeshRecipe Frame = new("Raft Frame", 250, static () =>
    {
        var frame = new Shape();
        foreach (int side in FigureParts.Sides)
            frame.Add(Kit.Box(.10f, .12f, .98f, .03f, 1).At(side * .44f, .03f, 0), Kit.Box(.98f, .12f, .10f, .03f, 1).At(0, .05f, side * .44f));
        return frame.TintA().Glow(.15f);
    })
    { Tint = Palette.Yellow };

    /// <summary>A slim log for rafts: lies along x, its middle at the origin; 0.88 long.</summary>
    public static readonly MeshRecipe Driftwood = new("Driftwood", 300, static () =>
        Kit.Lathe([(0, 0, 0), (.045f, 0, 0), (.05f, 0, 0), (.085f, 0, 0), (.105f, 0, .02f), (.105f, .88f, .02f), (.085f, .88f, 0), (.05f, .88f, 0),
            (.045f, .88f, 0), (0, .88f, 0)], 11, null, 1)
            .Paint(static (p, n) => MathF.Abs(n.Y) < .9f ? Palette.Bark
                : new Vector2(p.X, p.Z).Length() is < .047f or > .08f ? 0xE3AC6C : Palette.WoodLight)
            .TurnZ(90).At(.44f, 0, 0));

    /// <summary>What is left of a piece that was hit. Tint A.</summary>
    public static readonly MeshRecipe Splinter = new("Raft Splinter", 60, static () =>
        Kit.Box(.17f, .09f, .56f, .025f, 1).At(0, -.045f, 0).TintA())
    { Tint = Palette.WoodLight };

    /// <summary>A crate without a lid, in which metal is kept until it is enough for a cannon.</summary>
    public static readonly MeshRecipe MetalBox = new("Metal Box", 400, static () =>
    {
        var box = Kit.Box(.70f, .06f, .62f, .02f, 1).Paint(Palette.WoodDark);
        foreach (int side in FigureParts.Sides)
            box.Add(
                Kit.Box(.76f, .20f, .07f, .022f, 1).At(0, 0, side * .31f).Paint(Palette.Blue),
                Kit.Box(.07f, .20f, .62f, .022f, 1).At(side * .345f, 0, 0).Paint(Palette.Blue),
                Kit.Box(.80f, .05f, .10f, .02f, 1).At(0, .18f, side * .31f).Paint(Palette.White),
                Kit.Box(.10f, .05f, .68f, .02f, 1).At(side * .345f, .18f, 0).Paint(Palette.White));
        return box.Occlude(.6f, .15f);
    });

    public static readonly MeshRecipe Ingot = new("Ingot", 60, static () =>
        Kit.Box(.34f, .14f, .20f, .025f, 1).Taper(.80f, .70f).TintA().Gloss(.8f)) { Tint = Palette.StoneLight };

    /// <summary>Held at the top, its blade down: 1.25 long. Tint A is the blade.</summary>
    public static readonly MeshRecipe Paddle = new("Paddle", 150, static () => new Shape(
        Kit.Lathe([(.034f, 0, 0), (.034f, .98f, 0)], 8, null, 1).At(0, -.86f, 0).Paint(Palette.WoodLight),
        Kit.Ball(.055f, 1).At(0, .12f, 0).Paint(Palette.Red),
        Kit.Box(.23f, .42f, .05f, .022f, 1).Taper(.7f, 1).At(0, -1.22f, 0).TintA()))
    { Tint = Palette.Red };
}
