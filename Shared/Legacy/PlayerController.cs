using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Moves the player by his body: where the stick points, as the camera sees it, or straight ahead by itself while a finger steers him.
/// </summary>
public sealed class PlayerController : SingletonBehaviour<PlayerController>
{
    private const float LeastAside = .1f, StartSeconds = .2f, SensitivityStep = .1f;
    private const string Moving = "moving", MovingSprite = "Moving";

    public Animator? animator;

    /// <summary>Units a second.</summary>
    public float moveSpeed = 5;
    public float boostPower = .1f;
    public bool boosting;

    /// <summary>Runs by itself; the stick is not asked.</summary>
    public bool automove;

    /// <summary>While he runs by himself, a drag turns him instead of moving him to the side.</summary>
    public bool rotate;
    public float rotateSpeed = 10;

    /// <summary>A flat figure that is turned over to look the other way.</summary>
    public Animator? playerAnimator;
    public Transform? dragTarget;
    public DragTranslate? dragTranslate;
    public Label? sensitivityText;

    /// <summary>Somebody else sets <see cref="initialized"/>.</summary>
    public bool manualEnable;

    /// <summary>The player's look: unless the scene gives him one, that of the <see cref="Manager"/>, who sleeps in scenes without a purse.</summary>
    public CharacterVisuals? cv;

    /// <summary>What the look follows; the player himself unless set.</summary>
    public Transform? CharacterSlot;

    private Body? m_rigidbody;

    /// <summary>He moves.</summary>
    public bool initialized { get; set; }

    public void Stop() => moveSpeed = 0;

    public void IncreaseSensitivity() => ChangeSensitivity(SensitivityStep);

    public void DecreaseSensitivity() => ChangeSensitivity(-SensitivityStep);

    protected override void OnEnabled()
    {
        if (cv == null && Manager.Exists(out var manager)) cv = manager.characterVisuals;
        if (cv != null) cv.SetTrackingPoint(CharacterSlot ?? Transform);
    }

    protected override void OnStarted() => Begin(DestroyToken).Forget();

    protected override void OnUpdate()
    {
        if (!initialized || m_rigidbody == null) return;
        if (automove) Run(m_rigidbody);
        else Walk(m_rigidbody);
    }

    private async Task Begin(CancellationToken ct)
    {
        await Wait.Seconds(StartSeconds, ct);
        m_rigidbody = Object.Require<Body>();
        ShowSensitivity();
        if (!manualEnable) initialized = true;
    }

    private void Run(Body body)
    {
        if (animator != null) animator.Set(Moving, true);
        if (cv != null) cv.AnimMove();
        var place = Transform.Position;
        if (!Input.Pointer.IsHeld)
        {
            if (dragTarget is not null) dragTarget.Position = place;
        }
        else
        {
            if (dragTarget is not null) dragTarget.Position = place with { X = dragTarget.Position.X };
            if (rotate) Transform.Rotate(new(0, rotateSpeed * PointerAxis.X, 0));
            else if (dragTarget is not null) Transform.Position = place with { X = dragTarget.Position.X };
        }

        body.Velocity = (Transform.Forward * moveSpeed) with { Y = body.Velocity.Y };
    }

    private void Walk(Body body)
    {
        var way = Joysticks.Exists(out var sticks) && sticks.IsRunning ? sticks.Move.Direction.Direction() : Vector2.Zero;
        if (playerAnimator != null)
        {
            if (MathF.Abs(way.X) > LeastAside) playerAnimator.Transform.LocalScale = new(MathF.Sign(way.X), 1, 1);
            playerAnimator.Transform.Position = Transform.Position;
        }

        bool isMoving = way != Vector2.Zero;
        if (isMoving)
        {
            Transform.Rotation = Angles3.ToRotation(0,
                Heading(way.X, way.Y) + Heading(Stage.Current.Camera.Forward.X, Stage.Current.Camera.Forward.Z), 0);
            body.Velocity = boosting ? Transform.Forward * boostPower : (Transform.Forward * moveSpeed) with { Y = body.Velocity.Y };
        }
        else body.Velocity = new(0, body.Velocity.Y, 0);

        if (animator != null) animator.Set(Moving, isMoving);
        if (playerAnimator != null) playerAnimator.Set(MovingSprite, isMoving);
        if (cv == null) return;
        if (isMoving) cv.AnimMove();
        else cv.AnimStopMove();
    }

    /// <summary>Degrees, clockwise.</summary>
    private static float Heading(float right, float ahead) => MathF.Atan2(right, ahead) * (180 / MathF.PI);

    private void ChangeSensitivity(float by)
    {
        if (dragTranslate == null) return;
        dragTranslate.sensitivity += by;
        ShowSensitivity();
    }

    private void ShowSensitivity()
    {
        if (sensitivityText != null && dragTranslate != null) sensitivityText.Text = dragTranslate.sensitivity.ToString(CultureInfo.InvariantCulture);
    }
}
