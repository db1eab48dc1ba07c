namespace Quandrel.OlderHome;

using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// On a bubble over something: moves it away from the owner as far as the view has room, or it would hide the friends at his side. Its tail stays
/// where it points.
/// </summary>
internal sealed class BesideOwner : Component
{
    private const float Most = 140, Margin = 24;

    public required BubbleFace Face { get; init; }

    protected override void OnLateUpdate()
    {
        if (!PlayerController.Exists(out var owner)) return;
        var rect = (RectTransform)Transform;
        float foot = ((RectTransform)Object.Parent!.Transform).ScreenRect.Centre.X;
        bool isLeft = foot < Stage.Current.CurvedScreenPoint(owner.Transform.Position).X;
        float room = (isLeft ? foot : GameView.Width - foot) / GameView.ScaleFactor - rect.Width / 2 - Margin;
        float aside = Math.Clamp(room, 0, Most) * (isLeft ? -1 : 1);
        rect.AnchoredPosition = rect.AnchoredPosition with { X = aside };
        Face.Tail = -aside / rect.Width;
    }
}
