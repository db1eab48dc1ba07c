namespace Quandrel.MunchSwell.Content;

using Quandrel.Runtime;

/// <summary>
/// Who stands still turns round to whoever plays him, and who runs away from us shows his cheek; before a boss, half towards that one: his mouth
/// shall be seen.
/// </summary>
internal sealed class GlancingBack : Component
{
    private const float Patience = .45f, PerSecond = 9, Back = 196, Aside = 146, Cheek = 20, Behind = 150;

    private float still, cheek, turn, side = 1;

    public required Animator Moves { get; init; }

    /// <summary>The boss, as soon as there is one.</summary>
    public Transform? Foe { get; set; }

    protected override void OnLateUpdate()
    {
        still = Moves.IsOn("moving") ? 0 : still + Clock.Delta;
        float toUs = Angles3.Difference(0, Back - Transform.Parent!.Angles.Y);
        if (MathF.Abs(toUs) < Behind) side = MathF.Sign(toUs);      // straight behind him both ways are as long
        float goal = still > Patience ? 0 : -side * MathF.Min(MathF.Abs(toUs), Cheek);
        cheek += (goal - cheek) * Clock.Share(PerSecond);
        if (Foe is null) turn = toUs + cheek;
        else turn += Angles3.Difference(turn, Aside) * Clock.Share(PerSecond);
        Transform.LocalAngles = new(0, turn, 0);
    }
}
