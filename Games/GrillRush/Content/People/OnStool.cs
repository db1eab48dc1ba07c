/*
 * Moves its object's local height each frame towards 0.46 or 0, as the animator's isSitting flag
 * says.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>Lifts a figure onto its stool while it sits.</summary>
public sealed class OnStool : Component
{
    private const float SeatHeight = 0.46f, Speed = 4;

    public required Animator Animator { get; init; }

    protected override void OnUpdate()
    {
        var place = Transform.LocalPosition;
        float goal = Animator.IsOn("isSitting") ? SeatHeight : 0;
        if (place.Y == goal) return;
        float step = Speed * Clock.Delta;
        // Clamped to what remains, the last step lands exactly on the goal, so the equality test
        // above can hold. The whole way takes 0.46 / 4 = 0.115 seconds.
        Transform.LocalPosition = place with { Y = place.Y + Math.Clamp(goal - place.Y, -step, step) };
    }
}
