namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Who leads the crowd on foot is seen from near, and with him all of the shredder and of what is carried.</summary>
internal sealed class NearHim : Component
{
    private const float Distance = 20.3f, Follows = 3.5f;

    /// <summary>How far the picture goes with him to the side, and into the depth.</summary>
    private const float Aside = .35f, Deep = .2f;

    /// <summary>The middle of the picture while he is in the middle of the desk, and how far it goes at most.</summary>
    private static readonly Vector3 Middle = new(.35f, 0, 1.4f), Least = new(-.9f, 0, .5f), Most = new(.9f, 0, 3.2f);

    /// <summary>Half of the picture's width for each unit of distance, and what is kept free beside him and his flag.</summary>
    private const float HalfWide = .1455f, Margin = 1.4f;

    /// <summary>So many people below something large are seen from so much farther away.</summary>
    private const float Large = 20, Farther = 1.5f, Recedes = 1.5f;

    private Vector3? middle;
    private float distance = Distance;

    protected override void OnLateUpdate()
    {
        if (!FollowersEngine.Exists(out var engine) || engine.PlayerTransform is not { } leader) return;
        var (him, ahead) = (leader.Position, Transform.Forward);
        var wanted = Vector3.Clamp(Middle + new Vector3(him.X * Aside, 0, him.Z * Deep), Least, Most);
        int carriers = 0;
        var (left, right) = (him.X - Margin, Shredder.RightEdge);
        foreach (var one in engine._followers)
        {
            if (one._myLiftPoint is null) continue;
            carriers++;
            (left, right) = (MathF.Min(left, one.Transform.Position.X), MathF.Max(right, one.Transform.Position.X));
        }

        float shredder = (Shredder.Place.Z - wanted.Z) * ahead.Z, his = (him.Z - wanted.Z) * ahead.Z;
        float both = (right - left) / (2 * HalfWide) - (shredder + his) / 2;
        distance = distance.Nearing(MathF.Max(Distance + Farther * MathF.Min(carriers / Large, 1), both), Recedes);
        float least = right - HalfWide * (distance + shredder), most = left + HalfWide * (distance + his);
        wanted.X = MathF.Min(MathF.Max(wanted.X, least), most);
        middle = middle is { } now ? now.Nearing(wanted, Follows) : wanted;
        Transform.Position = middle.Value - ahead * distance;
    }
}
