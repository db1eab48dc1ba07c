namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>Whoever walks beside the tree doesn't push it out of the picture: the view goes only part of the way with him.</summary>
internal sealed class LeansToTree : Component
{
    /// <summary>Of his way aside, and at most so far that in a narrow picture there is room for a friend on either side of him.</summary>
    private const float Share = .3f, Most = .5f, MostBack = .5f;

    private float leans;

    public required VirtualCamera Shot { get; init; }
    public required Transform Walker { get; init; }

    protected override void OnUpdate()
    {
        float wanted = Math.Clamp(-Walker.Position.X * Share, -MostBack, Most);
        Shot.FollowOffset = Shot.FollowOffset with { X = Shot.FollowOffset.X + wanted - leans };
        leans = wanted;
    }
}
