namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// The tree is seen first. Then the names of the games are there for whoever comes for the first time, and for whoever moves the pointer.
/// </summary>
internal sealed class NamesAtRest : Component
{
    private const float FirstLook = 1.2f, Reading = 2.5f, Looking = 1.2f, PerSecond = 9;

    private Vector2 last;
    private float from, until;
    private CardKeys keys = null!;
    private Button? chosen;

    /// <summary>The pointer has moved since the map came. Until then it lies where something else was pressed, and means none of the toys.</summary>
    public bool IsPointing { get; private set; }

    /// <summary>How much of the names is to be seen.</summary>
    public float Share { get; private set; }

    protected override void OnCreated() => keys = Object.Require<CardKeys>();

    protected override void OnEnabled()
    {
        IsPointing = false;
        bool isNew = ArcadeVisit.Current.LastGame is null;
        from = Clock.Time + FirstLook;
        (until, Share, last) = (from + (isNew ? Reading : 0), 0, Input.Pointer.Position);
    }

    protected override void OnUpdate()
    {
        IsPointing |= Input.Pointer.Position != last;
        if (Input.Pointer.Position != last || keys.Chosen != chosen) until = MathF.Max(until, Clock.Time + Looking);
        (last, chosen) = (Input.Pointer.Position, keys.Chosen);
        Share = Share.Nearing(Clock.Time >= from && Clock.Time < until ? 1 : 0, PerSecond);
    }
}
