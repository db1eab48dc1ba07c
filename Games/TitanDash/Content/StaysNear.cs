namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Small as he begins, he would be lost on the long road: the picture draws back only as he grows.</summary>
internal sealed class StaysNear : Component
{
    private const float Nearest = .68f, FullSize = 2.2f;

    private Vector3 far;

    public required Transform Runner { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnStarted()
    {
        far = Camera.FollowOffset;
        OnUpdate();
    }

    protected override void OnUpdate() =>
        Camera.FollowOffset = far * float.Lerp(Nearest, 1, Math.Clamp((Runner.LocalScale.X - 1) / (FullSize - 1), 0, 1));
}
