using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Keeps its object beside an anchor, or in its own place without one. Where the world is bent, everything drawn in it is lifted
/// together, so the object needs no lift of its own; screens ask for the points where things appear.
/// </summary>
public sealed class MatchCurvedPosition : Component
{
    public Transform? anchor;

    private Vector3 m_Position, offset;

    /// <summary>Where a point of the flat world is drawn: in the world, or in pixels of the screen.</summary>
    public static Vector3 GetCurvedPosition(Vector3 position, bool uiPosition) =>
        uiPosition ? Stage.Current.CurvedScreenPoint(position) : CurvedWorld.Current.Bend(position);

    public static Vector2 GetCurvedUIPosition(Vector3 position)
    {
        var point = GetCurvedPosition(position, uiPosition: true);
        return new(point.X, point.Y);
    }

    public void RestoreOrignalPosition() => Transform.Position = m_Position;

    protected override void OnStarted()
    {
        m_Position = Transform.Position;
        if (anchor is { } point) offset = point.Position - m_Position;
    }

    protected override void OnLateUpdate() => Transform.Position = anchor is { } point && point.Object != null ? point.Position - offset : m_Position;
}
