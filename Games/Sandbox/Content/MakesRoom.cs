namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Something that is only to be looked at: it sinks into the sand before whoever walks there or would be hidden by it, and where the picture would
/// cut it.
/// </summary>
internal sealed class MakesRoom : Component
{
    private const float Half = .5f, Pace = 9;

    /// <summary>Smaller it is not seen: a tiny house tells nothing.</summary>
    private const float Least = .35f;

    /// <summary>So far beside it and before it somebody is free, and so far beyond it for each unit of its height.</summary>
    private const float Beside = 1.2f, Before = -.95f, Beyond = 1.7f;

    /// <summary>The share of the picture's height that the bag and its keys cover.</summary>
    private const float Bag = .2f;

    private float size;

    public required Transform[] Walkers { get; init; }
    public required float Tall { get; init; }

    protected override void OnUpdate()
    {
        bool isFree = Vantage.IsWhole(Transform.Position, Half)
            && Stage.Current.CurvedScreenPoint(Transform.Position - Vantage.Ahead * Half).Y > GameView.Height * Bag;
        foreach (var walker in Walkers) isFree &= !IsInTheWayOf(walker);
        size = (isFree ? MathF.Max(size, Least) : size).Nearing(isFree ? 1 : 0, Pace);
        Transform.LocalScale = new(size < Least ? 0 : size);
    }

    private bool IsInTheWayOf(Transform walker)
    {
        var way = walker.Position - Transform.Position;
        float beyond = Vector3.Dot(way, Vantage.Ahead);
        return MathF.Abs(Vector3.Dot(way, Vantage.Right)) < Beside && beyond > Before && beyond < Beyond * Tall && walker.LocalScale.X > Least;
    }
}
