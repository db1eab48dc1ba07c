namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Whoever walks beside the tree doesn't push it out of the picture: the view goes only part of the way with him. It doesn't follow him up the
/// steps either, or his friends who wait before them would stand below its lower edge.
/// </summary>
internal sealed class LeansToTree : Component
{
    /// <summary>Of his way aside, and at most so far that in a narrow picture there is room for a friend on either side of him.</summary>
    private const float Share = .3f, Most = .5f, MostBack = .5f;

    /// <summary>Where the view stops on the way to the door, and how far he can go on from there.</summary>
    private const float Steps = -4.6f, House = 3;

    private Vector3 leans;

    public required VirtualCamera Shot { get; init; }
    public required Transform Walker { get; init; }

    protected override void OnUpdate()
    {
        var wanted = new Vector3(Math.Clamp(-Walker.Position.X * Share, -MostBack, Most), 0, Math.Clamp(Steps - Walker.Position.Z, -House, 0));
        Shot.FollowOffset += wanted - leans;
        leans = wanted;
    }
}
