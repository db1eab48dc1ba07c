namespace Quandrel.MunchSwell.Content;

using Quandrel.Runtime;

/// <summary>Who stands still turns round to whoever plays him; before a boss, half towards that one: his mouth shall be seen.</summary>
internal sealed class GlancingBack : Component
{
    private const float Patience = .45f, PerSecond = 5, Back = 196, Aside = 98;

    private float still, turn;

    public required Animator Moves { get; init; }

    /// <summary>The boss, as soon as there is one.</summary>
    public Transform? Foe { get; set; }

    protected override void OnLateUpdate()
    {
        still = Moves.IsOn("moving") ? 0 : still + Clock.Delta;
        float goal = Foe is not null ? Aside : still > Patience ? Angles3.Difference(0, Back - Transform.Parent!.Angles.Y) : 0;
        turn += Angles3.Difference(turn, goal) * Clock.Share(PerSecond);
        Transform.LocalAngles = new(0, turn, 0);
    }
}
