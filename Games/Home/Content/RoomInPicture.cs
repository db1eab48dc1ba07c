namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Leans the picture sideways towards the middle of the garden or room in which the player is, and away from the wall behind it: what stands there is
/// seen whole, and not his corner. Whoever comes to a border is in the middle again, and sees what lies beyond.
/// </summary>
internal sealed class RoomInPicture : Component
{
    /// <summary>Of his way from the middle, and units at most.</summary>
    private const float Share = .4f, Most = .75f;

    /// <summary>The same for who is near the wall behind a room: over that there is only sky.</summary>
    private const float ShareBack = .8f, MostBack = 1.5f;

    /// <summary>Slow: whoever walks through several of them isn't rocked.</summary>
    private const float PerSecond = 1;

    private Vector3 lean;

    public required VirtualCamera[] Cameras { get; init; }
    public required Transform Character { get; init; }
    public required ShowsLand Land { get; init; }

    protected override void OnLateUpdate()
    {
        var before = lean;
        lean = lean.Nearing(Land.IsShowing ? default : Wanted(GroundPlan.OffMiddle(Character.Position)), PerSecond);
        foreach (var camera in Cameras) camera.FollowOffset += lean - before;
    }

    private static Vector3 Wanted(Vector3 off)
    {
        float aside = MathF.Abs(off.X), border = GroundPlan.HalfWidth - aside;
        return new(-MathF.Sign(off.X) * MathF.Min(MathF.Min(aside * Share, Most), border), 0, -Math.Clamp(off.Z * ShareBack, 0, MostBack));
    }
}
