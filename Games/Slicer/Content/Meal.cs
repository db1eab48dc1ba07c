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
}
