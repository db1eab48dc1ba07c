namespace Quandrel.Home.Pets;

using System.Numerics;
using Quandrel.Application.Pets;
using Quandrel.Shared.PlayerCharacter;

/// <summary>A pet that can live in the home.</summary>
public interface IPetVisualsForHome : IPetVisuals
{
    void SetPositionImmediate(Vector3 position);

    Vector3 GetCurrentPosition();

    /// <summary>Begins its life: following, wandering, digging.</summary>
    void Start();

    void LeavePlayerPoint();

    void CheckForCharacterPointsNearby(ICharacterInterActionPoint referencePoint);
}
