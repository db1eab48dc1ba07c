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

    private const float Step = 6, Back = 1.2f, Most = 1.3f, Climbs = 14;

    private Vector3 aside;
    private float height;

    public required Follower Who { get; init; }

    private Vector3 Seen => Who._animator.Transform.Position with { Y = 0 };

    protected override void OnLateUpdate()
    {
        if (!FollowersEngine.Exists(out var engine)) return;
        var (here, push, floor) = (Seen, Vector3.Zero, 0f);
        foreach (var one in engine._followers)
            if (one != Who) push += Away(one._animator.Transform.Position, Apart);
        if (engine.JoystickMode && engine.PlayerTransform is { } leader) push += Away(leader.Position, BesideHim);
        foreach (var one in HauledBeside.Everything)
        {
            if (one.Thing.ConstructionPart || one.Thing.BeingLifted) continue;
            if (one.IsBelow(here)) floor = MathF.Max(floor, one.High);
            else if (one.IsInside(here)) push += one.Outside(here) - here;
        }

        aside += (push * Step - aside * Back) * Clock.Delta;
        if (aside.Length() > Most) aside = Vector3.Normalize(aside) * Most;
        height = height.Nearing(floor, Climbs);
        Transform.Position = Transform.Parent!.Position + aside + height * Vector3.UnitY;

        Vector3 Away(Vector3 other, float room)
        {
            var off = here - (other with { Y = 0 });
            float near = off.Length();
            return near > 0 && near < room ? off / near * (room - near) : default;
        }
    }
}
