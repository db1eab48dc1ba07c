namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// The names of the games are there for whoever comes, longest for the first time, and for whoever moves the pointer. Who only looks sees the
/// tree.
/// </summary>
internal sealed class NamesAtRest : Component
{
    private const float Reading = 8, Looking = 5, PerSecond = 7;

    private Vector2 last;
    private float until;
    private CardKeys keys = null!;
    private Button? chosen;

    /// <summary>How much of the names is to be seen.</summary>
    public float Share { get; private set; } = 1;

    protected override void OnCreated() => keys = Object.Require<CardKeys>();

    protected override void OnEnabled()
    {
        bool isNew = ArcadeVisit.Current.LastGame is null;
        (until, Share, last) = (Clock.Time + (isNew ? Reading : Looking), 1, Input.Pointer.Position);
    }

    protected override void OnUpdate()
    {
        if (Input.Pointer.Position != last || keys.Chosen != chosen) until = MathF.Max(until, Clock.Time + Looking);
        (last, chosen) = (Input.Pointer.Position, keys.Chosen);
        Share = Share.Nearing(Clock.Time < until ? 1 : 0, PerSecond);
    }
}
