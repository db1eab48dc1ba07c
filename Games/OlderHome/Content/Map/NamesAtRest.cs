namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The tree is seen first, then come the names of the games.</summary>
internal sealed class NamesAtRest : Component
{
    private const float FirstLook = 1.2f, PerSecond = 9;

    private Vector2 last;
    private float from;

    /// <summary>The pointer has moved since the map came. Until then it lies where something else was pressed, and means none of the toys.</summary>
    public bool IsPointing { get; private set; }

    /// <summary>How much of the names is to be seen.</summary>
    public float Share { get; private set; }

    protected override void OnEnabled() => (IsPointing, Share, from, last) = (false, 0, Clock.Time + FirstLook, Input.Pointer.Position);

    protected override void OnUpdate()
    {
        IsPointing |= Input.Pointer.Position != last;
        last = Input.Pointer.Position;
        Share = Share.Nearing(Clock.Time >= from ? 1 : 0, PerSecond);
    }
}
