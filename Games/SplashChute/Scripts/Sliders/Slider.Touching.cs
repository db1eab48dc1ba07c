namespace Quandrel.SplashChute;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What happens when he touches something: a mat, a pad, an urchin, another racer.</summary>
public sealed partial class Slider
{
    private const float Fast = 2, Slow = 0.3f, SpeedSeconds = 3, BumpSeconds = 0.4f;
    private const float PlayerJump = 6, OtherJump = 3, JumpSeconds = 1;

    /// <summary>Within this share of the track two racers are side by side.</summary>
    private const double SideBySide = 0.0004;

    private Tween<float>? _speedModifierTween;
    private Tween? _jump;

    /// <summary>How high a pad has thrown him by now; none while he jumps from nothing.</summary>
    private float? _jumpHeight;

    /// <summary>Raised with every touch that changes his speed: faster or slower.</summary>
    public event Action<bool>? SpeedChanged;

    /// <summary>Raised when he meets another racer.</summary>
    public event Action<Slider>? Bumped;

    public void SpeedUp()
    {
        _cv.ShowBoostParticle();
        if (_isPlayer) _engine.PlayLightHapticsFeedback();
        SpeedChanged?.Invoke(true);
        ModifySpeed(Fast, SpeedSeconds).Forget();
    }

    public void SlowDown()
    {
        if (_isPlayer) _engine.PlayHeavyHapticsFeedback();
        SpeedChanged?.Invoke(false);
        RecoverFromBlow().Forget();
    }

    public void BumpForward() => ModifySpeed(Fast, BumpSeconds).Forget();

    /// <summary>Whoever is in the air already is not thrown again.</summary>
    public void JumpPad()
    {
        if (_isPlayer) _engine.PlayLightHapticsFeedback();
        if (_jumpHeight.HasValue) return;
        _jumpHeight = 0;
        float height = _isPlayer ? PlayerJump : OtherJump;
        _jump = Tweens.Sequence()
            .Append(Tweens.Number(0, height, JumpSeconds, SetJumpHeight).Ease(Ease.OutQuad))
            .Append(Tweens.Number(height, 0, JumpSeconds, SetJumpHeight).Ease(Ease.InQuad))
            .OnKill(() => _jumpHeight = null).For(this);
    }

    public void Fail()
    {
        if (_hasFailed || IsFinishing) return;       // whoever has jumped lands in the same water
        _hasFailed = true;
        if (_isPlayer) _engine.PlayHeavyHapticsFeedback();
    }

    /// <param name="direction">0 or less throws him to the left.</param>
    public void DieFromBlow(float direction) => _killForceDirection = direction;

    public void DieOnSurface(Vector3 normal, Vector3 point) => _killSurface ??= (normal, point);

    /// <summary>
    /// Told to both of them. From behind one pushes the other on, and only the player can knock somebody out: from the side.
    /// </summary>
    public void CollideWith(Slider other)
    {
        if (IsFinishing || other.IsFinishing) return;       // in the pool all are equally far
        double own = _follower.Percent, others = other._follower.Percent;
        Bumped?.Invoke(other);
        if (_isPlayer)
        {
            _engine.PlayMediumHapticsFeedback();
            if (!other.IsKnockedOut)
            {
                if (own < others - SideBySide) other.BumpForward();
                else if (own >= others + SideBySide) BumpForward();
                else
                {
                    other.DieFromBlow(other._character.LocalPosition.X - _character.LocalPosition.X);
                    _killCount.Value++;
                }
            }
        }

        if (!other._isPlayer && own < others - SideBySide) other.BumpForward();
    }

    private void SetJumpHeight(float height) => _jumpHeight = height;

    private async Task RecoverFromBlow()
    {
        _cv.AnimSlideTakeDamage();
        await ModifySpeed(Slow, SpeedSeconds);
        if (_isSliding) _cv.AnimSlide();
    }

    /// <summary>At once to a multiple of his usual speed, then slowly back.</summary>
    private async Task ModifySpeed(float factor, float seconds)
    {
        CompleteSpeedModifier();
        _follower.FollowSpeed = _defaultSpeed * factor;
        var tween = _speedModifierTween = _follower.Tween(
            ValueKind.Number, static follower => follower.FollowSpeed, static (follower, speed) => follower.FollowSpeed = speed, _defaultSpeed,
            seconds);
        await tween.Finished(DestroyToken);
        if (ReferenceEquals(_speedModifierTween, tween)) _speedModifierTween = null;
    }

    private void CompleteSpeedModifier()
    {
        var tween = _speedModifierTween;
        _speedModifierTween = null;
        tween?.Complete();
    }
}
