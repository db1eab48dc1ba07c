/*
 * Builds a heap of leaves that acts as a stack of currency inside a trigger box. Create ties
 * together the stack, the particles and the one goal that serves both as attractor, while Fallen
 * makes each single leaf from one of the recipes in Looks.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Swept together in a corner of the terrace. Whoever walks through it takes the leaves along.</summary>
public static class LeafPile
{
    /// <summary>
    /// On a grid of 4 by 4 that makes five full layers and ten leaves on top.
    /// </summary>
    private const int Leaves = 90;
    private const float Reach = 1.5f, Scatter = .45f;

    private static readonly MeshRecipe[] Looks = [Leaf("Red", Palette.Red), Leaf("Orange", Palette.Orange), Leaf("Yellow", Palette.Yellow)];

    /// <summary>
    /// Has to stand after Looks: static fields are set in the order of the text, and Looks[1] would
    /// fail on null.
    /// </summary>
    private static readonly ParticleStyle Whirl = new()
    {
        Mesh = Looks[1], Size = 1, SizeSpread = .2f, Speed = 3.4f, SpeedSpread = .4f, Spread = 50, Gravity = 5, Spin = 500,
        FreeFlight = .35f, Homing = .4f,
    };

    public static SceneObject Create(Vector3 place)
    {
        var goal = new SceneObject("Leaves' Goal");
        var flying = new ParticleController { particles = new() { Style = Whirl, Attractor = goal.Transform } };
        return new SceneObject("Leaf Pile", position: place)
        {
            new BoxCollider { Size = new(Reach, 2, Reach), Centre = new(0, 1, 0), IsTrigger = true },
            new CurrencyStack
            {
                _resourceTemplate = new(Fallen),
                _attractor = goal.Transform, _particleController = flying, _resourceCount = Leaves, _slotGrid = (4, 4),
                _spacingX = .2f, _spacingY = .2f, _verticalSpacing = .035f, _randomPos = .07f,
            },
            goal, new SceneObject("Flying Leaves") { flying.particles, flying },
        };
    }

    /// <summary>A little beside its place, or the heap would be square.</summary>
    private static SceneObject Fallen() =>
        new("Leaf")
        {
            new SceneObject("Blade", (Dice.InSphere() * Scatter) with { Y = 0 }, new(0, Dice.Range(0, 360), 0))
            {
                DollHouse.Airy(Looks[Dice.Next(Looks.Length)]),
            },
        };

    /// <summary>
    /// The blade is cut upright and tipped by 82 degrees, so it lies almost flat.
    /// </summary>
    private static MeshRecipe Leaf(string name, Rgba colour) => new($"Hub Leaf {name}", 60, () =>
        Kit.Plate([new(0, -.17f), new(.1f, -.02f), new(.05f, .12f), new(0, .2f), new(-.05f, .12f), new(-.1f, -.02f)], .02f).TurnX(82).Paint(colour));
}
