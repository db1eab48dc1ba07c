/*
 * Spawns power-ups from templates matched by type and keeps the living ones in a list, in which
 * CollectPowerUp later finds them by reference. A type without a template spawns nothing.
 */
namespace Quandrel.TimberFell.PowerUp;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <inheritdoc cref="IPowerUpEngine"/>
public sealed class PowerUpEngine : Component, IPowerUpEngine
{
    public required PowerUpConfig _powerUpConfig;
    public required Template<PowerUpBehaviour>[] _powerUpTemplates;

    private readonly List<PowerUpBehaviour> _instantiatedPowerUps = [];

    public IPowerUpConfig PowerUpConfig => _powerUpConfig;

    public void CollectPowerUp(IPowerUp powerUp)
    {
        // A power-up that was already collected is no longer in the list, so a second call for it
        // does nothing.
        int place = _instantiatedPowerUps.FindIndex(one => ReferenceEquals(one, powerUp));
        if (place < 0) return;
        _instantiatedPowerUps[place].PlayCollectionAndDestroy();
        _instantiatedPowerUps.RemoveAt(place);
    }

    public void SpawnPowerUp(ShortGuid guid, PowerUpType type, Vector3 position)
    {
        if (Array.Find(_powerUpTemplates, template => template.Inert.Type == type) is not { } template) return;
        var powerUp = template.Create(position, Quaternion.Identity, Object);
        powerUp.SetGuid(guid);
        _instantiatedPowerUps.Add(powerUp);
    }
}
