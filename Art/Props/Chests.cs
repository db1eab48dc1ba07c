namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A treasure chest of one value: a body with a lid that turns about <see cref="Hinge"/>.</summary>
public sealed record ChestKind(string Name, MeshRecipe Body, MeshRecipe Lid)
{
    /// <summary>Where the lid is hung, from the chest's foot; the front looks along -z.</summary>
    public static readonly Vector3 Hinge = new(0, .44f, .29f);

    /// <summary>A tree with the child "Lid"; turn it to 100 degrees about x to open the chest.</summary>
    public SceneObject Create(string name = "Chest") => new(name)
    {
        Body.Drawn(),
        new SceneObject("Lid", position: Hinge) { Lid.Drawn() },
    };
}

/// <summary>The chests, from the everyday one to the one that everybody wants.</summary>
public static class Chests
{
    /// <summary>Blue lacquer with steel: each new level brings one.</summary>
    public static readonly ChestKind Common = Make("Common Chest",
        new(Palette.Blue, Palette.BlueLight, Palette.StoneLight, Palette.White, Palette.Yellow, Jewels: 0));

    /// <summary>Violet lacquer with brass.</summary>
    public static readonly ChestKind Epic = Make("Epic Chest",
        new(Palette.Violet, Palette.VioletLight, Palette.Yellow, Palette.YellowLight, Palette.Pink, Jewels: 1));

    /// <summary>Red and gold, set with sapphires.</summary>
    public static readonly ChestKind Legendary = Make("Legendary Chest",
        new(Palette.Red, Palette.RedLight, Palette.Yellow, Palette.YellowLight, Palette.Blue, Jewels: 3));

    public static readonly ChestKind[] All = [Common, Epic, Legendary];

    private const float Wide = .86f, Deep = .58f, High = .44f;

    private sealed record Look(Rgba Wood, Rgba Plank, Rgba Metal, Rgba Shine, Rgba Lock, int Jewels);

    private static ChestKind Make(string name, Look look) => new(name,
        new(name + " Body", 1600, () => Body(look)),
        new(name + " Lid", 2000, () => Lid(look)));

    private static Shape Body(Look look)
    {
        var body = new Shape();
        for (int row = 0; row < 3; row++)       // planks, with a hollow in the middle for what lies inside
        {
            var colour = row == 1 ? look.Plank : look.Wood;
            float y = .03f + row * .135f;
            foreach (int side in FigureParts.Sides)
                body.Add(
                    Kit.Box(Wide - .04f, .132f, .07f, .02f, 1, .3f).At(0, y, side * (Deep / 2 - .035f)).Paint(colour),
                    Kit.Box(.07f, .132f, Deep - .04f, .02f, 1, .3f).At(side * (Wide / 2 - .035f), y, 0).Paint(colour));
        }

        body.Add(Kit.Box(Wide - .08f, .05f, Deep - .08f, .01f, 1, .2f).At(0, .05f, 0).Paint(look.Wood));
        foreach (int side in FigureParts.Sides)
        {
            body.Add(Kit.Box(.12f, High, Deep + .02f, .028f, 1).At(side * (Wide / 2 - .10f), 0, 0).Paint(look.Metal).Gloss(.6f));
            foreach (int end in FigureParts.Sides)
                body.Add(Kit.Ball(.022f, 1).At(side * (Wide / 2 - .10f), .09f, end * (Deep / 2 + .012f)).Paint(look.Shine).Gloss(.8f),
                    Kit.Ball(.022f, 1).At(side * (Wide / 2 - .10f), .34f, end * (Deep / 2 + .012f)).Paint(look.Shine).Gloss(.8f));
        }

        return body.Add(Kit.Box(Wide + .03f, .06f, Deep + .03f, .022f, 1).Paint(look.Metal).Gloss(.6f)).Occlude(.5f, .2f);
    }

    /// <summary>A half barrel over the body, made around its hinge.</summary>
    private static Shape Lid(Look look)
    {
        var lid = new Shape();
        const int staves = 5;
        for (int i = 0; i < staves; i++)
            lid.Add(Kit.Box(Wide - .04f, .05f, .20f, .018f, 1).At(0, .245f, 0).TurnX((i - (staves - 1) / 2f) * 36)
                .Paint(i % 2 == 0 ? look.Wood : look.Plank));
        foreach (int side in FigureParts.Sides)
        {
            lid.Add(Half(.255f, .06f).At(side * (Wide / 2 - .035f), .006f, 0).Paint(look.Wood));
            lid.Add(Half(.318f, .12f).At(side * (Wide / 2 - .10f), 0, 0).Paint(look.Metal).Gloss(.6f));
            foreach (int angle in (ReadOnlySpan<int>)[-52, 0, 52])
                lid.Add(Kit.Ball(.022f, 1).At(0, .318f, 0).TurnX(angle).At(side * (Wide / 2 - .10f), 0, 0).Paint(look.Shine).Gloss(.8f));
        }

        lid.Add(Kit.Box(Wide, .07f, .05f, .02f, 1).At(0, -.01f, -Deep / 2).Paint(look.Metal).Gloss(.6f),
            Kit.Box(Wide, .07f, .05f, .02f, 1).At(0, -.01f, Deep / 2).Paint(look.Metal).Gloss(.6f));
        lid.Add(
            Kit.Box(.20f, .22f, .07f, .03f, 2).At(0, -.14f, -Deep / 2 - .03f).Paint(look.Shine).Gloss(.75f),
            Kit.Ball(1, 2).Scale(.032f, .032f, .02f).At(0, -.01f, -Deep / 2 - .065f).Paint(Palette.Ink),
            Kit.Box(.024f, .07f, .02f, .008f, 1).At(0, -.08f, -Deep / 2 - .065f).Paint(Palette.Ink));
        for (int i = 0; i < look.Jewels; i++)
        {
            float x = (i - (look.Jewels - 1) / 2f) * .20f;
            lid.Add(Kit.Lathe([(.095f, -.02f, 0), (.095f, .03f, 0), (.055f, .065f, 0), (0, .065f, 0)], 8, null, 1).Facet().Gloss(1).Glow(.2f)
                .At(0, .272f, 0).TurnX(-36).At(x, 0, 0).Paint(look.Lock),
                Kit.Torus(.095f, .018f, 14, 1).At(0, .262f, 0).TurnX(-36).At(x, 0, 0).Paint(look.Shine).Gloss(.8f));
        }

        return lid.At(-ChestKind.Hinge with { X = 0, Y = 0 }).Occlude(.4f, .15f, ground: false);
    }

    /// <summary>A half disc across x: the ends and bands of the lid.</summary>
    private static Shape Half(float radius, float wide)
    {
        Span<Vector2> outline = stackalloc Vector2[13];
        for (int i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 12);
            outline[i] = new(cos * radius, sin * radius);
        }

        return Kit.Plate(outline, wide).TurnY(90);
    }
}
