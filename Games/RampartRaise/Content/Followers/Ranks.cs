namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Those who follow somebody on foot stand in rows, each looking past the shoulders before him, as near to him as there is room and never between him
/// and us. Around them all goes a chain of those who tidy by themselves: from the front of the desk to the shredder's mouth, and back for more.
/// </summary>
internal sealed class Ranks : Component
{
    private const float BetweenLooks = .25f, There = .15f;

    /// <summary>The rows, as broad as the picture is there; between their ends, and from one to the next.</summary>
    private const float Near = -4.4f, Far = 3.1f, Beside = .86f, Deep = .74f, Middle = .35f, HalfNear = 1.9f, HalfFar = 2.6f;

    /// <summary>From here on there is room beside the shredder only; behind it wait those who find none.</summary>
    private const float BeforeShredder = .2f, BesideShredder = -.6f, BehindShredder = 3.2f;

    /// <summary>Nobody stands so near beside him, before him and behind him, nor so near to what is carried.</summary>
    private const float HisWidth = 1, BeforeHim = 2.1f, BehindHim = .55f, Carriers = .75f;

    /// <summary>Somewhere else it must be so much nearer to him; his own way there counts less.</summary>
    private const float Worth = 1.1f, OwnWay = .5f;

    /// <summary>So often the chain goes round, and so far others keep from it. Who is near his place in it strolls, who falls behind runs.</summary>
    private const float PerSecond = .05f, FromChain = .6f, Strolls = 1.1f, FallsBehind = .7f;

    /// <summary>Who goes by may come so near before him.</summary>
    private const float Passing = 1.45f;

    /// <summary>Every second one goes in it, from this one on, as long as there is room.</summary>
    private const int First = 9, MostInChain = 17;

    /// <summary>One in so many of the others has found something as well.</summary>
    private const int Finder = 4;

    private readonly HaulersWay way = new();
    private readonly List<Member> members = [];
    private readonly Vector3[] places = [.. Rows()];
    private readonly bool[] isTaken;
    private float nextLook;

    public Ranks() => isTaken = new bool[places.Length];

    public required FollowersEngine Engine { get; init; }

    /// <summary>Nothing is left to do for anybody.</summary>
    public required Func<bool> IsOver { get; init; }

    protected override void OnUpdate()
    {
        if (Engine.PlayerTransform is not { } leader) return;
        while (members.Count < Engine._followers.Count) Join(Engine._followers[members.Count]);
        var him = leader.Position;
        way.Lay();
        if (Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + BetweenLooks;
            FallIn(him);
        }

        March(him);
        foreach (var one in members)
            if (!one.Who.Busy && !one.Who._animator.IsOn("moving")) one.Who.Transform.LookAt(him with { Y = one.Who.Transform.Position.Y });
    }

    private void Join(Follower who)
    {
        var goal = new SceneObject("Place");
        Object.Add(goal);
        goal.Transform.Position = who.Transform.Position;
        (who._playerTransform, who._defaultStoppingDistance, who._agent.StoppingDistance) = (goal.Transform, There, There);
        int number = members.Count;
        var finds = who._animator.Object.Require<Finds>();
        finds.IsBusy = number % Finder == 0;
        members.Add(new(who, goal.Transform, finds, number % 2 == 1 && number is >= First and < First + 2 * MostInChain));
    }

    private void FallIn(Vector3 him)
    {
        bool isOver = IsOver();
        for (int i = 0; i < places.Length; i++) isTaken[i] = !IsFree(places[i], him) || !isOver && way.IsNear(places[i], FromChain);
        foreach (var one in members)
        {
            one.Marches = one.InChain && !one.Who.Busy && !isOver;
            if (isOver) one.Finds.IsBusy = false;
            if (one.Who.Busy || one.Marches || one.Place >= 0 && isTaken[one.Place]) one.Place = -1;
            if (one.Place >= 0) isTaken[one.Place] = true;
        }

        foreach (var one in members)
        {
            if (one.Who.Busy || one.Marches) continue;
            int best = -1;
            float least = one.Place < 0 ? float.MaxValue : Cost(one.Place, one) - Worth;
            for (int i = 0; i < places.Length; i++)
                if (!isTaken[i] && Cost(i, one) is var cost && cost < least) (best, least) = (i, cost);
            if (best < 0) continue;
            if (one.Place >= 0) isTaken[one.Place] = false;
            isTaken[best] = true;
            one.Place = best;
            one.Goal.Position = places[best];
        }

        float Cost(int place, Member one) =>
            Vector3.Distance(places[place], him) + OwnWay * Vector3.Distance(places[place], one.Who.Transform.Position);
    }

    /// <summary>One behind the other, and around whatever lies there.</summary>
    private void March(Vector3 him)
    {
        int marching = 0, number = 0;
        foreach (var one in members)
            if (one.Marches) marching++;
        foreach (var one in members)
        {
            if (one.Who.Busy) continue;
            one.Who._agent.Speed = one.Who._defaultSpeed;
            if (!one.Marches) continue;
            float share = (Clock.Time * PerSecond + (float)number++ / marching) % 1;
            one.Finds.IsBusy = share < way.AtShredder;
            var at = Past(him, way.At(share));
            foreach (var thing in Footprint.Everywhere)
                if (thing.IsInTheWay && thing.IsInside(at)) at = thing.Outside(at);
            one.Goal.Position = at;
            if (Vector3.Distance(at, one.Who.Transform.Position) < FallsBehind) one.Who._agent.Speed = Strolls;
        }
    }

    /// <summary>They pass behind him, or so far before him that one sees his face over their caps.</summary>
    private static Vector3 Past(Vector3 him, Vector3 at)
    {
        var off = at - him;
        if (MathF.Abs(off.X) > HisWidth || off.Z is < -Passing or > BehindHim) return at;
        return at with { Z = him.Z + (off.Z < -Passing / 2 ? -Passing : BehindHim) };
    }

    private static bool IsFree(Vector3 place, Vector3 him)
    {
        var off = place - him;
        if (MathF.Abs(off.X) < HisWidth && off.Z is > -BeforeHim and < BehindHim) return false;
        foreach (var thing in Footprint.Everywhere)
        {
            if (thing.IsInTheWay && thing.IsInside(place)) return false;
            if (thing.Thing.ConstructionPart || !thing.Thing.BeingLifted) continue;
            var beside = Vector3.Abs(place - thing.Transform.Position);
            if (beside.X < thing.Sides.X / 2 + Carriers && beside.Z < thing.Sides.Y / 2 + Carriers) return false;
        }

        return true;
    }

    private static IEnumerable<Vector3> Rows()
    {
        int row = 0;
        for (float z = Near; z < Far; z += Deep, row++)
        {
            float half = float.Lerp(HalfNear, HalfFar, MathF.Min(1, (z - Near) / -Near));
            for (float x = -half + row % 2 * Beside / 2; x <= half; x += Beside)
                if (z < BeforeShredder || Middle + x < BesideShredder) yield return new(Middle + x, 0, z);
        }

        for (float x = 0; x < HalfFar; x += Beside) yield return new(x, 0, BehindShredder);
    }

    private sealed class Member(Follower who, Transform goal, Finds finds, bool inChain)
    {
        public Follower Who => who;
        public Transform Goal => goal;
        public Finds Finds => finds;
        public bool InChain => inChain;
        public bool Marches { get; set; }
        public int Place { get; set; } = -1;
    }
}
