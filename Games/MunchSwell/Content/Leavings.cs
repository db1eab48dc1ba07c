/*
 * Turns the rising count of eaten blocks into crumbs around the eater. Each update calls Drop for
 * what was eaten since the last one; Drop fills a pool of 110 scene objects and from then on makes
 * no more, it only moves those it has.
 */
namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level;
using Quandrel.Runtime;

/// <summary>Crumbs where something was eaten: they tell where one has been, and no floor is ever bare.</summary>
internal sealed class Leavings : Component
{
    private const int Most = 110, AtOnce = 2;
    private const float Width = .18f, Smallest = .4f, Spread = .8f, Above = .005f;

    private static readonly Rgba[] Colours = [0xE0A45C, 0xF0C186, 0xC98A4E];

    private readonly List<SceneObject> crumbs = [];
    private int eaten, number;

    public required MunchSwellLevelEngine Level { get; init; }
    public required Transform Eater { get; init; }

    protected override void OnUpdate()
    {
        int now = Level.GetEatenBlocksCount();
        // At most two crumbs an update: blocks beyond that are forgotten, and a count that has
        // fallen drops none.
        for (int i = Math.Min(now - eaten, AtOnce); i > 0; i--) Drop();
        eaten = now;
    }

    private void Drop()
    {
        number++;
        // The root keeps crumbs from crowding the middle: number 1 at size 1 lands √.37 · .8,
        // about .49, away.
        float size = Eater.LocalScale.X, far = size * Spread * MathF.Sqrt(number * .37f % 1);
        var (x, z) = MathF.SinCos(number * Kit.Golden);
        if (crumbs.Count < Most)
        {
            var made = new SceneObject("Crumb") { Breakfast.Crumb.Airy(Colours[number % Colours.Length]) };
            crumbs.Add(made);
            Object.Add(made);
        }

        var crumb = crumbs[number % crumbs.Count].Transform;
        crumb.Position = Eater.Position with { Y = Above } + new Vector3(x * far, 0, z * far);
        crumb.Angles = new(0, number * 77, 0);
        crumb.LocalScale = new(size * (Smallest + number % 4 * Width));
    }
}
