/*
 * Joins the body, visuals, cameras and skins of the character in one scene component. Setup lets
 * the visuals report the seats they touch, stores the camera controller and follows builder mode
 * until this object is destroyed. The parts of the class share the flags _isMoving, _interacting
 * and _isBuilding; building or resting makes the body kinematic, which takes it out of the hands
 * of physics. Hats and skins are passed on to the visuals.
 */
namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>
/// Walks the character by its body, on the axes of this object: turn it like the camera that follows the character. The visuals
/// stand on the body's own object.
/// </summary>
public sealed partial class PlayerCharacterEngine : Component, IPlayerCharacterEngine
{
    private const float ZoomSeconds = 0.3f;

    public required PlayerCharacterVisuals _characterVisuals;
    public required Body _characterRigidbody;
    public float _moveSpeed = 5;
    public required VirtualCamera _followCharacterCamera;
    public required VirtualCamera _characterFocusCamera;
    public required CharacterPallette _characterPalette;
    public required WaypointGuideCompass _waypointGuideCompass;

    /// <summary>How far ahead steps are looked for, and how high they may be.</summary>
    public float _jumpDetectionOffset = 1;
    /// <summary>
    /// Also the length of the downward cast in FindStep: at 3 it starts 3 above the body's position
    /// and goes down to its level.
    /// </summary>
    public float _maxJumpHeight = 3;

    /// <summary>The layers of floors and steps.</summary>
    public int _jumpLayer = Layers.Mask(Layers.Ground);
    public Vector3 _zoomOffset;

    private Option<ICameraController> _cameraController;
    private bool _isBuilding;

    public WaypointGuideCompass WaypointGuideCompass => _waypointGuideCompass;

    public void Setup(Vector3 startingPosition, ICameraController cameraController, Observable<bool> isInBuilderMode)
    {
        _characterVisuals.SetupCharacterEngine(this);
        _characterVisuals.Transform.Position = startingPosition;
        _cameraController = cameraController.ToOption();
        cameraController.ApplyCamera(_followCharacterCamera);
        // A reactive property sends its present mode during this call, so SetBuilding may run
        // before Setup ends.
        isInBuilderMode.Subscribe(SetBuilding).RegisterTo(DestroyToken);
        _interactionPoints.Clear();
    }

    private void SetBuilding(bool isBuilding)
    {
        // Worked out before the field is overwritten. Only a change from true to false counts, so
        // a first false does not apply a camera.
        bool isOver = _isBuilding && !isBuilding;
        _isBuilding = isBuilding;
        // Leaving builder mode while seated keeps the body kinematic, and the check below then
        // keeps the close camera.
        _characterRigidbody.IsKinematic = isBuilding || _interacting;
        if (isOver && !_interacting) ShowFromBehind();
    }

    private void ShowFromBehind()
    {
        foreach (var cameras in _cameraController) cameras.ApplyCamera(_followCharacterCamera);
    }

    public void SetHat(IHatConfig hatConfig) => _characterVisuals.InstantiateHat(hatConfig.Template);

    public void SetSkin(string skinId)
    {
        foreach (var character in _characterPalette.Characters)
        {
            // Ids are compared with the names of the model templates, so renaming a model cuts it
            // off from the ids in use.
            if (character.model.Inert.Name != skinId) continue;
            _characterVisuals.InstantiateSkin(character.model);
            return;
        }
    }

    public void ActivateCamera(ICameraController cameraController) => cameraController.ApplyCamera(_followCharacterCamera);

    public void SetCameraTarget(Option<Transform> target) => _followCharacterCamera.Follow = target.GetOrElse(_characterVisuals.Transform);

    public Vector3 GetCharacterPosition() => _characterVisuals.Transform.Position;

    public Transform GetCharacterTransform() => _characterVisuals.Transform;

    public void GoIntoGame(Vector3 position) => _characterVisuals.AnimGoIntoGame(position);

    public void CHEAT_ZoomIn() => _followCharacterCamera.TweenFollowOffset(_followCharacterCamera.FollowOffset - _zoomOffset, ZoomSeconds);

    public void CHEAT_ZoomOut() => _followCharacterCamera.TweenFollowOffset(_followCharacterCamera.FollowOffset + _zoomOffset, ZoomSeconds);

    protected override void OnCreated()
    {
        // Gives the animator calls something to act on until SetSkin picks another; an empty
        // palette leaves the character without a skin.
        if (_characterPalette.Characters.Length > 0) _characterVisuals.InstantiateSkin(_characterPalette.Characters[0].model);
    }
}
