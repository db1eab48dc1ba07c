namespace Quandrel.MunchSwell.Content;

using Quandrel.Runtime;

/// <summary>Who has stood still for a moment turns round to whoever plays him, but not before a boss.</summary>
internal sealed class GlancingBack : Component
{
    private const float Patience = .45f, PerSecond = 9, Back = 196;

    private float still, turn;

    public required Animator Moves { get; init; }

    public bool IsBeforeBoss { get; set; }

    protected override void OnLateUpdate()
    {
        still = Moves.IsOn("moving") || IsBeforeBoss ? 0 : still + Clock.Delta;
        float goal = still > Patience ? Back - Transform.Parent!.Angles.Y : 0;
        turn += Angles3.Difference(turn, goal) * Clock.Share(PerSecond);
        Transform.LocalAngles = new(0, turn, 0);
    }
}
