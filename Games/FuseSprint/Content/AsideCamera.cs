namespace Quandrel.FuseSprint.Content;

using Quandrel.Runtime;

/// <summary>Goes only part of the way to the side with whom it follows: so one sees where on the track he is, and
/// both gates whole.</summary>
internal sealed class AsideCamera : Component
{
    public required VirtualCamera Shot { get; init; }

    /// <summary>1 goes all the way.</summary>
    public float Share { get; init; } = .36f;

    private float aside;

    protected override void OnCreated() => aside = Shot.FollowOffset.X;

    protected override void OnLateUpdate()
    {
        if (Shot.Follow is { } followed && followed.Object != null)
            Shot.FollowOffset = Shot.FollowOffset with { X = aside - followed.Position.X * (1 - Share) };
    }
}
