namespace Quandrel.BoltTwist.Content;

using Quandrel.Runtime;

/// <summary>Glows around a hole that the lifted screw can go to.</summary>
internal sealed class WaitingHole : Component
{
    private const float BeatsPerSecond = 1.4f, Strength = .1f;

    /// <summary>So near to each other two rings would be one muddle.</summary>
    private const float Apart = .7f;

    public required BoltTwistEngine Engine { get; init; }
    public required ScrewHole Hole { get; init; }

    protected override void OnUpdate()
    {
        bool isWaiting = Engine.SelectedScrew != null && Openings.IsFree(Engine, Hole) && !IsBehindAnother();
        Transform.LocalScale = new(isWaiting ? 1 + Strength * MathF.Sin(Clock.Time * BeatsPerSecond * MathF.Tau) : 0);
    }

    /// <summary>A plank hangs before it, with a hole of its own there.</summary>
    private bool IsBehindAnother()
    {
        if (Hole.MyPlank != null) return false;
        foreach (var hole in Engine.Holes)
        {
            var way = hole.Transform.Position - Transform.Position;
            if (hole.MyPlank != null && MathF.Abs(way.X) + MathF.Abs(way.Y) < Apart && Openings.IsFree(Engine, hole)) return true;
        }

        return false;
    }
}
