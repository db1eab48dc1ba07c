/*
 * Moves and shrinks its object in a repeating tap, worked out from the clock and the place
 * remembered at creation.
 */
namespace Quandrel.Application.Content;

using Quandrel.Runtime;

/// <summary>A hand that taps: down quickly, up slowly, over and over.</summary>
public sealed class TappingFinger : Component
{
    private const float Period = 1.1f, TapShare = 0.22f, Shrink = 0.16f, Lift = 34;

    private System.Numerics.Vector2 place;

    protected override void OnCreated() => place = ((RectTransform)Transform).AnchoredPosition;

    protected override void OnUpdate()
    {
        // With a period of 1.1 seconds, going down takes about 0.24 seconds and coming up 0.86.
        float t = Clock.Time / Period % 1;
        float down = t < TapShare ? t / TapShare : 1 - (t - TapShare) / (1 - TapShare);
        // Eases both ends of the movement: 0.25 becomes about 0.16, while 0, 0.5 and 1 stay as
        // they are.
        down *= down * (3 - 2 * down);
        // Fully down, the hand is at its remembered place with scale 0.84. Setting out from that
        // place each time keeps the offset from adding up.
        Transform.LocalScale = new(1 - Shrink * down);
        ((RectTransform)Transform).AnchoredPosition = place + new System.Numerics.Vector2(Lift * 0.4f, -Lift) * (1 - down);
    }
}
