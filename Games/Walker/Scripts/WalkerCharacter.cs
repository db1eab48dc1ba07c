namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Walks one foot at a time: the next one swings forward as long as somebody holds, and is put down when he lets go. What a foot then
/// touches is told in the other half of this class.
/// </summary>
public sealed partial class WalkerCharacter : Component
{
    private const float SettleSeconds = .3f, LookSeconds = .7f, LookAheadSeconds = 1;
    private static readonly Vector3 Lifted = new(30, 0, 0), FarAhead = new(0, 0, 10);

    public required Transform _leftFoot, _rightFoot, _hips;
    public float _stepDistance = 1, _stepHeight = .2f;

    /// <summary>How a foot is turned at the end of its swing, and how it comes to that.</summary>
    public Vector3 _stepRotation;
    public required Curve _stepRotationCurve;
    public float _hipStepHeight = .2f;

    /// <summary>The hips' height with the feet a step apart, and side by side.</summary>
    public float _hipMinHeight = .4f, _hipMaxHeight = .7f;

    /// <summary>Swings a second.</summary>
    public float _stepSpeed = 1;
    public float _hipsMovementRatio = .5f;

    /// <summary>The body, kept over the hips.</summary>
    public required Transform _characterRenderer;
    public required Template _stepMarker;

    /// <summary>Both are tagged as the player, and lie two levels below the body of their leg.</summary>
    public required Collider _footColliderLeft, _footColliderRight;
    public required Transform _lookAtTarget;
    public Vector3 _lookAtOffset;
    public float _lookAtDistance = 2;
    public int _stepMarkerCount;

    private readonly List<StepableItem> _items = [];
    private Transform _lastFoot = null!;
    private Transform? _target;
    private float _footsDistance;

    /// <summary>At what he looks.</summary>
    public Transform? Target => _target;

    /// <summary>A foot is in the air.</summary>
    public bool IsSwinging { get; private set; }

    /// <summary>Hands all limbs over to physics, or back.</summary>
    public void EnableRagdoll(bool newValue)
    {
        if (newValue) _animator.Enabled = false;
        foreach (var body in Object.GetAllInChildren<Body>()) body.IsKinematic = !newValue;
    }

    public void EnableFootColliders(bool enable) => _footColliderLeft.Enabled = _footColliderRight.Enabled = enable;

    public void FindNearestLookAtItem()
    {
        _target = null;
        StepableItem? nearest = null;
        float best = float.MaxValue;
        var hips = _hips.Position;
        foreach (var item in _items)
        {
            var place = item.Transform.Position;
            float distance = Vector3.Distance(hips, place);
            if (!item.IsStepped && distance < best && distance < _lookAtDistance && place.Z > hips.Z) (nearest, best) = (item, distance);
        }

        _lookAtTarget.KillTweens();
        if (nearest != null)
        {
            var at = nearest.Transform.Position + _lookAtOffset;
            _lookAtTarget.TweenMove(at with { Z = at.Z - hips.Z }, LookSeconds).OnComplete(() => _target = nearest.Transform);
        }
        else
        {
            _lookAtTarget.TweenMove(FarAhead, LookAheadSeconds);
        }
    }

    protected override void OnStarted()
    {
        EnableRagdoll(false);
        _lastFoot = _leftFoot;
        Walk().Forget();
        for (int i = 1; i <= _stepMarkerCount; i++)
            _stepMarker.Create(new Vector3(0, 0, _hips.Position.Z) + Vector3.UnitZ * (_stepDistance * i), Quaternion.Identity);
        _items.AddRange(Scenes.FindAll<StepableItem>());
        foreach (var item in _items) item.Setup(this);
        FindNearestLookAtItem();
    }

    private static bool IsHeld => Input.IsHeld(Key.Space) || Input.Pointer.IsHeld;

    private async Task Walk()
    {
        for (var foot = _rightFoot; !_dead; foot = foot == _rightFoot ? _leftFoot : _rightFoot) await MoveFeetRoutine(foot);
    }

    private async Task MoveFeetRoutine(Transform foot)
    {
        var ct = DestroyToken;
        EnableFootColliders(false);
        Vector3 start = foot.Position,
            end = new Vector3(start.X, 0, _lastFoot.Position.Z) + _hips.Forward * _stepDistance + Vector3.UnitY * _stepHeight;
        float movement = 0;
        while (!Input.IsTapped) await Wait.NextFrame(ct);
        IsSwinging = true;
        while (IsHeld && movement < 1 && !_dead)
        {
            movement += Clock.Delta * _stepSpeed;
            Swing(foot, start, end, movement);
            await Wait.NextFrame(ct);
        }

        while (IsHeld) await Wait.NextFrame(ct);
        IsSwinging = false;
        EnableFootColliders(true);
        foot.TweenMoveY(0, SettleSeconds);
        foot.TweenRotate(Vector3.Zero, SettleSeconds);
        _hips.TweenMoveY(HipHeight, SettleSeconds);
        await Wait.Seconds(SettleSeconds, ct);
        _lastFoot = foot;
        FindNearestLookAtItem();
    }

    private float HipHeight => float.Lerp(_hipMaxHeight, _hipMinHeight, Math.Clamp(_footsDistance, 0, 1));

    /// <summary>The hips follow the feet as they stood before this frame.</summary>
    private void Swing(Transform foot, Vector3 start, Vector3 end, float movement)
    {
        float right = _rightFoot.Position.Z, left = _leftFoot.Position.Z, ahead = foot.Position.Z - _lastFoot.Position.Z;
        _footsDistance = MathF.Abs(right - left) / _stepDistance;
        foot.Rotation = Angles3.ToRotation(Vector3.Lerp(Lifted, _stepRotation, Math.Clamp(_stepRotationCurve.At(movement), 0, 1)));
        foot.Position = Vector3.Lerp(start, end, Math.Clamp(movement, 0, 1));
        _hips.Position = new(_hips.Position.X, HipHeight + _hipStepHeight * Math.Clamp(movement * ahead, 0, 1), (right + left) / 2);
        _characterRenderer.Position = Transform.Position with { Z = _hips.Position.Z };
    }
}
