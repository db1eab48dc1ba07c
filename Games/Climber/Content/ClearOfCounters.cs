namespace Quandrel.Climbing;

using Quandrel.Runtime;

/// <summary>Hides a name or a sign on the cliff while it would lie on the row at the top of the screen.</summary>
public sealed class ClearOfCounters : Component
{
    /// <summary>In units of the canvas, from the upper edge.</summary>
    private const float Row = 165;

    public required Label Name { get; init; }

    protected override void OnLateUpdate() => Name.Enabled = Height < GameView.Height - Row * GameView.ScaleFactor;

    /// <summary>In the picture.</summary>
    private float Height => Transform is RectTransform ? Transform.Position.Y : Stage.Current.ScreenPoint(Transform.Position).Y;
}
