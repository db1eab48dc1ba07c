namespace Quandrel.MunchSwell.Content;

using Quandrel.Runtime;

/// <summary>
/// Who stands still turns round to whoever plays him, and who runs away from us shows his cheek; before a boss, half towards that one: his mouth
/// shall be seen.
/// </summary>
internal sealed class GlancingBack : Component
{
    private const float Patience = .45f, PerSecond = 9, Back = 196, Aside = 146, MostRunning = 112, Behind = 150;

    private float still, turn, side = 1;

    public required Animator Moves { get; init; }

    /// <summary>The boss, as soon as there is one.</summary>
    public Transform? Foe { get; set; }

    protected override void OnLateUpdate()
    {
        still = Moves.IsOn("moving") ? 0 : still + Clock.Delta;
        float toUs = Angles3.Difference(0, Back - Transform.Parent!.Angles.Y);
        if (MathF.Abs(toUs) < Behind) side = MathF.Sign(toUs);      // straight behind him both ways are as long
        float running = side * Math.Clamp(MathF.Abs(toUs) * .7f, 0, MostRunning);
        float goal = Foe is not null ? Aside : still > Patience ? toUs : running;
        turn += Angles3.Difference(turn, goal) * Clock.Share(PerSecond);
        Transform.LocalAngles = new(0, turn, 0);
    }
}
