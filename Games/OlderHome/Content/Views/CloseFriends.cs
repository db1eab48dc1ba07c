namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Nobody is alone at home: his dog lives there, and there is nothing to hunt, so friends run along at his sides, and go through doors with him.
/// Where he rests, each finds a place beside him where we see him whole. Flowers bow out of the way before all of them.
/// </summary>
internal sealed class CloseFriends : Component
{
    /// <summary>Whoever is farther away than <see cref="Lost"/> stands before a door through which he has gone.</summary>
    private const float Lost = 14, LooksEvery = .5f, Still = .3f;

    /// <summary>Friends stand in rows: the nearest place is so far aside, the next so much farther; the row behind fills the gaps.</summary>
    private const float Aside = 1.12f, Apart = .95f, Behind = 1.1f, Gap = .47f, Nearer = .1f;
    private const int InRow = 4, Spare = 6;

    /// <summary>Before the steps of the house: beside its door there is only bark.</summary>
    private const float Doorstep = -3.9f;

    private const float Speed = 8, Running = 3.5f, Walking = .05f, Strays = .25f, Stops = .1f, TurnRate = 6;

    /// <summary>A friend has so much room around his middle, and nothing so near before him that it hides him.</summary>
    private const float Middle = .6f, Room = .35f, View = 3;

    /// <summary>Of the picture's width: nearer to its edge he is not seen whole.</summary>
    private const float Edge = .1f;

    private static readonly int Solid = Layers.Everything & ~Layers.Mask(Layers.Ground, Layers.Player, Layers.UI);

    /// <summary>From him to where friends look at him and at us.</summary>
    private static readonly Vector3 BeforeHim = new(0, 0, -2.2f);

    private readonly List<NPC> friends = [];
    private readonly List<Vector3> sides = [];
    private readonly Collider[] touched = new Collider[1];
    private Vector3 last;
    private float next;
    private bool hasDog, rested;

    public required GridManager Grid { get; init; }

    protected override void OnUpdate()
    {
        var walkers = World.Current.Get<Walkers>();
        walkers.Places.Clear();
        bool looks = (next -= Clock.Delta) <= 0;
        if (looks) FindFriends();
        if (PlayerController.Exists(out var player))
        {
            var place = player.Transform.Position;
            bool rests = Vector3.Distance(place, last) < Still * Clock.Delta;
            if (looks || rests != rested || sides.Count < friends.Count) ChooseSides(place, rests);
            (last, rested) = (place, rests);
            walkers.Places.Add(place);
            for (int i = 0; i < friends.Count; i++)
                if (friends[i] != null) Accompany(friends[i], place, PlaceAt(place, sides[i]));
        }

        foreach (var friend in friends)
            if (friend != null) walkers.Places.Add(friend.Transform.Position);
    }

    private void FindFriends()
    {
        next = LooksEvery;
        if (!hasDog && PlayerController.Exists(out _) && Manager.Exists(out var home))
        {
            home.AddPet(OlderCompanions.Of(Pets.Dog));
            hasDog = true;
        }

        friends.Clear();
        friends.AddRange(Scenes.FindAll<NPC>());
        foreach (var friend in friends) friend.Enabled = false;     // he would hunt and roam
    }

    private void ChooseSides(Vector3 player, bool rests)
    {
        sides.Clear();
        for (int i = 0; sides.Count < friends.Count && i < friends.Count + Spare; i++)
            if (!rests || IsFree(PlaceAt(player, Side(i)))) sides.Add(Side(i));
        for (int i = sides.Count; i < friends.Count; i++) sides.Add(Side(i));
    }

    /// <summary>In turn to his right and to his left, as we see him.</summary>
    private static Vector3 Side(int number)
    {
        var (row, column) = Math.DivRem(number, InRow);
        return new((column % 2 == 0 ? 1 : -1) * (Aside + column / 2 * Apart + row % 2 * Gap), 0, row * Behind - Nearer);
    }

    /// <summary>Where the house leaves no room behind the first row, the others stand before it.</summary>
    private Vector3 PlaceAt(Vector3 player, Vector3 side)
    {
        var place = player + side;
        if (Grid.IsInside || place.Z <= Doorstep) return place;
        return place with { Z = MathF.Min(player.Z - Nearer, Doorstep) - (side.Z + Nearer) };
    }

    private bool IsFree(Vector3 place)
    {
        float seen = (Stage.Current.CurvedScreenPoint(place).X + GameView.Beside) / (GameView.Width + 2 * GameView.Beside);
        var middle = place + Vector3.UnitY * Middle;
        return seen is > Edge and < 1 - Edge && Physics.OverlapSphere(middle, Room, touched, Solid) == 0
            && !Physics.Raycast(middle, Stage.Current.Camera.Position - middle, out _, View, Solid);
    }

    private static void Accompany(NPC friend, Vector3 player, Vector3 place)
    {
        var agent = friend.agent;
        (agent.Speed, agent.StoppingDistance) = (Speed, Stops);
        if (Vector3.Distance(friend.Transform.Position, player) > Lost)
        {
            agent.Destination = null;
            agent.Warp(place);
        }
        else if (agent.Destination is not { } goal || Vector3.Distance(goal, place) > Strays) agent.Destination = place;

        float pace = agent.Velocity.Length();
        friend.animator.Set("moving", pace > Walking);
        friend.animator.Set("running", pace > Running);
        if (!agent.HasPath) friend.Transform.TurnTo(player + BeforeHim, Clock.Share(TurnRate));
    }
}
