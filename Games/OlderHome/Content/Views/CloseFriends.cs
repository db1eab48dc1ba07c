namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>There is nothing to hunt at home: friends stay so near to him that one sees them together.</summary>
internal sealed class CloseFriends : Component
{
    private const float Leash = 1.7f, LooksEvery = .5f;

    private float next;

    protected override void OnUpdate()
    {
        if ((next -= Clock.Delta) > 0) return;
        next = LooksEvery;
        foreach (var friend in Scenes.FindAll<global::NPC>()) friend.maxDistanceFromPlayer = Leash;
    }
}
