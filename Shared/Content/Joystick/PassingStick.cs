namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>For a stick that is there only while it is held: all but goes once one walks, as <see cref="RestingStick"/> does.</summary>
internal sealed class PassingStick : Component
{
    private float heldFor;

    public required CanvasGroup Face { get; init; }

    protected override void OnEnabled() => (heldFor, Face.Alpha) = (0, 1);

    protected override void OnUpdate()
    {
        heldFor += Clock.Delta;
        float goal = heldFor > RestingStick.Found ? RestingStick.Walking / RestingStick.Held : 1;
        Face.Alpha = MathF.Max(goal, Face.Alpha - Clock.Delta / RestingStick.Seconds);
    }
}
