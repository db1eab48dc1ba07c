namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What is served, how one looks at it, and who waits for it where.</summary>
internal sealed record Dish(MeshRecipe Food, Filling Inside, MeshRecipe Rattler)
{
    /// <summary>Degrees by which faces on the table lie flatter than they would if they looked straight at us.</summary>
    private const float Flatter = 14;

    /// <summary>Stands upright before the viewer, and is cut from the front.</summary>
    public static Dish Melon { get; } = new(Art.Melon.Whole, Art.Melon.Inside, Art.Melon.Pip)
    {
        Middle = new(.35f, 6.05f, 0), Pin = new(.1f, .1f), Before = .62f, Table = new(new(0, 3.9f, 0), 10, 0, 24),
        Guest = Meal.Seat, GuestLooks = Meal.Looks, Bay = new(1.6f, 0, -2.9f), Juice = [0xFF5B62, 0xFF8C86, 0xFFC2BC],
        Rattlers = [(-1.45f, .62f, 24), (.30f, 1.28f, 140), (1.52f, -.72f, 205), (.36f, -1.03f, 310)], Bather = new(2.75f, .42f, 3.4f),
        Next = SlicerContent.SECOND,
    };

    /// <summary>Lies on its pole, high over whoever waits for it, and is cut from above.</summary>
    public static Dish Pizza { get; } = new(PizzaMeshes.Whole, PizzaMeshes.Inside, PizzaMeshes.Olive)
    {
        FromTop = true, Middle = new(.3f, 5.6f, -.2f), Pin = new(-.1f, .15f), Before = .36f, Table = new(new(0, 3, -.5f), 42, 0, 24),
        Guest = new(-1.05f, 0, -2.3f), GuestLooks = new(-46, 148, 0), Bay = new(1.6f, 0, -2.9f), Juice = [0xFFD65C, 0xF2503F, 0xFFF0C0],
        Rattlers = [(-1.35f, .5f, 24), (.4f, 1.15f, 140), (1.3f, -.7f, 205), (-.3f, -1.2f, 310)], Bather = new(2.4f, .42f, .5f),
        Next = SlicerContent.THIRD,
    };

    /// <summary>Stands on its pole like the melon.</summary>
    public static Dish Cake { get; } = Melon with
    {
        Food = Courses.Cake, Inside = Courses.CakeInside, Rattler = Courses.Berry, Juice = [0xFFF6EC, 0xFF9DC4, 0xF6C77E],
        Next = SlicerContent.FOURTH,
        Rattlers = [(-1.4f, .7f, 24), (.4f, 1.2f, 140), (1.45f, -.7f, 205), (.3f, -1.1f, 310), (-.8f, -1.2f, 75)],
    };

    /// <summary>Lies on its pole like the pizza.</summary>
    public static Dish Cheese { get; } = Pizza with
    {
        Food = Courses.Cheese, Inside = Courses.CheeseInside, Rattler = Courses.Mouse, Juice = [0xFFD24A, 0xFFE27C, 0xFFF0C0],
        Next = SlicerContent.SCENE,
        Rattlers = [(-1.35f, .5f, 24), (.4f, 1.15f, 140), (1.3f, -.7f, 205), (-.3f, -1.2f, 310), (.9f, .3f, 95)],
    };

    public bool FromTop { get; init; }
    public required Vector3 Middle { get; init; }

    /// <summary>From there in the food's own plane: what lies below the pin stays.</summary>
    public required Vector2 Pin { get; init; }

    /// <summary>How far before the middle the rattlers move.</summary>
    public required float Before { get; init; }
    public required (float X, float Y, float Way)[] Rattlers { get; init; }
    public required Shot Table { get; init; }
    public required Vector3 Guest { get; init; }
    public required Vector3 GuestLooks { get; init; }
    public required Vector3 Bather { get; init; }

    /// <summary>Where slices gather in the water.</summary>
    public required Vector3 Bay { get; init; }

    public required Rgba[] Juice { get; init; }

    /// <summary>The scene of the next course.</summary>
    public required string Next { get; init; }

    /// <summary>Towards the viewer.</summary>
    public Vector3 Out => FromTop ? Vector3.UnitY : -Vector3.UnitZ;

    /// <summary>A place in the food's plane.</summary>
    public Vector3 At(float x, float y) => Middle + (FromTop ? new Vector3(x, 0, y) : new(x, y, 0));

    /// <summary>What shows its face to a viewer in front must lean back to be seen from above.</summary>
    public Vector3 Pose => FromTop ? new(Table.Pitch + Flatter, 0, 0) : default;

    /// <summary>What lies must stand up to be seen from the side.</summary>
    public Vector3 Upright => FromTop ? new(-90, 0, 0) : default;

    /// <param name="Aim">What it looks at.</param>
    public readonly record struct Shot(Vector3 Aim, float Pitch, float Heading, float Distance);
}
