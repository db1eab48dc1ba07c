using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Quandrel.Shared;

/// <summary>Charges as long as somebody holds, and jumps as far as that; each landing raises the next platform further on.</summary>
public sealed class Jumper : Component
{
    private const float JumpHeight = 2, JumpSeconds = .5f, LastChance = .1f, SquashSeconds = .3f, SinkSeconds = 1, Sunk = 1;
    private const float GrowSeconds = .5f, RiseSeconds = 1, Rise = .2f, LeastGap = .8f;
    private static readonly Vector3 Squash = new(.2f, -.2f, .2f);

    public float _minJumpDistance = .5f, _maxJumpDistance = 10;

    /// <summary>Units a second.</summary>
    public float _jumpChargeSpeed = 2;

    /// <summary>From the player to the middle of the next platform.</summary>
    public float _nextPlatformMinDistance = 2, _nextPlatformMaxDistance = 5;

    /// <summary>How long the next platform is.</summary>
    public float _nextPlatformMinScale = 1, _nextPlatformMaxScale = 3;

    /// <summary>Shown while he charges.</summary>
    public required SceneObject _chargeMeterParent;

    /// <summary>Its height is the charge.</summary>
    public required Transform _chargeMeter;
    public required Transform _player;
    public required SceneObject _deathScreen;
    public required Template _landEffect;

    /// <summary>Stands on the model itself.</summary>
    public required Animator _characterAnimator;
    public required Label _scoreText;
    public required Template _platformTemplate;

    private float _jumpDistance;
    private bool _onGround = true, _chargeJump;
    private int _score;

    public bool IsOnGround => _onGround;

    public bool IsCharging => _chargeJump;

    public bool IsDead { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Charge => _chargeJump ? _jumpDistance / _maxJumpDistance : 0;

    public int Score => _score;

    /// <summary>On which he stands, or has stood last; none before the first landing.</summary>
    public Platform? Standing { get; private set; }

    /// <summary>To which the next jump should lead.</summary>
    public Platform? Next { get; private set; }

    public void LandOnPlatform(Platform platform)
    {
        _player.KillTweens();
        if (_onGround || IsDead) return;
        _onGround = true;
        Standing = platform;
        _player.Position = _player.Position with { Y = 0 };        // the feet touch it a little before the jump is over
        var model = _characterAnimator.Transform;
        model.KillTweens(complete: true);
        model.TweenPunchScale(Squash, SquashSeconds, vibrato: 1, elasticity: .2f);
        _scoreText.SetNumber(++_score);
        RaisePlatform();
        _landEffect.Create(_player.Position, Quaternion.Identity);
    }

    public void Die()
    {
        if (_onGround || IsDead) return;
        IsDead = true;
        _characterAnimator.Set("Dead", true);
        _characterAnimator.Transform.TweenLocalMove(new(0, -Sunk, 0), SinkSeconds);
        _deathScreen.SetActive(true);
    }

    public void ResetScene() => ArcadeVisit.Current.BeginAgain();

    protected override void OnStarted()
    {
        _chargeMeterParent.SetActive(false);
        _deathScreen.SetActive(false);
        RaisePlatform();
    }

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.R)) ResetScene();
        if (_onGround && Input.IsTapped) BeginCharge();
        if (!_chargeJump) return;
        Load();
        if (Input.IsReleased(Key.Space) || Input.Pointer.IsReleased) Jump();
    }

    private void BeginCharge()
    {
        _chargeJump = true;
        _characterAnimator.Set("Charge Jump", true);
        _jumpDistance = _minJumpDistance;
    }

    /// <summary>Who holds for too long begins anew.</summary>
    private void Load()
    {
        if (_jumpDistance < _maxJumpDistance)
        {
            _jumpDistance += Clock.Delta * _jumpChargeSpeed;
            _chargeMeter.LocalScale = new(1, _jumpDistance / _maxJumpDistance, 1);
            _chargeMeterParent.SetActive(true);
        }
        else
        {
            _jumpDistance = _minJumpDistance;
        }
    }

    private void Jump()
    {
        _onGround = _chargeJump = false;
        _characterAnimator.Set("Charge Jump", false);
        _characterAnimator.Trigger("Jump");
        _chargeMeterParent.SetActive(false);
        _player.TweenJump(_player.Position + _player.Forward * _jumpDistance, JumpHeight, JumpSeconds)
            .OnComplete(() => Tweens.After(LastChance, Die).For(_player));
    }

    /// <summary>The farthest one, whether he stands on it or has only hopped on the spot, keeps the next one clear of itself.</summary>
    private void RaisePlatform()
    {
        var place = _player.Position;
        float length = Dice.Range(_nextPlatformMinScale, _nextPlatformMaxScale),
            distance = Dice.Range(_nextPlatformMinDistance, _nextPlatformMaxDistance);
        if (Next != null) distance = MathF.Max(distance, Next.Transform.Position.Z + (Next.Transform.Scale.Z + length) / 2 + LeastGap - place.Z);
        var platform = _platformTemplate.Create(new(0, -Rise, place.Z + distance), Quaternion.Identity);
        platform.Transform.LocalScale = Vector3.Zero;
        platform.Transform.TweenScale(new Vector3(1, 1, length), GrowSeconds);
        platform.Transform.TweenMoveY(0, RiseSeconds);
        Next = platform.Require<Platform>();
    }
}
