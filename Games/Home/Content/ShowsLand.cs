namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Whoever comes to pay for land sees what he pays for: the camera steps back, and over to it, until the land is in the picture with him.
/// </summary>
internal sealed class ShowsLand : Component
{
    private const float Near = 1.6f, Far = 4.5f, Over = .28f, Back = 4.5f, PerSecond = 2.2f;

    private readonly List<StandHere> marks = [];
    private Vector3 usual, way;
    private float share;

    public required VirtualCamera Camera { get; init; }
    public required Transform Character { get; init; }

    protected override void OnCreated() => usual = Camera.FollowOffset;

    protected override void OnStarted() => marks.AddRange(Scenes.FindAll<StandHere>(includeInactive: true));

    protected override void OnLateUpdate()
    {
        float wanted = 0;
        foreach (var mark in marks)
        {
            if (mark == null || !mark.Object.IsActive || mark.Place is not { } place) continue;
            float nearness = Math.Clamp((Far - Vector3.Distance(place, Character.Position)) / (Far - Near), 0, 1);
            if (nearness <= wanted) continue;
            wanted = nearness;
            way = way.Nearing((mark.Transform.Position - Character.Position) with { Y = 0 }, PerSecond);
        }

        if (wanted == 0 && share == 0) return;
        share = share.Nearing(wanted, PerSecond);
        if (wanted == 0 && share < .001f) (share, way) = (0, default);
        Camera.FollowOffset = usual + (way * Over - Camera.Transform.Forward * Back) * share;
    }
}
