namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Who is left over has some fun where nothing lies: four hold a napkin, and a fifth one flies. Whoever is called goes, and another takes his place.
/// </summary>
internal sealed class TossedUp : Component
{
    /// <summary>The state of their arms that goes with it.</summary>
    public const string Tosses = "Tosses";

    /// <summary>So many must be free, and so many of the five in their places.</summary>
    private const int Fewest = 9, Enough = 3;

    private const float BetweenLooks = .25f, Near = .3f, There = .08f, Held = .54f, GrowSeconds = .3f;

    /// <summary>How high he flies, how often, and how deep the napkin gives way below him.</summary>
    private const float Height = 1.7f, PerSecond = 1.05f, Gives = .22f;

    /// <summary>From the middle to those who hold it, and to whoever only watches.</summary>
    private const float Company = 1.15f, Watching = 1.75f;

    /// <summary>Before the shredder, so that both are seen; the best one first.</summary>
    private static readonly Vector3[] Places = [new(.1f, 0, -3.5f), new(-1.5f, 0, -3), new(1.5f, 0, -3.9f), new(-.3f, 0, -4.6f), new(0, 0, -1.9f)];

    /// <summary>The first one flies. Nobody stands between him and us.</summary>
    private static readonly Vector3[] Seats = [default, new(-1.02f, 0, -.3f), new(1.02f, 0, -.3f), new(-.7f, 0, .75f), new(.7f, 0, .75f)];

    private readonly Follower?[] players = new Follower?[Seats.Length];
    private readonly SceneObject napkin = new("Napkin", scale: 0) { Desk.Napkin.Drawn() };
    private Vector3? middle;
    private float nextLook, time;
    private bool isOn;

    public required FollowersEngine Engine { get; init; }

    protected override void OnStarted() => Object.Add(napkin);

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + BetweenLooks;
            Look();
        }

        if (isOn) Fly(players[0]!);
    }

    private void Fly(Follower one)
    {
        time += Clock.Delta * PerSecond;
        float share = time % 1, high = 4 * share * (1 - share);
        float low = Held - Gives * MathF.Max(0, 1 - high * 4);
        napkin.Transform.Position = middle!.Value + new Vector3(0, low, 0);
        one._animator.Transform.Position = napkin.Transform.Position + new Vector3(0, high * Height, 0);      // wherever others push his feet
    }

    private void Look()
    {
        for (int i = 0; i < players.Length; i++)
            if (players[i] != null && players[i]!.Busy) Leave(i);
        if (Engine._availableFollowers.Count < Fewest || middle is { } place && !IsClear(place)) middle = null;
        middle ??= Engine._availableFollowers.Count < Fewest ? null : FindPlace();
        for (int i = 0; i < players.Length; i++)
            if (middle is null) Leave(i);
            else if (players[i] == null) players[i] = Call(middle.Value + Seats[i]);
        if (middle is not null) MakeRoom(middle.Value);
        bool isReady = middle is not null && AreThere();
        if (isReady != isOn) Begin(isReady);
        foreach (var one in players)
            if (one != null) one._animator.Set(Tosses, isOn);
    }

    private void Begin(bool isReady)
    {
        isOn = isReady;
        time = 0;
        napkin.Transform.KillTweens();
        napkin.Transform.TweenScale(isOn ? 1 : 0, GrowSeconds).Ease(isOn ? Ease.OutBack : Ease.InQuad);
        if (!isOn) Land();
    }

    /// <summary>The one who flies, and enough of the others to hold the napkin; who is late is told once more.</summary>
    private bool AreThere()
    {
        var (there, canFly) = (0, false);
        for (int i = 0; i < players.Length; i++)
        {
            var seat = middle!.Value + Seats[i];
            var one = players[i];
            bool isThere = one != null && Vector3.Distance(one.Transform.Position, seat) < Near;
            if (isThere) there++;
            canFly |= isThere && i == 0;
            if (one != null && !isThere) Send(one, seat);
        }

        return canFly && there >= Enough;
    }

    /// <summary>The nearest who has nothing in his hands.</summary>
    private Follower? Call(Vector3 seat)
    {
        Follower? nearest = null;
        float least = float.MaxValue;
        foreach (var one in Engine._availableFollowers)
        {
            float way = Vector3.Distance(one.Transform.Position, seat);
            if (way >= least || Array.IndexOf(players, one) >= 0 || one._animator.IsOn(Finds.Brings)) continue;
            (nearest, least) = (one, way);
        }

        if (nearest != null) Send(nearest, seat);
        return nearest;
    }

    private void Leave(int number)
    {
        var one = players[number];
        if (one == null) return;
        one._animator.Set(Tosses, false);
        if (number == 0) Land();
        players[number] = null;
    }

    private void Land()
    {
        if (players[0] != null) players[0]!._animator.Transform.TweenLocalMove(Vector3.Zero, GrowSeconds).Ease(Ease.InQuad);
    }

    /// <summary>Whoever stands in their way goes a few steps back, and nobody comes before them.</summary>
    private void MakeRoom(Vector3 place)
    {
        foreach (var one in Engine._availableFollowers)
        {
            var off = (one.Transform.Position - place) with { Y = 0 };
            if (off.Length() is > Company + Near or < .01f || Array.IndexOf(players, one) >= 0) continue;
            Send(one, place + Vector3.Normalize(off with { Z = MathF.Abs(off.Z) }) * Watching);
        }
    }

    private static void Send(Follower one, Vector3 place) => (one._agent.StoppingDistance, one._agent.Destination) = (There, place);

    private static Vector3? FindPlace()
    {
        foreach (var place in Places)
            if (IsClear(place)) return place;
        return null;
    }

    /// <summary>Nothing lies there that somebody could come for, and nothing is carried through.</summary>
    private static bool IsClear(Vector3 place) => Scenes.FindAll<Liftable>().TrueForAll(thing => thing.ConstructionPart
        || Vector3.Distance(thing.Transform.Position, place) > Company + (thing.BeingLifted ? 0 : ReachOf(thing)));

    private static float ReachOf(Liftable thing) => Vector3.Distance(thing.LiftSlots[0].Position, thing.Transform.Position);
}
