namespace Quandrel.RailFrenzy.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The desert flowers wherever no rails lie: so low that every block may still be laid anywhere.</summary>
internal sealed class Bloom : Component
{
    private const int Bare = 4, Green = 3;
    private const float Lawn = .42f;

    private static readonly Rgba[] Colours = [Palette.Pink, Palette.Yellow, 0xFFF3E4, 0xB98CF2];

    private static readonly MeshRecipe Flowers = new("Desert Flowers", 300, static () =>
    {
        var patch = new Shape();
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-.13f, .14f, 1), (.17f, .05f, .8f), (-.04f, -.18f, .9f)])
        {
            for (int i = 0; i < 3; i++)
                patch.Add(Leaf(.05f, .15f).At(0, 0, .10f).TurnY(i * 120 + x * 300).Scale(size, size, size).At(x, 0, z).Paint(0x4FA86A));
            for (int i = 0; i < 5; i++) patch.Add(Leaf(.045f, .06f).At(0, .035f, .06f).TurnY(i * 72).Scale(size, size, size).At(x, 0, z).TintA());
            patch.Add(Leaf(.035f, .035f).At(0, .05f, 0).Scale(size, size, size).At(x, 0, z).Paint(Palette.Orange));
        }

        return patch;
    });

    public required Block Block { get; init; }

    /// <summary>Where it was laid first decides what grows on it; it keeps that wherever it goes.</summary>
    protected override void OnStarted()
    {
        var (x, y) = (Block.parentCell.coordinates.X, Block.parentCell.coordinates.Y);
        int kind = x * 3 + y * 5 + x * y;
        if (kind % Bare == 0) return;
        if (kind % Green == 0) Object.Add(new SceneObject("Grass", angles: new(0, kind * 50, 0), scale: Lawn) { Play.Patch.Airy(Farmland.Meadow) });
        Object.Add(new SceneObject("Flowers", angles: new(0, kind * 77, 0), scale: 1.3f) { Flowers.Airy(Colours[kind % Colours.Length]) });
    }

    /// <summary>Seen from above alone, in hundreds.</summary>
    private static Shape Leaf(float wide, float length) => Kit.Lathe([(1, 0, 0), (0, .03f, 0)], 6, null, 1).Scale(wide, 1, length);
}
