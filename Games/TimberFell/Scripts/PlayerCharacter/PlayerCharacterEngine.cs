/*
 * Joins the controller to the character's parts in the scene: commands go down to the body, the
 * log stack and the effects, and what the body reports comes back up. SetupCharacter makes this
 * class the body's listener, and SetupCallbacks names who hears it in turn; reports before that
 * are dropped. Boost flags become speeds here, taken from the authored config.
 */
namespace Quandrel.TimberFell.PlayerCharacter;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Hats;
using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.WoodLogs;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IPlayerCharacterEngine"/>
public sealed class PlayerCharacterEngine : Component, IPlayerCharacterEngine, PlayerCharacterBehaviour.ICallbacks
{
    private const string PropSlot = "Prop Slot";

    public required PlayerCharacterConfig _playerCharacterConfig;
    public required PlayerCharacterBehaviour _playerCharacterBehaviour;
    public required WoodLogCollectionStack _woodLogCollectionStack;
    public required Particles _upgradeParticleSystem;
    public required WaypointGuideCompass _waypointGuideCompass;
    public required SceneObject _powerupEffect;

    private Option<IPlayerCharacterEngineCallbacks> _callbacks;

    public IPlayerCharacterConfig PlayerCharacterConfig => _playerCharacterConfig;
    public IWoodLogCollectionStack WoodLogCollectionStack => _woodLogCollectionStack;
    public IWaypointGuideCompass WaypointGuideCompass => _waypointGuideCompass;

    public void SetupCharacter(Vector3 startPosition, ICameraController cameraController) =>
        _playerCharacterBehaviour.Setup(startPosition, cameraController, this);

    public void SetupJoystickMovement(Observable<Vector2> pressed, Observable<Vector2> directionChanged, Observable<Vector2> released)
    {
        // Bound to the component's life, so that the stick no longer reaches a body that has been
        // destroyed.
        pressed.Subscribe(_playerCharacterBehaviour.StartMove).RegisterTo(DestroyToken);
        directionChanged.Subscribe(_playerCharacterBehaviour.UpdateMoveDirection).RegisterTo(DestroyToken);
        released.Subscribe(_ => _playerCharacterBehaviour.StopMove()).RegisterTo(DestroyToken);
    }

    public void SetupCallbacks(IPlayerCharacterEngineCallbacks callbacks) => _callbacks = callbacks.ToOption();

    public void SetChopping(bool isChopping) => _playerCharacterBehaviour.SetChopping(isChopping);

    public void PlayUpgradeEffect() => _upgradeParticleSystem.Emit(_upgradeParticleSystem.Burst);

    public void HidePlayer()
    {
        // Switched separately, because the body's HidePlayer turns off just the animator's object.
        _woodLogCollectionStack.Object.SetActive(false);
        _playerCharacterBehaviour.HidePlayer();
    }

    public void ShowPlayer()
    {
        _woodLogCollectionStack.Object.SetActive(true);
        _playerCharacterBehaviour.ShowPlayer();
    }

    public void SetPlayerPosition(Vector3 position) => _playerCharacterBehaviour.Transform.Position = position;

    public void SetChoppingSpeedUpActive(bool isActive)
    {
        _playerCharacterBehaviour.SetChoppingSpeed(
            isActive ? _playerCharacterConfig.PowerUpChoppingSpeed : _playerCharacterConfig.DefaultChoppingSpeed);
        // Both speed setters switch this one effect, so the later call decides; the controller
        // gives them the same flag. The strength boost does not touch it.
        _powerupEffect.SetActive(isActive);
    }

    public void SetMovementSpeedUpActive(bool isActive)
    {
        _playerCharacterBehaviour.SetMovementSpeed(
            isActive ? _playerCharacterConfig.PowerUpMovementSpeed : _playerCharacterConfig.DefaultMovementSpeed);
        _powerupEffect.SetActive(isActive);
    }

    public void SetChopPowerActive(bool isActive) => _playerCharacterBehaviour.SetPowerUpChopping(isActive);

    public async Task SetupHats(IHatConfig hatConfig, CancellationToken ct)
    {
        // Loaded before the slot is changed, so the hat already worn stays on during the wait.
        var asset = await hatConfig.Template.LoadAssetAsTask(ct);
        foreach (var (slot, template) in (Object.FindRecursive(PropSlot), asset.Asset).Join())
        {
            slot.DestroyChildren();     // the one before
            // Ties the loaded asset to the new hat's life: it is released when that object is
            // destroyed, as when the next hat clears the slot.
            asset.RegisterTo(template.Create(slot.Object).DestroyToken);
            return;
        }

        // Reached only when the slot or the template is missing; no hat then holds the asset, so
        // it is released at once.
        asset.Dispose();
    }

    void PlayerCharacterBehaviour.ICallbacks.OnChopImpact()
    {
        // Adds the body's position, which the body's own callback leaves out and the search for
        // trees needs.
        foreach (var callbacks in _callbacks) callbacks.OnChopImpact(_playerCharacterBehaviour.Transform.Position);
    }

    void PlayerCharacterBehaviour.ICallbacks.OnCollectPowerUp(IPowerUp powerUp)
    {
        foreach (var callbacks in _callbacks) callbacks.OnCollectPowerUp(powerUp);
    }
}
