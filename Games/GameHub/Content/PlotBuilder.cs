namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Already cuts the boards for the room that is for sale, in the far corner of its plot, where he hides neither pad nor price.</summary>
internal static class PlotBuilder
{
    private const float Size = .95f;

    private static readonly Vector3 Corner = new(1.15f, 0, 1.1f), Boards = new(-.1f, 0, -.55f), Paint = new(-1.05f, 0, 1.1f);

    private static readonly MeshRecipe Stack = new("Hub Boards", 1500, static () =>
    {
        var stack = new Shape();
        for (int i = 0; i < 5; i++)
            stack.Add(Kit.Box(1, .1f, .26f, .03f, 1, .4f).TurnY(i * 7 % 5 * 3 - 6).At(0, i / 2 * .1f, (i % 2 - .5f) * .3f)
                .Paint(i % 2 == 0 ? Palette.WoodLight : Palette.Wood));
        return stack.Occlude(.4f, .2f);
    });

    /// <param name="side">-1 is left of the hallway, 1 right of it.</param>
    public static SceneObject Create(int side, int row) => new("Building Yard")
    {
        new SceneObject("Builder's Place", Corner with { X = Corner.X * side }, default, Size)
        {
            new MakesRoom(), Craftsman.Create(Outfit.Worker(row * 2 + side + 1, Palette.Orange)), new ContactShade { Radius = .42f },
            new SceneObject("Boards", Boards) { Stack.Drawn() },
        },
        new SceneObject("Paint", Paint with { X = Paint.X * side }) { RoomMeshes.Paint.Drawn() },
    };
}
