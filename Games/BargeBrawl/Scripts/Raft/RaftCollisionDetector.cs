/*
 * Turns trigger contacts into two signals: an event for each resource touched, and a reactive
 * property that holds the home island in contact.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Notices what a raft piece touches: things that float, and the island that people are brought to.</summary>
public sealed class RaftCollisionDetector : Component, ITriggerEnter, ITriggerExit
{
    private readonly ReactiveProperty<Option<IHomeIsland>> _currentHomeIsland = new();

    public event Action<IResource>? ResourceDetected;

    public ReadOnlyReactiveProperty<Option<IHomeIsland>> CurrentHomeIsland => _currentHomeIsland;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<IResource>() is { } resource) ResourceDetected?.Invoke(resource);
        // The first island wins: while one is held, entering another changes nothing, and leaving
        // that other one does not clear the value.
        if (other.Get<IHomeIsland>() is { } island && !_currentHomeIsland.Value.HasValue) _currentHomeIsland.Value = island.ToOption();
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Get<IHomeIsland>() is { } island && _currentHomeIsland.Value.Is(island)) _currentHomeIsland.Value = default;
    }
}
