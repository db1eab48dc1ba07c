/*
 * Remembers the player character whose solid collider entered the zone, until it leaves or the
 * zone is disabled, and publishes it as a reactive option.
 */
namespace Quandrel.TimberFell.TriggerZones;

using Quandrel.Runtime;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.Utils;
using R3;

/// <summary>A place on the ground that knows whether the player stands on it.</summary>
public sealed class PlayerCharacterTriggerZone : Component, ITriggerEnter, ITriggerExit
{
    private readonly ReactiveProperty<Option<PlayerCharacterBehaviour>> _currentPlayerInZone = new();

    public ReadOnlyReactiveProperty<Option<PlayerCharacterBehaviour>> CurrentPlayerInZone => _currentPlayerInZone;

    public void OnTriggerEnter(Collider other)
    {
        if (!other.IsTrigger && other.Get<PlayerCharacterBehaviour>() is { } player) _currentPlayerInZone.Value = player.ToOption();
    }

    public void OnTriggerExit(Collider other)
    {
        // Other objects leaving the zone must not clear the player.
        if (_currentPlayerInZone.Value.Exists(player => player.Object == other.Object)) _currentPlayerInZone.Value = default;
    }

    /// <summary>
    /// Switching the zone off counts as leaving it.
    /// </summary>
    protected override void OnDisabled() => _currentPlayerInZone.Value = default;
}
