namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Lets a ball sink along a shaft, and fills the shaft above it, as far as a slider says.</summary>
public sealed class DepthGauge : Component
{
    public required SliderBar Slider { get; init; }
    public required Image Fill { get; init; }
    public required RectTransform Ball { get; init; }

    protected override void OnLateUpdate()
    {
        Fill.FillAmount = Slider.Share;
        Ball.AnchoredPosition = new(0, -Slider.Share * ((RectTransform)Transform).Height);
    }
}
