/*
 * Spreads seven fish over an arc about one parent object, each already heading along its circle,
 * then turns that parent alone, so one component moves the whole shoal.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Fish just below the water, which go round and round after each other.</summary>
public sealed class Shoal : Component
{
    private const int Fish = 7;
    private const float Size = 1.7f, Above = .06f, UnitsPerSecond = .7f, Clear = .95f;

    private static readonly Rgba[] Scales = [0x0C6FB8, 0x1A7FC9];

    private float radius, turn;

    /// <param name="number">Tells its colour, and how wide it swims.</param>
    public static SceneObject Build(Vector2 place, int number)
    {
        // Gives 1.3, 1.8 or 2.3; number must not be negative, or its remainder could index before
        // Scales.
        float radius = 1.3f + number % 3 * .5f;
        var shoal = new SceneObject("Shoal", new Vector3(place.X, Above, place.Y)) { new Shoal { radius = radius, turn = number * 70 } };
        for (int i = 0; i < Fish; i++)
        {
            // Fish 0, 1 and 2 swim .42 inside, .42 outside and right on the radius; then the
            // pattern repeats.
            float angle = i * .34f + i % 2 * .12f, away = radius + (i * 5 % 3 - 1) * .42f;
            var (sin, cos) = MathF.SinCos(angle);
            var look = Hamlet.SunkFish.Drawn(Scales[number % Scales.Length]);
            (look.Pass, look.Opacity) = (DrawPass.Soft, Clear);
            shoal.Add(new SceneObject("Fish", new Vector3(sin * away, 0, cos * away), new(0, angle * 180 / MathF.PI + 90, 0), Size - i % 3 * .25f)
            {
                look,
            });
        }

        return shoal;
    }

    protected override void OnUpdate()
    {
        // Speed over radius is radians per second: .7 / 1.3 makes about 31 degrees, and wider
        // shoals turn more slowly.
        turn += UnitsPerSecond / radius * Clock.Delta * 180 / MathF.PI;
        Transform.LocalAngles = new(0, turn, 0);
    }
}
