namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever leads past the shredder on its left is drawn so far beside it that it doesn't hide him. Where he walks stays the same.</summary>
internal sealed class ClearOfShredder : Component
{
    private const float Pace = 8;

    private float aside;

    /// <summary>All that is drawn of him.</summary>
    public required Transform Look { get; init; }

    /// <summary>Where one sees him who leads.</summary>
    public static Transform SeenOf(Transform leader) => leader.Object.TryGet<ClearOfShredder>(out var clear) ? clear.Look : leader;

    protected override void OnLateUpdate()
    {
        var place = Transform.Position;
        aside = aside.Nearing(Shredder.IsPassedAt(place) ? MathF.Min(0, Shredder.LeftInSight - place.X) : 0, Pace);
        Look.Position = place + new Vector3(aside, 0, 0);
    }
}
