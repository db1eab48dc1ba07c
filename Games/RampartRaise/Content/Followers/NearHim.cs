namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Who leads the crowd on foot is seen from near, and the shredder's whole face with him wherever he goes.</summary>
internal sealed class NearHim : Component
{
    private const float Distance = 20.3f, Follows = 3.5f;

    /// <summary>How far the picture goes with him to the side, and into the depth.</summary>
    private const float Aside = .35f, Deep = .75f;

    /// <summary>The middle of the picture while he is in the middle of the desk, and how far it goes at most.</summary>
    private static readonly Vector3 Middle = new(.35f, 0, 1.7f), Least = new(-.45f, 0, -.6f), Most = new(.75f, 0, 3.2f);

    /// <summary>Behind the shredder he is seen from nearer by, with the large things that stand there.</summary>
    private const float Passes = 2.6f, HasPassed = 3.8f, Nearer = 7.2f, AsideThere = .75f;
    private static readonly Vector3 Back = new(.3f, 1.1f, 4.7f);

    /// <summary>So many people below something large are seen from so much farther away.</summary>
    private const float Large = 20, Farther = 1.5f, Recedes = 1.5f;

    private Vector3? middle;
    private float distance = Distance;

    protected override void OnLateUpdate()
    {
        if (!FollowersEngine.Exists(out var engine) || engine.PlayerTransform is not { } leader) return;
        var wanted = Vector3.Clamp(Middle + new Vector3(leader.Position.X * Aside, 0, leader.Position.Z * Deep), Least, Most);
        float past = Math.Clamp((leader.Position.Z - Passes) / (HasPassed - Passes), 0, 1);
        wanted = Vector3.Lerp(wanted, Back + new Vector3(leader.Position.X * AsideThere, 0, 0), past);
        middle = middle is { } now ? now.Nearing(wanted, Follows) : wanted;
        int carriers = 0;
        foreach (var one in engine._followers)
            if (one._myLiftPoint is not null) carriers++;
        distance = distance.Nearing(Distance - Nearer * past + Farther * MathF.Min(carriers / Large, 1), Recedes);
        Transform.Position = middle.Value - Transform.Forward * distance;
    }
}
