using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Keeps its object beside an anchor, or in its own place without one. Where the world is bent, everything drawn in it is lifted
/// together, so the object needs no lift of its own; screens ask for the points where things appear.
/// </summary>
public sealed class MatchCurvedPosition : Component
{
    private const float BetweenUpdates = 1;

    public Transform? anchor;

    /// <summary>Moves only when the player touches the older home, and once a second if that is wanted too.</summary>
    public bool matchOnTapDown, constantUpdate;

    private Vector3 m_Position, offset;

    /// <summary>Where a point of the flat world is drawn: in the world, or in pixels of the screen.</summary>
    public static Vector3 GetCurvedPosition(Vector3 position, bool uiPosition) =>
        uiPosition ? Stage.Current.CurvedScreenPoint(position) : CurvedWorld.Current.Bend(position);

    public static Vector2 GetCurvedUIPosition(Vector3 position)
    {
        var point = GetCurvedPosition(position, uiPosition: true);
        return new(point.X, point.Y);
    }

    /// <summary>In each part 1 from a limit on, and 0 below it.</summary>
    public static Vector2 Step(Vector2 a, Vector2 x) => new(a.X <= x.X ? 1 : 0, a.Y <= x.Y ? 1 : 0);

    public void RestoreOrignalPosition() => Transform.Position = m_Position;

    protected override void OnStarted()
    {
        m_Position = Transform.Position;
        if (anchor is { } point) offset = point.Position - m_Position;
        if (matchOnTapDown) World.Current.Get<HomeTouch>().Began += Match;
        if (constantUpdate) MatchNowAndThen(DestroyToken).Forget();
    }

    protected override void OnLateUpdate()
    {
        if (!matchOnTapDown) Match();
    }

    protected override void OnDisabled() => World.Current.Get<HomeTouch>().Began -= Match;

    private void Match() => Transform.Position = anchor is { } point && point.Object != null ? point.Position - offset : m_Position;

    private async Task MatchNowAndThen(CancellationToken ct)
    {
        while (true)
        {
            await Wait.Seconds(BetweenUpdates, ct);
            Match();
        }
    }
}
