namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Leans the picture sideways towards the middle of the garden or room in which the player is, and away from the wall behind it: what stands there is
/// seen whole, and not his corner. Whoever comes to a border is in the middle again, and sees what lies beyond. It rests as soon as he stands, or
/// what he points at would move away.
/// </summary>
internal sealed class RoomInPicture : Component
{
    /// <summary>Of his way from the middle, and units at most.</summary>
    private const float Share = .4f, Most = .75f;

    /// <summary>The same for who is near the wall behind a room: over that there is only sky.</summary>
    private const float ShareBack = .8f, MostBack = 1.5f;

    /// <summary>Slow: whoever walks through several of them isn't rocked.</summary>
    private const float PerSecond = 1;

    /// <summary>Units a second: nobody walks so slowly.</summary>
    private const float Still = .5f;

    private Vector3 lean, place;

    public required VirtualCamera[] Cameras { get; init; }
    public required Transform Character { get; init; }

    protected override void OnLateUpdate()
    {
        bool walks = Vector3.Distance(place, Character.Position) > Still * Clock.Delta;
        place = Character.Position;
        if (!walks) return;
        var before = lean;
        lean = lean.Nearing(Wanted(GroundPlan.OffMiddle(place)), PerSecond);
        foreach (var camera in Cameras) camera.FollowOffset += lean - before;
    }

    private static Vector3 Wanted(Vector3 off)
    {
        float aside = MathF.Abs(off.X), border = GroundPlan.HalfWidth - aside;
        return new(-MathF.Sign(off.X) * MathF.Min(MathF.Min(aside * Share, Most), border), 0, -Math.Clamp(off.Z * ShareBack, 0, MostBack));
    }
}
