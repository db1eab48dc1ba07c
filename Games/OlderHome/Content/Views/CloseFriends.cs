namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>
/// There is nothing to hunt at home: friends stay so near to him that one sees them together. Flowers bow out of the way before all of them.
/// </summary>
internal sealed class CloseFriends : Component
{
    private const float Leash = 1.7f, LooksEvery = .5f;

    private readonly List<global::NPC> friends = [];
    private float next;

    protected override void OnUpdate()
    {
        var walkers = World.Current.Get<Walkers>();
        walkers.Places.Clear();
        if (PlayerController.Exists(out var player)) walkers.Places.Add(player.Transform.Position);
        foreach (var friend in friends)
            if (friend != null) walkers.Places.Add(friend.Transform.Position);
        if ((next -= Clock.Delta) > 0) return;
        next = LooksEvery;
        friends.Clear();
        friends.AddRange(Scenes.FindAll<global::NPC>());
        foreach (var friend in friends) friend.maxDistanceFromPlayer = Leash;
    }
}
