namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What lies on piles and in arms. Hundreds of them are about at a time, so they have their plain forms.</summary>
public static class Goods
{
    public const float BurgerHeight = 0.285f, BoxHeight = 0.33f, TrashHeight = 0.17f, BundleHeight = 0.1f;

    /// <summary>Notes with a paper band around them: as such they lie about until they are spent.</summary>
    private static readonly MeshRecipe BundleOfNotes = new("Bundle Of Notes", 150, static () => new Shape(
        Kit.Box(0.5f, BundleHeight, 0.28f, 0.018f, 1).Paint(0x4DB65A), Kit.Sheet(0.42f, 0.2f, 1, 1).At(0, BundleHeight + 0.001f, 0).Paint(0xB4EE9F),
        Kit.Box(0.13f, BundleHeight + 0.008f, 0.295f, 0.01f, 1).Paint(0xFFF3DC)).Glow(0.08f));

    public static readonly Template
        Burger = Of("Burger", Kitchen.PlainBurger),
        Box = Of("Burger Box", Kitchen.BurgerBox),
        Trash = Of("Trash", Kitchen.Trash),
        Bill = Of("Bill", Diner.Note, DrawPass.Airy),
        Bundle = Of("Bundle", BundleOfNotes, DrawPass.Airy);

    private static Template Of(string name, MeshRecipe mesh, DrawPass pass = DrawPass.Solid) => new(() =>
    {
        var drawn = mesh.Drawn();
        drawn.Pass = pass;
        return new SceneObject(name) { drawn };
    });
}
