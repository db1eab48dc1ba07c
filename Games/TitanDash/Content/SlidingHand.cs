namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>A hand that shows how to steer: to and fro.</summary>
internal sealed class SlidingHand : Component
{
    private const float Way = 95, PerSecond = 2.6f;

    protected override void OnUpdate()
    {
        var rect = (RectTransform)Transform;
        rect.AnchoredPosition = rect.AnchoredPosition with { X = MathF.Sin(Clock.Time * PerSecond) * Way };
    }
}
