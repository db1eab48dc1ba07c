namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>Whoever walks beside the tree doesn't push it out of the picture: the view goes only part of the way with him.</summary>
internal sealed class LeansToTree : Component
{
    /// <summary>Of his way aside, and at most so far that he stays well inside a narrow picture.</summary>
    private const float Share = .42f, Most = .85f, MostBack = .5f;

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
