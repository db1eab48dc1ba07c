/*
 * Swings a body about a pivot and, at each latch, moves that pivot to the other hand. The player
 * latches on a tap in OnUpdate, a rival when its timer in ClimbByItself runs out; both go through
 * SetUpPivotPoint, which feels for a wall and ends in Latch or Die. The player activates himself
 * in OnStarted, while a rival joins the engine's list and hangs still until Activate is called.
 * Which hand comes next and which way the body swings both depend on _lastPointWasRight, which
 * Latch flips.
 */
using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>Hangs from one hand and swings; with each latch the other hand takes hold where it is at that moment, if there is anything to
/// hold.</summary>
public sealed class Climber : Component
{
    private const float FirstSwing = .3f, Reach = 10, CameraSeconds = 1, LeastHeight = 3, PunchSeconds = .3f, Punch = .2f, PunchElasticity = .2f;
    private const float WallFall = 10, WallFallSeconds = 2, Fall = 50, FallSeconds = 10, TumbleSeconds = 2;
    private const int Patience = 3, PatienceAfterLatch = 2;

    public bool IsPlayer;

    /// <summary>The body; it hangs under the pivot.</summary>
    public required Transform Character;

    /// <summary>Over it stays the name.</summary>
    public required Transform Figure;

    /// <summary>The hands, parts of the body.</summary>
    public required Transform _rightPoint, _leftPoint;

    /// <summary>The present hold, about which the body swings.</summary>
    public required Transform _pivotPoint;
    public bool _lastPointWasRight;
    public required Template _latchEffect, _wallHitDecal, _missEffect;

    /// <summary>Degrees.</summary>
    public float _rotateAmount = 50;

    /// <summary>Seconds for one swing and back.</summary>
    public float _rotateTime = 1;

    /// <summary>Seconds between a rival's latches.</summary>
    public (float Min, float Max) _autoClimbRange;
    public CharacterUI? MyCharacterUI;
    public string ClimberName = "";
    public bool Dead;

    /// <summary>Metres, the most so far.</summary>
    public float _score;

    /// <summary>A rival tries for its next hold at once.</summary>
    public bool _findGoodPoint;
    public bool Active;

    private float _time, _climbTime;
    private int _goodPointChecks;
    private ClimberEngine? _engine;

    /// <summary>The hand that takes hold next.</summary>
    public Transform NextPoint => _lastPointWasRight ? _leftPoint : _rightPoint;

    /// <summary>What is behind a hand there.</summary>
    public static bool Feel(Vector3 hand, out Wall? wall)
    {
        // True says just that the ray met something on the walls layer; wall can still be null
        // then, so callers test both. On a miss wall is null.
        bool isHit = Physics.Raycast(hand, Vector3.UnitZ, out var hit, Reach, Layers.Mask(Layers.Walls));
        wall = isHit ? hit.Object.Get<Wall>() : null;
        return isHit;
    }

    public void Activate()
    {
        Active = true;
        // The first swing is small: 50 degrees times .3 gives 15. If there is no climbable wall
        // behind the first hand, the climber dies right here.
        SetUpPivotPoint(FirstSwing);
        _time = 0;
        _climbTime = Dice.Range(_autoClimbRange.Min, _autoClimbRange.Max);
        _goodPointChecks = Patience;
        if (_engine == null) return;
        MyCharacterUI = _engine.CharacterUITemplate.Create(_engine.CharacterUICanvas);
        MyCharacterUI.SetUp(this);
    }

    public void Die(bool water = false)
    {
        // A fall can end in the water, which calls this again; the second call must not restart
        // the tumble or report the end twice.
        if (Dead) return;
        Dead = true;
        Character.Object.SetParent(_pivotPoint.Object);
        if (!water) _missEffect.Create(_pivotPoint.Position, Quaternion.Identity);
        _rightPoint.Object.SetActive(false);
        _leftPoint.Object.SetActive(false);
        Character.KillTweens();
        // The swing from Latch is endless and would go on turning the falling body, which is the
        // pivot's child. The old tweens have to go before the new ones start.
        _pivotPoint.KillTweens();
        Character.TweenPunchScale(new(Punch), PunchSeconds);
        Character.TweenMoveBy(new(0, -Fall, 0), FallSeconds).Ease(Ease.Linear).OnComplete(() => Character.LocalScale = Vector3.Zero);
        Character.TweenRotate(new Vector3(0, 0, _rotateAmount), TumbleSeconds);
        if (IsPlayer && _engine != null) _engine.GameOver(Character.Position.Y);
    }

