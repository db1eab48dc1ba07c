namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Who leads the crowd on foot is seen from near, with his crowd in the middle; at the edges of the desk the picture stays on it.</summary>
internal sealed class NearHim : Component
{
    private const float Distance = 18.5f, Ahead = 2.2f, Follows = 3.5f, Share = .85f, ToShredder = .5f,
        HalfWide = 1.9f, Near = -2.1f, Far = 5;

    /// <summary>How far the picture leans from him to the middle of his crowd, and how far at most.</summary>
    private const float ToCrowd = .6f, MostAside = 1;

    /// <summary>From here on the shredder lies behind him, and is no reason to look to the right.</summary>
    private const float BesideShredder = 1.5f, PastShredder = 3;

    private Vector3? middle;

    protected override void OnLateUpdate()
    {
        if (!FollowersEngine.Exists(out var engine) || engine.PlayerTransform is not { } leader) return;
        float past = Math.Clamp((leader.Position.Z - BesideShredder) / (PastShredder - BesideShredder), 0, 1);
        float aside = leader.Position.X * Share + ToShredder * (1 - past) + Math.Clamp(ToCrowdFrom(leader, engine) * ToCrowd, -MostAside, MostAside);
        var wanted = new Vector3(Math.Clamp(aside, -HalfWide, HalfWide), 0,
            Math.Clamp(leader.Position.Z + Ahead, Near, Far));
        middle = middle is { } now ? now.Nearing(wanted, Follows) : wanted;
        Transform.Position = middle.Value - Transform.Forward * Distance;
    }

    private static float ToCrowdFrom(Transform leader, FollowersEngine engine)
    {
        float sum = 0;
        foreach (var one in engine._followers) sum += one.Transform.Position.X - leader.Position.X;
        return sum / Math.Max(engine._followers.Count, 1);
    }
}
