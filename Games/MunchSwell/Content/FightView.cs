namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Stands behind the eater's shoulder, the farther the larger he has become.</summary>
internal sealed class FightView : Component
{
    public const float Heading = 8;

    private const float Near = 19.5f, PerSize = 3.2f, Usual = 2;

    public required Transform Eater { get; init; }

    public static Vector3 PlaceFor(float size)
    {
        float distance = Near + MathF.Max(size - Usual, 0) * PerSize;
        return new Vector3(1.9f + size * .12f, 2.1f + size * .25f, 4.0f) - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(22, Heading, 0)) * distance;
    }

    protected override void OnLateUpdate() => Transform.LocalPosition = PlaceFor(Eater.LocalScale.X);
}
