namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>What the player has chosen to look like, in every scene of this world: <see cref="Outfit.Player"/> reads it.</summary>
public sealed class PlayerSkin
{
    public const string Default = "Character Figure", Girl = "Character Girl";

    private static readonly Dictionary<string, Outfit> Outfits = new()
    {
        [Default] = new(Palette.Skins[0], Palette.WoodDark, Palette.Cream, Palette.MintDark)
        {
            Clothes = FigureParts.Dungarees, Hat = Hats.Cap, Scarf = Palette.Red, Shoes = Palette.WoodDark,
        },
        [Girl] = new(Palette.Skins[2], Palette.Ink, 0xFFE3EA, Palette.Violet)
        {
            Clothes = FigureParts.Dungarees, Hair = Hairs.Bunches, Hat = Hats.Cap, Scarf = Palette.Red, Shoes = Palette.Ink,
        },
    };

    /// <summary>By the names under which they are stored.</summary>
    public static IReadOnlyDictionary<string, Outfit> All => Outfits;

    public static PlayerSkin Current => World.Current.Get<PlayerSkin>();

    public Outfit Outfit { get; private set; } = Outfits[Default];

    /// <summary>Under which it is stored; also the name of its face.</summary>
    public string Name { get; private set; } = Default;

    /// <summary>Hangs what he wears at home onto a head of his. None while a game is played that dresses him itself.</summary>
    public Action<SceneObject>? PutOnHat { get; set; }

    /// <summary>The same for his figure on a screen, whatever is played.</summary>
    public Action<SceneObject>? PutOnHatForScreen { get; set; }

    /// <summary>The pet that goes with him, as he chose at home; none: he goes alone.</summary>
    public PetKind? Pet { get; set; }

    /// <summary>A name that nobody knows is the default.</summary>
    public void Choose(string? name)
    {
        Name = name is not null && Outfits.ContainsKey(name) ? name : Default;
        Outfit = Outfits[Name];
    }
}
