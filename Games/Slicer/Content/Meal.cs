namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>How it is eaten, which is the same at every course: from the side, the woods behind, and everybody there who hopes for crumbs.</summary>
internal static class Meal
{
    /// <summary>Where the eater sits then, and how he holds his head.</summary>
    public static readonly Vector3 Seat = new(-1.05f, 0, -1.9f), Looks = new(-30, 144, 0);

    /// <summary>Where the neighbour comes to watch.</summary>
    public static readonly Vector3 Beside = new(.85f, .42f, 4.6f);

    public static readonly Dish.Shot Shot = new(new(-.2f, 2.3f, -2.4f), 11, -10, 15.3f);

    /// <summary>Over his head, where his eyes are on them, slices wait for their turn; the first one is the nearest.</summary>
    public static readonly Vector3[] Served =
        [new(.6f, 3.6f, -2.1f), new(.9f, 4.7f, -1.8f), new(-1.05f, 4.85f, -2), new(-.4f, 3.6f, -2.2f), new(-.15f, 5.5f, -1.7f)];

    /// <summary>Where ducks and fruit drift to, and how they turn.</summary>
    public static readonly (Vector3 Place, float Turn)[] Onlookers =
        [(new(1.25f, 0, -4.15f), -70), (new(.15f, 0, -5), 0), (new(-1.2f, 0, -4.6f), 65), (new(.75f, 0, -4.9f), 0)];

    private const float Portion = 1.5f, Largest = .8f;

    /// <summary>How large a slice is drawn then: a sliver is a proper bite, too.</summary>
    public static float SizeOf(Mesh slice) => MathF.Min(Portion / MathF.Max(slice.Size.X, MathF.Max(slice.Size.Y, slice.Size.Z)), Largest);

    /// <summary>In the eater's head: between the teeth, at the side from which one sees it.</summary>
    private static readonly Vector3 InMouth = new(-.06f, -.37f, .70f);

    private const float Half = 34 * MathF.PI / 180, Rises = 14;

    /// <summary>A last piece of the whole dish, its tip in his mouth.</summary>
    public static SceneObject Bite(Dish dish)
    {
        var (sin, cos) = MathF.SinCos(Half);
        Mesh piece = dish.Food;
        foreach (int side in FigureParts.Sides)
            if (MeshCutter.Cut(piece, new(dish.FromTop ? new(sin, 0, side * cos) : new(sin, side * cos, 0), 0), dish.Inside, out var kept, out _))
                piece = kept;
        var held = Quaternion.Inverse(Angles3.ToRotation(Looks.X, Looks.Y, Looks.Z)) * Angles3.ToRotation(Shot.Pitch, Shot.Heading, Rises);
        return new("Bite", new Transform { LocalPosition = InMouth, LocalRotation = held, LocalScale = Vector3.Zero })
        {
            new SceneObject("Piece", Vector3.Zero, dish.Upright) { new MeshRenderer { Mesh = piece } },
        };
    }
}
