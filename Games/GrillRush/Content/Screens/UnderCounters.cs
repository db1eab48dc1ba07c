namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>A notice over somebody's head comes down to him where the counters at the top of the picture would cut it off.</summary>
internal sealed class UnderCounters : Component
{
    /// <summary>From the top of the view to the foot of the notice, in canvas units.</summary>
    private const float Counters = 424;

    private float usual;

    protected override void OnCreated() => usual = ((RectTransform)Transform).AnchoredPosition.Y;

    protected override void OnLateUpdate()
    {
        var notice = (RectTransform)Transform;
        float above = Transform.Parent!.Position.Y / GameView.ScaleFactor - (GameView.Height / GameView.ScaleFactor - Counters);
        notice.AnchoredPosition = notice.AnchoredPosition with { Y = usual - MathF.Max(0, above) };
    }
}
