namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A cloud over somebody's head, with the cake in it that he thinks of.</summary>
internal static class Craving
{
    private const float Cake = .62f, Tilt = -24;

    private static readonly MeshRecipe Cloud = new("Thought Cloud", 2600, static () =>
    {
        var cloud = new Shape();
        foreach (var (x, y, size) in ((float, float, float)[])[(-.52f, 0, .42f), (0, .2f, .56f), (.52f, .02f, .42f), (-.2f, -.24f, .44f),
            (.26f, -.24f, .44f), (-.62f, -.74f, .15f), (-.8f, -1.02f, .09f)])
            cloud.Add(Kit.Ball(1, 2).Scale(size, size, .16f).At(x, y, 0));
        return cloud.Paint(0xE6EDFF, Palette.White).Glow(.45f);
    });

    /// <summary>Looks along -z; the head is to the lower left of it.</summary>
    public static SceneObject Build() => new("Craving", active: false)
    {
        Cloud.Airy(), new SceneObject("Cake", new Vector3(0, -.32f, -.42f), new(Tilt, 30, 0), Cake) { Works.Cake.Airy() },
    };
}
