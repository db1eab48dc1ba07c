namespace Quandrel.TimberFell.PlayerCharacter;

using System.Numerics;
using Quandrel.TimberFell.PowerUp;

/// <summary>Hears what the character does in the scene.</summary>
public interface IPlayerCharacterEngineCallbacks
{
    void OnChopImpact(Vector3 playerPosition);

    void OnCollectPowerUp(IPowerUp powerUp);
}
