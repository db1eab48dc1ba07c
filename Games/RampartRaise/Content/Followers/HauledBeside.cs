namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>What is carried after somebody stays at his left or right, so that neither it nor its carriers hide him from us.</summary>
internal sealed class HauledBeside : Component
{
    private const float Behind = 1.1f, Apart = .8f, Margin = .75f, There = .2f;

    /// <summary>So many bricks come one beside the other, the next ones behind them.</summary>
    private const int Abreast = 5;

    /// <summary>So near to the shredder he means it.</summary>
    private const float Near = 2.4f;

    /// <summary>Between him and the thing are its carriers; the next one on the same side follows it.</summary>
    private const float Carriers = 1.05f, Next = 1.7f, HalfDesk = 3.3f;

    private Transform? place;
    private float lane;
    private int before;
    private Vector3 seat;

    public required Liftable Thing { get; init; }

    /// <summary>How wide it is along x and z.</summary>
    public required Vector2 Sides { get; init; }

    protected override void OnUpdate()
    {
        if (!Thing.BeingLifted || !FollowersEngine.Exists(out var engine) || !engine.JoystickMode || engine.PlayerTransform is not { } leader) return;
        if (place is null) Join(Transform.Position.X < leader.Position.X ? -1 : 1);
        place!.Position = leader.Position + (Thing.ConstructionPart ? seat : BesideHim(leader.Position.X));
        if (Thing.ConstructionPart || engine.Shredder == null) return;
        var goal = engine.Shredder.Transform.Position;
        if (Vector3.Distance(leader.Position, goal) < Near) place.Position = goal;
    }

    private void Join(int side)
    {
        if (Thing.ConstructionPart) seat = SeatOfBrick();
        else
        {
            var others = Scenes.FindAll<HauledBeside>().FindAll(static one => one.place is not null && !one.Thing.ConstructionPart);
            bool isFull = others.Exists(one => one.lane == side) && !others.Exists(one => one.lane == -side);
            lane = isFull ? -side : side;
            before = others.Count(one => one.lane == lane);
        }

        var beside = new SceneObject("Place beside Him");
        Object.Add(beside);
        place = beside.Transform;
        (Thing._playerTransform, Thing._agent!.StoppingDistance) = (place, There);
    }

    /// <summary>At the edge of the desk there is room on one side only.</summary>
    private Vector3 BesideHim(float x)
    {
        float off = Sides.X / 2 + Carriers;
        if (MathF.Abs(x + lane * off) > HalfDesk) lane = -MathF.Sign(x);
        return new(lane * off, 0, before * Next);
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
                goal.Position = goal.Position with { Z = middle.Z + reach.Y };
        }
    }
}
