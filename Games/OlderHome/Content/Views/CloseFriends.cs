namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Nobody is alone at home: his dog lives there, and friends go through doors with him. Flowers bow out of the way before all of them.
/// </summary>
internal sealed class CloseFriends : Component
{
    /// <summary>Whoever is farther away stands before a door through which he has gone.</summary>
    private const float Lost = 14;
    private const float Beside = 1.4f, LooksEvery = .5f;

    private readonly List<NPC> friends = [];
    private float next;
    private bool hasDog;

    protected override void OnUpdate()
    {
        var places = World.Current.Get<Walkers>().Places;
        places.Clear();
        if ((next -= Clock.Delta) <= 0) FindFriends();
        if (!PlayerController.Exists(out var player)) return;
        var place = player.Transform.Position;
        places.Add(place);
        for (int i = 0; i < friends.Count; i++)
        {
            if (friends[i] == null) continue;
            if (Vector3.Distance(friends[i].Transform.Position, place) > Lost) Fetch(friends[i].agent, place + Side(i));
            places.Add(friends[i].Transform.Position);
        }
    }

    private static Vector3 Side(int number) => new(MathF.Cos(number * 2) * Beside, 0, MathF.Sin(number * 2) * Beside);

    private static void Fetch(WalkAgent friend, Vector3 place)
    {
        friend.Destination = null;
        friend.Warp(place);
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
    }
}
