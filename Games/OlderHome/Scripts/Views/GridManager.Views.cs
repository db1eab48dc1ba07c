namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <content>
/// The two ways to see the home: behind the player, who goes where the stick points, or from above, with a walker who goes where one taps.
/// </content>
public sealed partial class GridManager
{
    private const float FreeLookDelay = .1f, PivotSeconds = .5f, FullZoom = 30, WheelStep = 2, Farthest = -200, Nearest = 100, Leash = 3;

    /// <summary>Seen from above. What the scene says chooses how the home opens.</summary>
    public bool freelookMode;

    /// <summary>Who goes where one taps.</summary>
    public Character character = null!;

    /// <summary>Who goes where the stick points.</summary>
    public PlayerController player = null!;
    public Label? modeText;
    public SceneObject? buttonMoveObjects;
    public VirtualCamera freeLookCamera = null!, joyStickCamera = null!;

    /// <summary>What the free view looks at.</summary>
    public Transform cameraPivot = null!;
    public bool useFreelookCamera = true;

    /// <summary>The walker comes along when the view is dragged away from him.</summary>
    public bool moveCharacterInFreelook;

    /// <summary>What goes on moving the view once a finger has dragged it; off while something is carried, and in the house.</summary>
    public GlidingPivot leanDrag = null!;
    public PinchZoom leanPinch = null!;

    /// <summary>The top of the bent world. It draws back as the free view comes nearer.</summary>
    public Transform curvePivot = null!;
    public float clampMin = -2, clampMax = 40;

    /// <summary>A shorter drag is a tap.</summary>
    public float moveTreshold = .1f;
    public float zoom;

    /// <summary>This press has turned into a drag of the view.</summary>
    public bool moveCamera;

    /// <summary>Moved along its own line of sight by the wheel.</summary>
    public Transform cameraZoomTransform = null!;

    private Vector3 curvePivotOrgPos, prevousHit, dummypoint;
    private bool pivotOrgPos, isFingerOnGround;
    private Routine? freeLook;

    /// <summary>Seen from above, or about to be.</summary>
    private bool IsViewFree => freelookMode || freeLook is { IsRunning: true };

    /// <summary>Whoever of the two is shown.</summary>
    public Transform ActiveFigure => freelookMode ? character.Transform : player.Transform;

    public void SetupJoystickMode()
    {
        freeLook?.Stop();
        freelookMode = false;
        freeLookCamera.Object.SetActive(false);
        character.Object.SetActive(false);
        player.Transform.Position = character.Transform.Position;
        player.Object.SetActive(true);
        if (moveJoystick != null) moveJoystick.Object.SetActive(true);
        ShowMode("Joystick", canMoveObjects: true);
    }

    public void SetupFreelookMode()
    {
        freeLook ??= new(this);
        freeLook.Start(EnableFreeLook);
        cameraPivot.Position = character.Transform.Position = player.Transform.Position;
        freeLookCamera.Object.SetActive(true);
        player.Object.SetActive(false);
        character.Object.SetActive(true);
        if (moveJoystick != null) moveJoystick.Object.SetActive(false);
        ShowMode("Freelook", canMoveObjects: false);
    }

    public void ButtonSwitchMode()
    {
        if (IsViewFree) SetupJoystickMode();
        else SetupFreelookMode();
    }

    /// <summary>Drags the ground below the free view, and draws it nearer with the wheel.</summary>
    public void MoveCamera()
    {
        var finger = Input.Pointer;
        if (finger.IsPressed)
        {
            (prevousHit, dummypoint) = (CursorHitPoint(), cameraPivot.Position);
            isFingerOnGround = !Input.IsOverElement(finger.Position);
        }

        if (finger.IsHeld && isFingerOnGround) DragGround();
        if (finger.IsReleased) moveCamera = isFingerOnGround = false;

        float before = zoom;
        zoom = Math.Clamp(zoom + Input.Wheel * WheelStep, Farthest, Nearest);
        cameraZoomTransform.Position += cameraZoomTransform.Forward * (zoom - before);
    }

    private void DragGround()
    {
        var hit = CursorHitPoint();
        dummypoint += prevousHit - hit;
        moveCamera |= Vector3.Distance(cameraPivot.Position, dummypoint) > moveTreshold;
        if (moveCamera)
        {
            cameraPivot.Position += prevousHit - hit;
            if (moveCharacterInFreelook && Vector3.Distance(character.Transform.Position, cameraPivot.Position) > Leash)
                character.MoveToTarget(cameraPivot.Position, Character.UsualDistance);
        }

        prevousHit = CursorHitPoint();
    }

    private void BeginViews()
    {
        curvePivotOrgPos = curvePivot.LocalPosition;
        bool startsFree = freelookMode;
        character.Transform.Position = player.Transform.Position;
        SetupJoystickMode();
        if (startsFree) SetupFreelookMode();
    }

    private void KeepView()
    {
        if (freelookMode) player.Transform.Position = character.Transform.Position;
        if (IsHoldingItem) leanDrag.Enabled = false;
        else if (!interiorCamera.Object.ActiveSelf) leanDrag.Enabled = true;
        KeepCurve();
    }

    private void KeepCurve()
    {
        if (freeLookCamera.IsLive)
        {
            pivotOrgPos = false;
            curvePivot.KillTweens();
            curvePivot.LocalPosition = curvePivotOrgPos - new Vector3(0, 0, Math.Clamp(FullZoom - leanPinch.Zoom, clampMin, clampMax));
        }
        else if (!pivotOrgPos)
        {
            pivotOrgPos = true;
            curvePivot.TweenLocalMove(curvePivotOrgPos, PivotSeconds);
        }
    }

    private async Task EnableFreeLook(CancellationToken ct)
    {
        await Wait.Seconds(FreeLookDelay, ct);
        freelookMode = true;
    }

    private void ShowMode(string text, bool canMoveObjects)
    {
        if (modeText != null) modeText.Text = text;
        if (buttonMoveObjects != null) buttonMoveObjects.SetActive(canMoveObjects);
    }
}
