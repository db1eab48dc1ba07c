namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>What is carried after somebody stays so far behind or before him that neither it nor its carriers hide him from us.</summary>
internal sealed class HauledBeside : Component
{
    private const float Behind = 1.1f, Apart = .8f, Margin = .75f, There = .2f;

    /// <summary>So many bricks come one beside the other, the next ones behind them.</summary>
    private const int Abreast = 5;

    /// <summary>Before him a load covers his face up to so far away for each unit of height, less what he stands below it.</summary>
    private const float PerHeight = 1.9f, Below = 1.2f;

    /// <summary>So near to the shredder he means it.</summary>
    private const float Near = 2.4f;

    private Transform? place;
    private float side;
    private Vector3 seat;

    public required Liftable Thing { get; init; }

    /// <summary>How wide it is along x and z.</summary>
    public required Vector2 Sides { get; init; }

    public required float High { get; init; }

    protected override void OnUpdate()
    {
        if (!Thing.BeingLifted || !FollowersEngine.Exists(out var engine) || !engine.JoystickMode || engine.PlayerTransform is not { } leader) return;
        float away = Transform.Position.Z - leader.Position.Z;
        if (place is null)
        {
            var beside = new SceneObject("Place beside Him");
            Object.Add(beside);
            (place, side, seat) = (beside.Transform, away, Thing.ConstructionPart ? SeatOfBrick() : Vector3.Zero);
            (Thing._playerTransform, Thing._agent!.StoppingDistance) = (place, There);
        }

        if (MathF.Abs(away) > Behind) side = away;
        place.Position = leader.Position + (Thing.ConstructionPart ? seat
            : new(0, 0, (side > 0 ? Behind : Below - (Thing._liftOffset + High) * PerHeight) + MathF.CopySign(Sides.Y / 2, side)));
        if (Thing.ConstructionPart || engine.Shredder == null) return;
        var goal = engine.Shredder.Transform.Position;
        if (Vector3.Distance(leader.Position, goal) < Near) place.Position = goal;
    }

    private Vector3 SeatOfBrick()
    {
        int number = Scenes.FindAll<HauledBeside>().Count(static one => one.place is not null && one.Thing.ConstructionPart);
        return new((number % Abreast - Abreast / 2) * Apart, 0, Behind + number / Abreast * Apart);
    }

    /// <summary>Whoever would stand among those who carry it goes beyond them.</summary>
    protected override void OnLateUpdate()
    {
        if (place is null || Thing.ConstructionPart || !Thing.BeingLifted || !FollowersEngine.Exists(out var engine)) return;
        var (middle, reach) = (Transform.Position, Sides / 2 + new Vector2(Margin));
        foreach (var one in engine._availableFollowers)
        {
            if (one._playerTransform is not { } goal || goal == engine.PlayerTransform) continue;
            var off = goal.Position - middle;
            if (MathF.Abs(off.X) < reach.X && MathF.Abs(off.Z) < reach.Y)
                goal.Position = goal.Position with { Z = middle.Z + MathF.CopySign(reach.Y, side) };
        }
    }
}
