/*
 * Scatters up to two plants over a block once, on creation; their number, kind, spot and turn all
 * come from the block's floored position, so the same place gets the same plants.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Tufts and flowers that come up with the grass of a block, others in each place.</summary>
public sealed class Meadow : Component
{
    private const float Height = .43f;

    protected override void OnCreated()
    {
        var at = Transform.Position;
        int chance = Math.Abs((int)MathF.Floor(at.X) * 31 + (int)MathF.Floor(at.Z) * 17 + (int)MathF.Floor(at.Y) * 7);
        // Remainders 0 and 1 give no plant, 2 gives one and 3 gives two.
        for (int i = 0; i < chance % 4 - 1; i++)
        {
            int number = chance + i * 13;
            var plant = (number % 5) switch { 0 => Nature.Flower.Airy(Palette.White), 1 => Nature.Flower.Airy(Palette.Pink),
                _ => Nature.Tuft.Airy() };
            Object.Add(new SceneObject("Plant", new Vector3(number * 7 % 10 * .07f - .32f, Height, number * 3 % 10 * .07f - .32f),
                new(0, number * 47, 0), 1.1f) { plant });
        }
    }
}
