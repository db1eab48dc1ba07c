namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Who leads the crowd on foot is seen from near, with his crowd in the middle; at the edges of the desk the picture stays on it.</summary>
internal sealed class NearHim : Component
{
    private const float Distance = 18.5f, Ahead = 2.2f, Follows = 3.5f, Share = .85f, ToShredder = .5f,
        HalfWide = 2.2f, Near = -1.4f, Far = 3.9f;

    /// <summary>How far the picture leans from him to the middle of his crowd, and how far at most.</summary>
    private const float ToCrowd = .6f, MostAside = 1;

    /// <summary>From here on the shredder lies behind him, and is no reason to look to the right.</summary>
    private const float BesideShredder = 1.5f, PastShredder = 3;

    /// <summary>So many people below something large are seen from so much farther away.</summary>
    private const float Large = 20, Farther = 3, Recedes = 1.5f;

    private Vector3? middle;
    private float distance = Distance;

    protected override void OnLateUpdate()
    {
        if (!FollowersEngine.Exists(out var engine) || engine.PlayerTransform is not { } leader) return;
        float past = Math.Clamp((leader.Position.Z - BesideShredder) / (PastShredder - BesideShredder), 0, 1);
        var (carriers, toCrowd) = Crowd(leader, engine);
        float aside = leader.Position.X * Share + ToShredder * (1 - past) + Math.Clamp(toCrowd * ToCrowd, -MostAside, MostAside);
        var wanted = new Vector3(Math.Clamp(aside, -HalfWide, HalfWide), 0,
            Math.Clamp(leader.Position.Z + Ahead, Near, Far));
        middle = middle is { } now ? now.Nearing(wanted, Follows) : wanted;
        distance = distance.Nearing(Distance + Farther * MathF.Min(carriers / Large, 1), Recedes);
        Transform.Position = middle.Value - Transform.Forward * distance;
    }

    /// <summary>How many carry something, and how far beside him they are; while nobody does, all of them.</summary>
    private static (int Carriers, float Aside) Crowd(Transform leader, FollowersEngine engine)
    {
        float all = 0, loaded = 0;
        int carriers = 0;
        foreach (var one in engine._followers)
        {
            float off = one.Transform.Position.X - leader.Position.X;
            all += off;
            if (one._myLiftPoint is null) continue;
            loaded += off;
            carriers++;
        }

        return (carriers, carriers > 0 ? loaded / carriers : all / Math.Max(engine._followers.Count, 1));
    }
}
