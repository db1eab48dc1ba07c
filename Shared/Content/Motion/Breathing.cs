namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Swells and shrinks around the size it was built with: gently, to be noticed, or like a heart that says hurry.</summary>
public sealed class Breathing : Component
{
    private System.Numerics.Vector3 size;

    /// <summary>In shares of its size.</summary>
    public float Amount { get; init; } = .1f;

    public float PerSecond { get; init; } = .8f;

    /// <summary>Four times a second: time is short.</summary>
    public static Breathing InHaste() => new() { Amount = .16f, PerSecond = 4 };

    protected override void OnCreated() => size = Transform.LocalScale;

    protected override void OnUpdate() => Transform.LocalScale = size * (1 + Amount * MathF.Sin(Clock.Time * PerSecond * MathF.Tau));
}
