namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Nobody is alone at home: his dog lives there, and there is nothing to hunt, so friends stay so near to him that one sees them together, and go
/// through doors with him. Flowers bow out of the way before all of them.
/// </summary>
internal sealed class CloseFriends : Component
{
    /// <summary>Whoever is farther away than <see cref="Lost"/> stands before a door through which he has gone.</summary>
    private const float Leash = 1.7f, Lost = 14, LooksEvery = .5f;

    /// <summary>Where friends come in after him: beside him, and the next one beside the first.</summary>
    private static readonly Vector3 FirstPlace = new(1.1f, 0, -.25f), NextPlace = new(.85f, 0, -.3f);

    private readonly List<global::NPC> friends = [];
    private float next;
    private bool hasDog;

    protected override void OnUpdate()
    {
        var walkers = World.Current.Get<Walkers>();
        walkers.Places.Clear();
        if (PlayerController.Exists(out var player))
        {
            walkers.Places.Add(player.Transform.Position);
            Follow(player.Transform.Position);
        }

        foreach (var friend in friends)
            if (friend != null) walkers.Places.Add(friend.Transform.Position);
        if ((next -= Clock.Delta) > 0) return;
        next = LooksEvery;
        if (!hasDog && player != null && global::Manager.Exists(out var home))
        {
            home.AddPet(OlderCompanions.Of(Pets.Dog));
            hasDog = true;
        }

        friends.Clear();
        friends.AddRange(Scenes.FindAll<global::NPC>());
        foreach (var friend in friends) friend.maxDistanceFromPlayer = Leash;
    }

    private void Follow(Vector3 player)
    {
        var place = player + FirstPlace;
        foreach (var friend in friends)
        {
            if (friend == null || Vector3.Distance(friend.Transform.Position, player) < Lost) continue;
            friend.agent.Destination = null;
            friend.agent.Warp(place);
            place += NextPlace;
        }
    }
}
