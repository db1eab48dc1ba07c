using System.Numerics;
using Quandrel.Runtime;

/// <summary>A screen element over something in the world, where the bent world shows it.</summary>
public sealed class Indicator : Component
{
    /// <summary>None: it stays where it is.</summary>
    public Transform? Position;

    /// <summary>Off: what it follows is on the screen itself.</summary>
    public bool UseWorldPos { get; set; } = true;

    /// <summary>In shares of the view.</summary>
    public static Vector2 GetCurvedPosition(Vector3 position)
    {
        var point = Stage.Current.CurvedScreenPoint(position);
        return new Vector2(point.X, point.Y) / GameView.Size;
    }

    public static Vector2 Step(Vector2 a, Vector2 x) => MatchCurvedPosition.Step(a, x);

    protected override void OnLateUpdate()
    {
        if (Position is not { } followed || followed.Object == null) return;
        if (!UseWorldPos) Transform.Position = followed.Position with { Z = Transform.Position.Z };
        else ((RectTransform)Transform).AnchorPoint = GetCurvedPosition(followed.Position);
    }
}
