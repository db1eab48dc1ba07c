namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Caps are broader than those who walk below them. Each of a crowd is seen a little beside where he stands: never in somebody else, nor in something
/// that lies about; what is low he climbs. Belongs around his figure.
/// </summary>
internal sealed class ElbowRoom : Component
{
    /// <summary>Between two of the crowd, and beside whom they follow.</summary>
    private const float Apart = .9f, BesideHim = 1.1f;

    /// <summary>How fast he climbs, and from which height on he is up.</summary>
    private const float Climbs = 14, Up = .1f;

    /// <summary>Below what is carried past he makes himself so small.</summary>
    private const float Ducked = .5f;

    private Jostling jostling = new(step: 6, back: 1.2f, most: 1.3f);
    private float height;

    public required Follower Who { get; init; }

    private static Vector3 SeenAt(Transform one) => one.Position with { Y = 0 };

    protected override void OnLateUpdate()
    {
        if (!FollowersEngine.Exists(out var engine)) return;
        var (here, push, floor) = (SeenAt(Who._animator.Transform), Vector3.Zero, 0f);
        bool carries = Who._myLiftPoint is not null, ducks = false;
        if (carries) push -= jostling.Aside;        // back to where he holds on
        else
            foreach (var one in engine._followers)
                if (one != Who) push += Jostling.Push(here, SeenAt(one._animator.Transform), Apart);
        if (engine.JoystickMode && engine.PlayerTransform is { } leader)
            push += Jostling.Push(here, SeenAt(ClearOfShredder.SeenOf(leader)), BesideHim);
        foreach (var one in Footprint.Everywhere)
        {
            ducks |= !carries && one.IsCarriedOver(here);
            if (!one.IsInTheWay) continue;
            if (one.IsBelow(here, height > Up)) floor = MathF.Max(floor, one.High);
            else if (one.IsInside(here)) push += one.Outside(here) - here;
        }

        jostling.GiveWay(push);
        height = height.Nearing(floor, Climbs);
        Transform.LocalScale = Transform.LocalScale.Nearing(new(1, ducks ? Ducked : 1, 1), Climbs);
        Transform.Position = Transform.Parent!.Position + jostling.Aside + height * Vector3.UnitY;
    }
}
