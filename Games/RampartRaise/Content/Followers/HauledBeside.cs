namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>What is carried after somebody stays at his left or right, so that neither it nor its carriers hide him from us.</summary>
internal sealed class HauledBeside : Component
{
    private const float Behind = 1.1f, Apart = .8f, There = .2f;

    /// <summary>So many bricks come one beside the other, the next ones behind them.</summary>
    private const int Abreast = 5;

    /// <summary>So near to the shredder he means it.</summary>
    private const float Near = 2.4f;

    /// <summary>Between him and the thing are its carriers; the next one on the same side follows it.</summary>
    private const float Carriers = 1.05f, Next = 1.7f, HalfDesk = 3.3f;

    /// <summary>So far before him it would hide him, and so far beside him it doesn't.</summary>
    private const float Before = 3.4f, HisWidth = .8f, Soft = .6f, Hurries = 7, Still = .002f;

    /// <summary>What he calls for hops to his side, and what comes less far than this stays.</summary>
    private const float HopHeight = .9f, HopSeconds = .45f, Nearly = .5f, NearestToUs = -5.3f;

    private Transform? place;
    private float lane, aside;
    private bool hasCome;
    private int before;
    private Vector3 seat;

    public required Liftable Thing { get; init; }

    /// <summary>The room that it takes up.</summary>
    public required Footprint Ground { get; init; }

    private Vector2 Sides => Ground.Sides;

    protected override void OnUpdate()
    {
        if (!FollowersEngine.Exists(out var engine) || !engine.JoystickMode || engine.PlayerTransform is not { } leader) return;
        if (!hasCome && Thing.IsCalledFor && !Thing.ConstructionPart) ComeTo(leader.Position);
        if (!Thing.BeingLifted) return;
        if (place is null) Join(Transform.Position.X < leader.Position.X ? -1 : 1);
        place!.Position = leader.Position + (Thing.ConstructionPart ? seat : BesideHim(leader.Position.X));
        if (Thing.ConstructionPart || engine.Shredder == null) return;
        PassAside(Transform.Position - leader.Position);
        var goal = engine.Shredder.Transform.Position;
        if (Vector3.Distance(leader.Position, goal) < Near) place.Position = goal;
    }

    /// <summary>Before him it would hide him, and behind him he would hide it.</summary>
    private void ComeTo(Vector3 him)
    {
        hasCome = true;
        float off = Sides.X / 2 + Carriers;
        int side = Transform.Position.X < him.X ? -1 : 1;
        if (MathF.Abs(Transform.Position.X - him.X) > off - Nearly) return;
        foreach (int way in (ReadOnlySpan<int>)[side, -side])
        {
            var beside = new Vector3(him.X + way * off, 0, Math.Clamp(him.Z, NearestToUs, Shredder.Front - Sides.Y / 2));
            if (MathF.Abs(beside.X) > HalfDesk - Sides.X / 2 || !IsFree(beside)) continue;
            Transform.TweenJump(beside, HopHeight, HopSeconds);
            return;
        }
    }

    private bool IsFree(Vector3 at) => !Footprint.Everywhere.Exists(one =>
    {
        var (off, room) = (Vector3.Abs(one.Transform.Position - at), (one.Sides + Sides) / 2);
        return one != Ground && one.IsInTheWay && off.X < room.X && off.Z < room.Y;
    });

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

    /// <summary>As long as it is before him it makes way with all who carry it.</summary>
    private void PassAside(Vector3 way)
    {
        float side = aside != 0 ? MathF.Sign(aside) : way.X < 0 ? -1 : 1, free = Sides.X / 2 + HisWidth;
        float share = Math.Clamp(MathF.Min(-way.Z, Before + way.Z) / Soft, 0, 1);
        aside = aside.Nearing(side * share * Math.Clamp(free - way.X * side, 0, 2 * free), Hurries);
        if (MathF.Abs(aside) < Still) aside = 0;
        Thing._contentTransform!.LocalPosition = new(aside, 0, 0);
    }

    private Vector3 SeatOfBrick()
    {
        int number = Scenes.FindAll<HauledBeside>().Count(static one => one.place is not null && one.Thing.ConstructionPart);
        return new((number % Abreast - Abreast / 2) * Apart, 0, Behind + number / Abreast * Apart);
    }

    /// <summary>Nobody stands in what lies there, nor where it comes down.</summary>
    protected override void OnLateUpdate()
    {
        if (Thing.ConstructionPart || Thing.BeingLifted || !FollowersEngine.Exists(out var engine) || engine.JoystickMode) return;
        foreach (var one in engine._availableFollowers)
            if (Ground.IsInside(one.Transform.Position))
                (one._agent.StoppingDistance, one._agent.Destination) = (There, Ground.Outside(one.Transform.Position));
    }
}