    protected override void OnStarted()
    {
        // Comes first because Activate reads _engine for the name, the camera and the score.
        _engine = Scenes.Find<ClimberEngine>();
        if (!IsPlayer)
        {
            if (_engine != null) _engine.Rivals.Add(this);
            return;
        }

        if (_engine != null) _engine.Player = this;
        Activate();
    }

    protected override void OnUpdate()
    {
        if (!IsPlayer)
        {
            if (Active) ClimbByItself();
            return;
        }

        if (DeveloperKeys.IsPressed(Key.F)) Character.Object.SetParent(null);
        if (!Dead && Input.IsTapped) SetUpPivotPoint(1);
    }

    private void SetUpPivotPoint(float times)
    {
        // Read before the pivot changes: the hand is a part of the body and moves with the pivot's
        // scale.
        var hold = NextPoint.Position;
        // Stops the swing where it is; completing it would throw the body to the end of its arc.
        _pivotPoint.KillTweens(complete: false);
        _pivotPoint.LocalScale = Vector3.One;        // or he would keep the size of a punch that was under way
        Character.Object.SetParent(null);
        // Makes up for the scale that was just reset. With a pivot at x 0 and scale 1.1, a hand 2
        // away was at 2.2 and is now at 2, so the body moves by .2 and the hand is back on its
        // hold.
        Character.Position += hold - NextPoint.Position;
        _pivotPoint.Position = hold;
        Feel(_pivotPoint.Position, out var wall);
        if (wall != null && wall.Climbable)
        {
            Latch(times);
            return;
        }

        if (wall != null)
        {
            wall.Transform.TweenMoveBy(new(0, -WallFall, 0), WallFallSeconds).Ease(Ease.InQuad);
            wall.Transform.TweenPunchScale(new(Punch), PunchSeconds);
        }

        Die();
    }

    private void Latch(float times)
    {
        _latchEffect.Create(_pivotPoint.Position, Quaternion.Identity);
        _wallHitDecal.Create(_pivotPoint.Position, Angles3.ToRotation(0, 0, Dice.Range(0, 360)));
        Character.Object.SetParent(_pivotPoint.Object);
        // Flipped before the angle is worked out, so the sign belongs to the hand that holds now:
        // the right one swings to minus, the left one to plus. From 0 the first hold goes to -15,
        // and a full latch then adds 50 to wherever the pivot is.
        _lastPointWasRight = !_lastPointWasRight;
        float angle = _pivotPoint.LocalAngles.Z + _rotateAmount * times * (_lastPointWasRight ? -1 : 1);
        if (IsPlayer && _engine != null)
        {
            _engine._camereParent.KillTweens();
            _engine._camereParent.TweenMove(new(0, Character.Position.Y, 0), CameraSeconds);
        }

        _pivotPoint.TweenPunchScale(new(Punch), PunchSeconds, vibrato: 1, elasticity: PunchElasticity);
        _pivotPoint.TweenLocalRotate(new Vector3(0, 0, angle), _rotateTime / 2).Ease(Ease.InOutSine).Endless(yoyo: true);
        float height = _pivotPoint.Position.Y;
        // Holds up to 3 m don't count. Rounding is to tenths, halves to the even one: 7.25 becomes
        // 7.2. A height above the score can't round to less than the score, as that is a tenth
        // already.
        if (height > LeastHeight && height > _score) _score = MathF.Round(height * 10, MidpointRounding.ToEven) / 10;
        if (IsPlayer && _engine != null) _engine.ShowScore(_score);
    }

    private void ClimbByItself()
    {
        _time += Clock.Delta;
        if ((_time < _climbTime || Dead) && !_findGoodPoint) return;
        _climbTime = Dice.Range(_autoClimbRange.Min, _autoClimbRange.Max);
        _time = 0;
        if (Feel(NextPoint.Position, out var wall))
        {
            // A loose piece or a side path is passed over without using up patience, until misses
            // have brought the count down to 1; from then on he takes whatever wall is there.
            if (!(wall != null && wall.Climbable && !wall.SidePath) && _goodPointChecks > 1) return;
            _findGoodPoint = false;
            _goodPointChecks = PatienceAfterLatch;
            SetUpPivotPoint(1);
            return;
        }

        // Counts tries that meet only air. From 3 the count goes to 2, 1 and 0, and the fourth
        // miss lets him reach into nothing and die.
        if (_goodPointChecks == 0) SetUpPivotPoint(1);
        _goodPointChecks--;
        // After a miss the next try comes in half of the wait drawn above. The halves don't add
        // up, since each try draws anew.
        _climbTime /= 2;
    }
}
