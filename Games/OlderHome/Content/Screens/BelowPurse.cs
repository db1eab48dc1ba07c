namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>Beside a bubble that stands over something: lowers it as far as its top would lie under the purse.</summary>
internal sealed class BelowPurse : Component
{
    private const float Purse = 136;

    /// <summary>How far over its parent it stands if there is room.</summary>
    public required float Above { get; init; }

    protected override void OnLateUpdate()
    {
        var rect = (RectTransform)Transform;
        float factor = GameView.ScaleFactor, foot = ((RectTransform)Object.Parent!.Transform).ScreenRect.Centre.Y / factor;
        float over = foot + Above + rect.Height - (GameView.Height / factor - Purse);
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = Above - MathF.Max(0, over) };
    }
}
