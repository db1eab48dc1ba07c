/*
 * Leaves two marks on the ground around the eater at each meal that Ate reports. They gather under
 * one object of the scene, not under him, so they stay behind when he moves on; once there are 84,
 * Drop moves the oldest instead of making another.
 */
namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>Where somebody has eaten there are crumbs, and splashes of all that was in it: no table is as bare as before the meal.</summary>
internal sealed class Stains : Component
{
    private const int Most = 84, AtOnce = 2;
    private const float Wide = 2.1f, Smallest = .07f, Spread = .03f, Above = .006f;

    private static readonly Rgba[] Colours = [0xFFB3CF, 0xFFE27A, 0xFFC46B, 0xFFEFC8, 0xFF9DB8, 0xE8AE62];

    private readonly SceneObject all = new("Stains");
    private int number;

    public required MunchSwellCharacter Eater { get; init; }

    protected override void OnStarted()
    {
        Object.Scene!.Add(all);
        Eater.Ate += _ =>
        {
            for (int i = 0; i < AtOnce; i++) Drop();
        };
    }

    private void Drop()
    {
        // A slot gets its look once, when it is made, but isSplash is worked out at each use. The
        // two agree only because Most is a multiple of 4: slot 3 has the numbers 4, 88, 172.
        int at = number++ % Most;
        bool isSplash = number % 4 == 0;
        if (all.Children.Count <= at)
        {
            var colour = Colours[number % Colours.Length];
            all.Add(new SceneObject("Stain") { isSplash ? Play.Patch.Airy(colour) : Breakfast.Crumb.Airy(colour) });
        }

        // The root keeps the marks from crowding at the middle.
        float size = Eater._head.LocalScale.X, far = size * Wide * MathF.Sqrt(number * .37f % 1);
        var (x, z) = MathF.SinCos(number * Kit.Golden);
        var stain = all.Children[at].Transform;
        stain.Position = Eater.Transform.Position + new Vector3(x * far, Above + number % 7 * .001f * size, z * far);
        stain.Angles = new(0, number * 77, 0);
        stain.LocalScale = new(size * (isSplash ? Smallest + number % 4 * Spread : .7f + number % 3 * .3f));
    }
}
