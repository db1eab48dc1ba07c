namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Who leads the crowd on foot is seen from near, with all around him; at the edges of the desk the picture stays on it.</summary>
internal sealed class NearHim : Component
{
    private const float Distance = 18.5f, Ahead = 2.2f, Follows = 3.5f, Share = .85f, ToShredder = .5f,
        HalfWide = 1.9f, Near = -2.1f, Far = 5;

    private Vector3? middle;

    protected override void OnLateUpdate()
    {
        if (!FollowersEngine.Exists(out var engine) || engine.PlayerTransform is not { } leader) return;
        var wanted = new Vector3(Math.Clamp(leader.Position.X * Share + ToShredder, -HalfWide, HalfWide), 0,
            Math.Clamp(leader.Position.Z + Ahead, Near, Far));
        middle = middle is { } now ? now.Nearing(wanted, Follows) : wanted;
        Transform.Position = middle.Value - Transform.Forward * Distance;
    }
}
