namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The figure that the player walks through the home and the hub. Without one in the scene nothing happens.</summary>
public interface IPlayerCharacterController
{
    void SetupFromCurrentScene(Vector3 startingPosition);

    /// <summary>What is absent stays as it is, but a new skin comes without a hat.</summary>
    void UpdatePlayerCharacterVisuals(Option<HatId> equippedHatId, Option<string> equippedSkinId);

    /// <summary>Shows the character from the camera that follows it.</summary>
    void ActivateCharacterCamera();

    /// <summary>Lets that camera follow something else; none brings it back to the character.</summary>
    void SetCharacterCameraTarget(Option<Transform> target);

    ReadOnlyReactiveProperty<bool> IsCharacterMoving { get; }

    /// <summary>Where the character sits or lies.</summary>
    ReadOnlyReactiveProperty<Option<ICharacterInterActionPoint>> CurrentInteractionPoint { get; }

    Option<Vector3> GetCharacterPosition();

    Option<Transform> GetCharacterTransform();

    /// <summary>The character stands still while the player builds.</summary>
    void SetBuilderMode(bool isInBuilderMode);

    /// <summary>Lets the character vanish towards the entry of a game.</summary>
    void GoIntoGame(Vector3 position);
}
