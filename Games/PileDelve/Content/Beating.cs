namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Swells twice a second or more: hurry.</summary>
public sealed class Beating : Component
{
    private const float BeatsPerSecond = 4, Strength = 0.16f;

    protected override void OnUpdate() => Transform.LocalScale = new(1 + Strength * MathF.Sin(Clock.Time * BeatsPerSecond * MathF.Tau));
}
