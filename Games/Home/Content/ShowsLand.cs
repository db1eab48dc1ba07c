namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Whoever comes to pay for land sees what he pays for: the camera steps back, and over to it, until the land is in the picture with him.
/// </summary>
internal sealed class ShowsLand : Component
{
    private const float Near = 1.6f, Far = 4.5f, Over = .28f, PerSecond = 2.2f;

    /// <summary>A wall before the land would hide it from near by: there the whole room is shown.</summary>
    private const float Back = 4.5f, BackInRoom = 10;

    private readonly List<StandHere> marks = [];
    private Vector3 usual, way;
    private float share, back = Back;

    public required VirtualCamera Camera { get; init; }
    public required Transform Character { get; init; }

    protected override void OnCreated() => usual = Camera.FollowOffset;

    protected override void OnStarted() => marks.AddRange(Scenes.FindAll<StandHere>(includeInactive: true));

    protected override void OnLateUpdate()
    {
        float wanted = 0, wantedBack = back;
        foreach (var mark in marks)
        {
            if (mark == null || !mark.Object.IsActive || mark.Place is not { } place) continue;
            float nearness = Math.Clamp((Far - Vector3.Distance(place, Character.Position)) / (Far - Near), 0, 1);
            if (nearness <= wanted) continue;
            wanted = nearness;
            wantedBack = mark.Where.IsBehindWall ? BackInRoom : Back;
            way = way.Nearing((mark.Transform.Position - Character.Position) with { Y = 0 }, PerSecond);
        }

        if (wanted == 0 && share == 0) return;
        (share, back) = (share.Nearing(wanted, PerSecond), back.Nearing(wantedBack, PerSecond));
        if (wanted == 0 && share < .001f) (share, way) = (0, default);
        Camera.FollowOffset = usual + (way * Over - Camera.Transform.Forward * back) * share;
    }
}
