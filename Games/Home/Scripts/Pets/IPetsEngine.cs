namespace Quandrel.Home.Pets;

using System.Numerics;
using Quandrel.Application.Pets;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Utils;

/// <summary>The scene side of the pet.</summary>
public interface IPetsEngine
{
    /// <summary>Takes the place of the present one.</summary>
    void SpawnMainPet(IPetConfig petConfig, Option<Vector3> position);

    void RemoveMainPet();

    /// <summary>Looks anew where pets can walk.</summary>
    void UpdateNavMesh();

    /// <summary>The player has settled down: the pet looks for a place beside.</summary>
    void CheckForCharacterPointsNearby(ICharacterInterActionPoint referencePoint);

    void LeaveCharacterPoints();

    Option<Vector3> GetCurrentPetPosition();
}
