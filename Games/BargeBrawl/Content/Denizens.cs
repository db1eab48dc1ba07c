namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A few who live in the open sea. Each comes up where the picture is emptiest, stays there, and is gone before a raft or a swimmer gets near: they
/// bar nobody's way.
/// </summary>
internal sealed class Denizens : Component
{
    private const float Every = .25f, Haste = 16, Size = .86f, Smallest = .12f;

    /// <summary>Seconds ahead at which a raft counts: until the next look and until somebody is gone, it sails on.</summary>
    private const float Notice = .45f;

    /// <summary>Room that each leaves to planks, what drifts, people, others who have come up, ships and whales, the shore, and dolphins.</summary>
    private const float FromPlanks = 2.25f, FromThings = 1.25f, FromPeople = 1.9f, FromOthers = 3.1f, FromCompany = 4.1f, FromShore = 1.8f;
    private const float FromLeaps = 3;

    /// <summary>And to the place that lies behind the name over a raft, as one sees it.</summary>
    private const float FromName = 2.2f;

    private static readonly Vector3 BehindName = new(0, 0, 3.6f);

    /// <summary>And to the middle between the player and whomever he fights, where the balls fly.</summary>
    private const float FromFight = 3.2f;

    /// <summary>Nobody comes up without so much to spare, where he would seem to touch others.</summary>
    private const float Spare = .3f;

    /// <summary>Who is there already puts up with so much less, or he would go up and down all the time.</summary>
    private const float Patience = .55f, PatienceAtEdge = .02f;

    /// <summary>How far each reaches to the sides, and upwards.</summary>
    private const float Half = 1.1f, Tall = 1.15f;

    /// <summary>Where in the picture he is whole, and clear of the counters; beside these there is more room.</summary>
    private const float Edge = .045f, BelowCounters = .80f, HighBeside = .87f, Beside = .28f;

    /// <summary>The same over the button of a defeat.</summary>
    private const float OverButton = .28f;

    /// <summary>Where to look for room, from the middle of the picture.</summary>
    private const float Wide = 6, Near = -6, Far = 13, Step = .8f;

    private readonly SceneObject[] all;
    private readonly bool[] isThere;
    private readonly List<(Vector3 Place, float Room)> taken = [];
    private float next, low;

    public Denizens(SceneObject[] all)
    {
        (this.all, isThere) = (all, new bool[all.Length]);
        foreach (var one in all) one.SetActive(false);
    }

    /// <summary>How large they are, and how much room they need, compared with the largest.</summary>
    public float Share { get; init; } = 1;

    /// <summary>Between these heights of the picture they come up, clear of the words at its foot.</summary>
    public float Low { get; init; } = .15f;

    /// <inheritdoc cref="Low"/>
    public float High { get; init; } = 1;

    /// <summary>How far it is to the next shore.</summary>
    public required Func<Vector2, float> Shore { get; init; }

    /// <summary>Whether somebody is there who has come up.</summary>
    public bool IsNear(Vector3 place, float room)
    {
        for (int i = 0; i < all.Length; i++)
            if (isThere[i] && Vector3.DistanceSquared(all[i].Transform.Position, place) < room * room) return true;
        return false;
    }

    protected override void OnUpdate()
    {
        if (Clock.Time >= next) Look();
        for (int i = 0; i < all.Length; i++)
        {
            if (!all[i].ActiveSelf) continue;
            float size = all[i].Transform.LocalScale.X.Nearing(isThere[i] ? Size : 0, Haste);
            all[i].Transform.LocalScale = new(size);
            if (!isThere[i] && size < Smallest) all[i].SetActive(false);
        }
    }

    private void Look()
    {
        next = Clock.Time + Every;
        var camera = OutputCamera.Main;
        var view = Stage.Current.Camera;
        if (camera == null || new Ray(view.Position, view.Forward).ToHeight(0) is not { } distance) return;
        low = Scenes.Find<BargeBrawlLevelFailedUIRoot>() == null ? Low : OverButton;
        GatherTaken();
        bool isHome = Scenes.Find<Welcoming>() is { HasLanded: true };      // there one looks at those who have landed
        int free = -1;
        for (int i = 0; i < all.Length; i++)
        {
            var place = all[i].Transform.Position;
            isThere[i] = isThere[i] && !isHome && IsWhole(camera, place, PatienceAtEdge) && FindRoom(place) > -Patience * Share;
            if (isThere[i]) taken.Add((place, FromOthers));
            else if (!all[i].ActiveSelf) free = i;
        }

        if (free < 0 || isHome || FindEmptiest(camera, view.Position + view.Forward * distance) is not { } found) return;
        isThere[free] = true;
        (all[free].Transform.Position, all[free].Transform.LocalScale) = (found, new(Smallest));
        all[free].SetActive(true);
    }

    private void GatherTaken()
    {
        taken.Clear();
        var rafts = Scenes.FindAll<RaftBehaviour>();
        var player = rafts.Find(static raft => raft.IsPlayerRaft);
        foreach (var raft in rafts)
        {
            var soon = raft._rigidbody.Velocity * Notice;
            foreach (var piece in raft.Pieces) taken.Add(((piece.Transform.Position + soon) with { Y = 0 }, FromPlanks));
            if (player == null || raft == player) continue;
            taken.Add(((player.Transform.Position + raft.Transform.Position) / 2, FromFight));
            taken.Add((raft.Transform.Position + BehindName, FromName));
        }

        foreach (var thing in Scenes.FindAll<ResourceBehaviour>())
            taken.Add((thing.Transform.Position with { Y = 0 }, thing.Type == ResourceType.Character ? FromPeople : FromThings));
        foreach (var one in Scenes.FindAll<Surfacing>())
            if (one.IsUp) taken.Add((one.Transform.Position with { Y = 0 }, FromCompany));
        foreach (var school in Scenes.FindAll<Dolphins>())
            foreach (var leap in school.Leaps) taken.Add((leap, FromLeaps));
        foreach (var others in Scenes.FindAll<Denizens>())
            for (int i = 0; i < others.all.Length; i++)
                if (others != this && others.isThere[i]) taken.Add((others.all[i].Transform.Position, FromOthers));
    }

    private Vector3? FindEmptiest(OutputCamera camera, Vector3 middle)
    {
        var (found, most) = ((Vector3?)null, Spare);
        for (float x = -Wide; x <= Wide; x += Step)
            for (float z = Near; z <= Far; z += Step)
            {
                var place = new Vector3(middle.X + x, 0, middle.Z + z);
                float room = FindRoom(place);
                if (room > most && IsWhole(camera, place, 0)) (found, most) = (place, room);
            }

        return found;
    }

    /// <summary>What is left of it to the nearest neighbour; negative: too little.</summary>
    private float FindRoom(Vector3 place)
    {
        float room = Shore(new(place.X, place.Z)) - FromShore * Share;
        foreach (var (other, needed) in taken) room = MathF.Min(room, Vector3.Distance(other, place) - needed * Share);
        return room;
    }

    private bool IsWhole(OutputCamera camera, Vector3 place, float slack)
    {
        var (aside, size) = (Vector3.UnitX * Half * Share, new Vector3(GameView.Width, GameView.Height, 1));
        Vector3 left = camera.WorldToScreen(place - aside) / size, right = camera.WorldToScreen(place + aside) / size;
        float high = MathF.Min(High, right.X < Beside || left.X > 1 - Beside ? HighBeside : BelowCounters);
        return left.X > Edge - slack && right.X < 1 - Edge + slack && left.Y > low - slack
            && camera.WorldToScreen(place with { Y = Tall * Share }).Y / GameView.Height < high + slack;
    }
}
