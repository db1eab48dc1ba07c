namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>What one puppet wears, and its colours.</summary>
public sealed record Outfit(Rgba Skin, Rgba HairColour, Rgba Shirt, Rgba Trousers)
{
    public MeshRecipe Clothes { get; init; } = FigureParts.Jumper;
    public MeshRecipe? Hair { get; init; } = Hairs.Short;

    /// <summary>Worn unless something else hangs in the "Prop Slot".</summary>
    public MeshRecipe? Hat { get; init; }

    /// <summary>None: the hat's own colour.</summary>
    public Rgba? HatColour { get; init; }
    public Rgba? Scarf { get; init; }
    public Rgba Shoes { get; init; } = Palette.InkSoft;

    /// <summary>
    /// The player's own figure as he has chosen it: dungarees, a red scarf and the yellow cap that nobody else wears. Ask for it whenever
    /// a figure is built; kept in a field it would stay what it was.
    /// </summary>
    public static Outfit Player => PlayerSkin.Current.Outfit;

    public static readonly Outfit Chef = new(Palette.Skins[2], Palette.WoodDark, Palette.White, Palette.Red)
    {
        Clothes = FigureParts.Apron, Hat = Hats.Chef, HatColour = Palette.Red, Scarf = Palette.Red,
    };

    /// <summary>Somebody who works for the player: apron and a beanie in the colour of the job.</summary>
    public static Outfit Worker(int number, Rgba job) => new(Pick(Palette.Skins, number + 1), Pick(Palette.Hairs, number * 5 + 1), Palette.Cream, job)
    {
        Clothes = FigureParts.Apron, Hat = Hats.Beanie, HatColour = job, Hair = Hairs.Short,
    };

    /// <summary>A guest in a plain jumper. The same number always gives the same guest; neighbours differ.</summary>
    public static Outfit Guest(int number)
    {
        var jumper = Pick(Palette.Jumpers, number);
        return new(Pick(Palette.Skins, number * 3 + number / 4), Pick(Palette.Hairs, number * 5 + number / 3), jumper,
            number % 3 == 0 ? Palette.InkSoft : Palette.BlueDark)
        {
            Hair = Pick(Hairs.All, number * 7 + 1),
            Shoes = number % 2 == 0 ? Palette.WoodDark : Palette.InkSoft,
        };
    }

    private static T Pick<T>(T[] from, int number) => from[(int)((uint)number % (uint)from.Length)];
}
