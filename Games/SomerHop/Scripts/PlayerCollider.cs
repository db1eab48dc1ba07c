/*
 * Sorts what the body meets: solid things go to OnPlayerLand, where the layer tells floor from
 * seat, and triggers go to LevelEnd or CoinCollected.
 */
namespace Quandrel.SomerHop;

using Quandrel.Runtime;

/// <summary>Tells the game what the jumping body runs into.</summary>
public sealed class PlayerCollider : Component, ICollisionEnter, ITriggerEnter
{
    public required SomerHopPlayer somerHopPlayer;
    /// <summary>
    /// Nothing here clears it, so touching the shore again doesn't call LevelEnd twice.
    /// </summary>
    public bool _levelEndTriggered;

    public void OnCollisionEnter(in Impact impact)
    {
        var other = impact.Other.Object;
        somerHopPlayer.OnPlayerLand(other, floor: other.Layer == Layers.Ground);
    }

    public void OnTriggerEnter(Collider other)
    {
        if (!_levelEndTriggered && other.Object.Get<SomerHopEndLevelTrigger>() != null)
        {
            _levelEndTriggered = true;
            somerHopPlayer.LevelEnd();
        }

        if (other.Object.TryGet<SomerHopCoin>(out var coin)) somerHopPlayer.CoinCollected(coin);
    }
}
