namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The water around the board, and what drifts on it.</summary>
public static class Lake
{
    public const string Lantern = "Lantern";

    /// <summary>On a lily pad of its own.</summary>
    private static readonly Vector2 TurtlePlace = new(.75f, -1.85f);

    private static readonly (float X, float Z, float Size, float Turn)[] Lanterns =
        [(-4.1f, 11.2f, 1.5f, 10), (1.1f, 13.4f, 1.05f, 30), (3.5f, 12.9f, 1.2f, 50), (-3.6f, 13.9f, .9f, 60), (-3.0f, -2.2f, 1.7f, 40)];

    private static readonly (float X, float Z, float Size, float Turn, bool HasFlower)[] Pads =
    [
        (3.2f, 10.2f, .9f, 40, true), (3.9f, 9.3f, .7f, 160, false), (-1.5f, -1.7f, 1, 200, true), (2.8f, -1.5f, .7f, 20, false),
        (TurtlePlace.X, TurtlePlace.Y, 1.6f, 110, false), (-3.6f, 9.8f, .7f, 90, false),
    ];

    private static readonly ParticleStyle Fireflies = new()
    {
        Mesh = Timber.Snowflake, Size = .10f, Speed = .35f, Spread = 180, Radius = 9, Gravity = 0, Life = 3, Rate = 16, Glow = 1,
        Colours = [0xFFF3B8],
    };

    public static IEnumerable<SceneObject> Build(Water water)
    {
        yield return new SceneObject("Lake", position: new(0, -LanternLake.Deck, 0))
        {
            water,
        };
        foreach (var (x, z, size, turn) in Lanterns)
            yield return new SceneObject(Lantern, new Vector3(x, -LanternLake.Deck, z), new(0, turn, 0), size)
            {
                LanternLake.Lantern.Airy(), new ContactShade { Radius = 2.1f, Colour = new(255, 130, 150, 105) },
            };
        foreach (var (x, z, size, turn, hasFlower) in Pads)
        {
            yield return new SceneObject("Lily Pad", new Vector3(x, -LanternLake.Deck, z), new(0, turn, 0), size) { LanternLake.LilyPad.Airy() };
            if (!hasFlower) continue;
            yield return new SceneObject("Lotus", new Vector3(x, -LanternLake.Deck, z), new(0, turn, 0), size * 1.4f) { LanternLake.Lotus.Airy() };
        }

        yield return new SceneObject("Moon", new Vector3(-1.2f, .02f - LanternLake.Deck, 12.1f), default, 1)
        {
            LanternLake.Moon.Airy(), new ContactShade { Radius = 3.4f, Colour = new(150, 165, 255, 120) },
        };
        var turtle = Pet.Create(Pets.Turtle);
        turtle.Transform.LocalPosition = new(TurtlePlace.X, .05f - LanternLake.Deck, TurtlePlace.Y);
        turtle.Transform.LocalAngles = new(0, 190, 0);
        turtle.Transform.LocalScale = new(1.9f);
        turtle.Add(new ClipPlayer(PetClips.Idle) { PlaysAtOnce = true });
        yield return turtle;
        yield return new SceneObject("Fireflies", position: new(0, 1, 4)) { new Particles { Style = Fireflies, IsEmitting = true } };
    }
}
