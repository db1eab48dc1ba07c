/*
 * Holds the outfits of the four titans. Each comes from Champion, which fixes skin, body mesh and
 * shoes, so that only the hat and three colours tell one titan from another.
 */
namespace Quandrel.TitanDash.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Who waits at the end of the road: another one in each dream.</summary>
internal static class Titans
{
    public static readonly Outfit
        Viking = Champion(Hats.Viking, beard: Palette.RedDark, shirt: Palette.VioletDark, trousers: Palette.HarmDark),
        Pirate = Champion(Hats.Pirate, beard: Palette.InkSoft, shirt: Palette.RedDark, trousers: Palette.BlueDark),
        King = Champion(Hats.Crown, beard: Palette.White, shirt: Palette.Violet, trousers: Palette.RedDark),
        Wizard = Champion(Hats.Wizard, beard: Palette.Stone, shirt: Palette.BlueDark, trousers: Palette.VioletDark);

    /// <summary>
    /// A change here reaches all four titans at once, as none of them sets skin, clothes or shoes
    /// itself.
    /// </summary>
    private static Outfit Champion(MeshRecipe hat, Rgba beard, Rgba shirt, Rgba trousers) => new(Palette.Skins[1], beard, shirt, trousers)
    {
        Clothes = FighterMeshes.Champion, Hat = hat, Shoes = Palette.WoodDark,
    };
}
