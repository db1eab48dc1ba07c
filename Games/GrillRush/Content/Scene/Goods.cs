namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What lies on piles and in arms. Hundreds of them are about at a time, so they have their plain forms.</summary>
public static class Goods
{
    public const float BurgerHeight = 0.285f, BoxHeight = 0.33f, TrashHeight = 0.17f, BillHeight = 0.057f;

    public static readonly Template
        Burger = Of("Burger", Kitchen.PlainBurger),
        Box = Of("Burger Box", Kitchen.BurgerBox),
        Trash = Of("Trash", Kitchen.Trash),
        Bill = Of("Bill", Diner.Note, DrawPass.Airy);

    private static Template Of(string name, MeshRecipe mesh, DrawPass pass = DrawPass.Solid) => new(() =>
    {
        var drawn = mesh.Drawn();
        drawn.Pass = pass;
        return new SceneObject(name) { drawn };
    });
}
