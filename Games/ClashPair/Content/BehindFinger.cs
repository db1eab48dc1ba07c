namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lies on what has been drawn already: the cells before the finger are needed, and whoever walks keeps his head free.</summary>
public sealed class BehindFinger : Component
{
    private const float Back = 1.1f, BackOverWalker = 2.2f, Soft = 16;

    public required GridManager Grid { get; init; }

    protected override void OnLateUpdate()
    {
        if (Grid.Line is not [.., var before, var last]) return;
        var way = Stage.Current.ScreenPoint(before.Transform.Position) - Stage.Current.ScreenPoint(last.Transform.Position);
        var place = (RectTransform)Transform;
        var wanted = new Vector2(way.X, way.Y) / GameView.ScaleFactor * (Grid.Line.Count > 2 ? Back : BackOverWalker);
        place.AnchoredPosition = Grid.Line.Count > 2 ? place.AnchoredPosition.Nearing(wanted, Soft) : wanted;
    }
}
