namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Small as he begins, he would be lost on the long road, and as a giant he would hide the gates that he must choose from: the picture draws back as
/// he grows.
/// </summary>
internal sealed class StaysNear : Component
{
    private const float Nearest = .68f, PerSize = .57f, Follows = 4;

    private Vector3 far;
    private float share = Nearest;

    public required Transform Runner { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnStarted()
    {
        far = Camera.FollowOffset;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        share = share.Nearing(MathF.Max(Nearest, Runner.LocalScale.X * PerSize), Follows);
        Camera.FollowOffset = far * share;
    }
}
