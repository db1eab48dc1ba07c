namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs between somebody who waits for the train and what is drawn of him: he is seen clear of its buffers and of his neighbours, and jumps on
/// from there.
/// </summary>
internal sealed class StandsClear : Component
{
    private const float Pace = 8, OverWheels = .5f;

    /// <summary>So much farther from the middle of the rails than where he is fetched, as a share of that: along them, up, and aside.</summary>
    private static readonly Vector3 Farther = new(.35f, -1, .9f);

    /// <summary>Where the rails lead towards us, one stands before the other.</summary>
    private static readonly Vector3 FartherInLine = new(1, -1, .9f);

    private Vector3? waits;
    private float share = 1;

    /// <summary>He jumps on, and is so high by now that he hides nothing of the engine.</summary>
    public bool IsAloft { get; private set; }

    protected override void OnLateUpdate()
    {
        var guest = Transform.Parent!;
        var from = waits ??= guest.LocalPosition;
        if (guest.LocalPosition != from) share = share.Nearing(0, Pace);
        IsAloft = guest.LocalPosition.Y > from.Y + OverWheels;
        var stop = guest.Parent!;
        Transform.Position = guest.Position + stop.ToWorldDirection(from * (stop.LocalRotation.IsIdentity ? Farther : FartherInLine)) * share;
    }
}
