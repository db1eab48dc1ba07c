namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Before the diver all the way down, near enough to see his face, with the flume behind him. It stays above the water.</summary>
public sealed class DiveShot : Component
{
    private const float Lowest = 1.9f;

    private static readonly Vector3 Beside = new(.9f, 3.2f, 6), Middle = new(0, 1.5f, 0);

    public required Transform Diver { get; init; }

    protected override void OnEnabled() => Look();

    protected override void OnLateUpdate() => Look();

    private void Look()
    {
        var at = Diver.Position with { Y = MathF.Max(0, Diver.Position.Y) };
        var seat = at + Beside;
        Transform.Position = seat with { Y = MathF.Max(Lowest, seat.Y) };
        Transform.LookAt(at + Middle);
    }
}
