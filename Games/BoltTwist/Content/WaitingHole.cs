namespace Quandrel.BoltTwist.Content;

using Quandrel.Runtime;

/// <summary>Glows around a hole that the lifted screw can go to.</summary>
internal sealed class WaitingHole : Component
{
    private const float BeatsPerSecond = 1.4f, Strength = .1f;

    public required BoltTwistEngine Engine { get; init; }
    public required ScrewHole Hole { get; init; }

    protected override void OnUpdate()
    {
        bool isWaiting = Engine.SelectedScrew != null && Openings.IsFree(Engine, Hole);
        Transform.LocalScale = new(isWaiting ? 1 + Strength * MathF.Sin(Clock.Time * BeatsPerSecond * MathF.Tau) : 0);
    }
}
