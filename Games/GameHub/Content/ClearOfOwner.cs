namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Belongs on the canvas of words that stay for long: they fade while the owner walks behind them, or he would lose himself.</summary>
internal sealed class ClearOfOwner : Component
{
    private const float FaceHigh = .95f, SharePerSecond = 10, Margin = 24;

    private SceneObject? owner;
    private bool isBehind;

    public required RectTransform Bubble { get; init; }
    public required CanvasGroup Group { get; init; }

    protected override void OnLateUpdate()
    {
        if (owner == null) owner = Scenes.FindTagged("Player");
        if (owner == null) return;
        // Once they are gone he has to come out a little farther, or they would flicker at their edge.
        var room = Bubble.ScreenRect.Grow(isBehind ? Margin * GameView.ScaleFactor : 0);
        isBehind = IsIn(room, owner.Transform.Position) || IsIn(room, owner.Transform.Position + new Vector3(0, FaceHigh, 0));
        Group.Alpha = Group.Alpha.Nearing(isBehind ? 0 : 1, SharePerSecond);
    }

    private static bool IsIn(Rect room, Vector3 place)
    {
        var seen = Stage.Current.CurvedScreenPoint(place);
        return room.Contains(new(seen.X, seen.Y));
    }
}
