namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A board on crates, heaped with burgers, where a counter will stand. One walks through it, as the way to the first grill leads there,
/// unless whoever sets it up puts something solid into it.
/// </summary>
internal static class Stall
{
    private const float BoardHeight = 0.62f, Thick = 0.07f, Top = BoardHeight + Thick, Wide = 3.2f, Deep = 0.95f;

    /// <summary>A long board with a striped cloth that hangs down to us.</summary>
    private static readonly MeshRecipe Board = new("Stall Board", 1800, static () =>
    {
        const int stripes = 10;
        const float stripe = Wide / stripes;
        var board = Kit.Box(Wide, Thick, Deep, 0.025f, 1).Paint(Palette.WoodLight);
        for (int i = 0; i < stripes; i++)
            board.Add(Kit.Box(stripe, 0.34f, 0.04f, 0.015f, 1).At((i + 0.5f) * stripe - Wide / 2, -0.26f, -Deep / 2 - 0.01f)
                .Paint(i % 2 == 0 ? Palette.Red : Palette.White));
        return board;
    });

    public static SceneObject Build()
    {
        var stall = new SceneObject("Stall")
        {
            new ContactShade { Sides = new(Wide + 0.5f, Deep + 0.6f) },
            new SceneObject("Board", position: new(0, BoardHeight, 0)) { Board.Drawn() },
            Treats.ForCounter(new(-1.05f, Top, 0)), Treats.ForCounter(new(0.1f, Top, 0)),
            new SceneObject("Fries", new Vector3(0.9f, Top, -0.15f), new(0, 30, 0), 1.5f) { Kitchen.Fries.Drawn() },
            new SceneObject("Drink", new Vector3(1.25f, Top, -0.1f), default, 1.5f) { Kitchen.Drink.Drawn() },
            Cashier.AtStall(new(1.05f, 0, 0.8f)),       // not before what the first grill costs
        };
        for (int i = -1; i <= 1; i++)
            stall.Add(new SceneObject("Crate", position: new(i * 1.15f, 0, 0.05f)) { Harbour.Crate.Drawn() });
        return stall;
    }
}
