namespace Quandrel.TimberFell.PowerUp;

using System.Numerics;
using Quandrel.Utils;

/// <summary>The power-ups that lie in the scene.</summary>
public interface IPowerUpEngine
{
    IPowerUpConfig PowerUpConfig { get; }

    void CollectPowerUp(IPowerUp powerUp);

    void SpawnPowerUp(ShortGuid guid, PowerUpType type, Vector3 position);
}
