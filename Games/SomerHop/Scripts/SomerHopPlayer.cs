using System.Numerics;
using Quandrel;
using Quandrel.Runtime;
using Quandrel.SomerHop;

/// <summary>
/// A tap is a somersault to whatever lies one jump ahead. So many of them fit between two landings, and the next one begins wherever the last
/// one has come to.
/// </summary>
public sealed class SomerHopPlayer : Component
{
    public const float JUMP_SECONDS = .8f, JUMP_HEIGHT = 2;

    private const float LOOK_FROM_ABOVE = 5, STRAIGHTEN_SECONDS = .2f, FALL_SECONDS = .8f, SINK_DEPTH = .45f, SINK_SECONDS = 1, FALLEN_SIZE = .15f;
    private const int PARTICLES_A_JUMP = 15;

    /// <summary>How much slower the turn is at its height than it would be if it were even.</summary>
    private const float HANG = .1f;

    public required Transform _player;

    /// <summary>What is landed on goes down.</summary>
    public bool _lavaLevel;

    public required Particles _jumpParticle;
    public required SomerHopLevelCompleteUI _levelCompleteUI;
    public required SomerHopFailUI _failUI;

    /// <summary>Jumps between two landings; with none, nobody gets anywhere.</summary>
    public int _jumpMaxCount;

    /// <summary>Along the world's x.</summary>
    public float _jumpDistance = 2;

    public required Body _rb;

    /// <summary>A push in place of the somersault, where <see cref="_usePhysics"/> says so.</summary>
    public Vector3 _jumpForce;
    public bool _usePhysics;

    /// <summary>From what is landed on to the middle of the body.</summary>
    public Vector3 _landOffset;

    /// <summary>Sooner after a touch nobody has stood there: he has only brushed it as he fell.</summary>
    private const float LEAST_STAY = .8f;

    private int _currentJumpCount;
    private SceneObject? _touched;
    private float _touchedAt;

    /// <summary>Jumps since the last landing.</summary>
    public int CurrentJumpCount => _currentJumpCount;

    /// <summary>He stood still until what he stood on had gone down.</summary>
    public bool HasStayedTooLong { get; private set; }

    /// <summary>Won or lost: no tap and no landing counts any more.</summary>
    public bool GameOver => _levelCompleteUI.Object.IsActive || _failUI.Object.IsActive;

    /// <summary>What a jump would lead to at this moment. Coins and other things that one passes through don't carry.</summary>
    public bool FindLanding(out CastHit hit) =>
        Physics.Raycast(_player.Position + new Vector3(_jumpDistance, LOOK_FROM_ABOVE, 0), -Vector3.UnitY, out hit);

    /// <summary>The body has touched something solid.</summary>
    /// <param name="floor">It was the floor, which is no place to be.</param>
    public void OnPlayerLand(SceneObject other, bool floor)
    {
        if (GameOver) return;
        if (!floor && !ReferenceEquals(other, _touched)) (_touched, _touchedAt) = (other, Clock.Time);
        HasStayedTooLong = floor && _currentJumpCount == 0 && Clock.Time - _touchedAt > LEAST_STAY;
        _currentJumpCount = 0;
        if (floor) Fall();
        else if (_lavaLevel && other.Get<SomerHopSink>() == null) other.AddNew<SomerHopSink>().Sink();
    }

    public void LevelEnd()
    {
        if (GameOver) return;       // who lies on the floor before the shore has not reached it
        HideCoins();
        _levelCompleteUI.Set();
    }

    public void CoinCollected(SomerHopCoin coin)
    {
        if (GenericCoinUI.Exists(out var coins)) coins.AddCoinFromWorld(coin.Transform.Position, 1, 0, .05f, 0);
        coin.Object.Destroy();
    }

    protected override void OnUpdate()
    {
        if (Input.IsTapped && _currentJumpCount < _jumpMaxCount && !GameOver) Jump();
    }

    private void Jump()
    {
        _currentJumpCount++;
        _touched = null;
        _jumpParticle.Transform.Position = _player.Position;
        _jumpParticle.Emit(PARTICLES_A_JUMP);
        if (_usePhysics)
        {
            _rb.AddImpulse(_jumpForce);
            return;
        }

        _player.KillTweens();
        if (!FindLanding(out var hit)) return;
        Log.Info($"Did Hit {hit.Object.Name}");
        _player.TweenTurn(new(0, 0, -360), JUMP_SECONDS).Ease(static t => t + HANG * MathF.Sin(t * MathF.Tau));
        _player.TweenJump(hit.Point + _landOffset, JUMP_HEIGHT, JUMP_SECONDS)
            .OnUpdate(() => _rb.Velocity = Vector3.Zero)        // or all that gravity has gathered on the way would drive him into his seat
            .OnComplete(() => _player.TweenRotate(Vector3.Zero, STRAIGHTEN_SECONDS));
    }

    /// <summary>Flat onto the floor, and slowly into it.</summary>
    private void Fall()
    {
        _player.KillTweens();
        _player.Object.Require<BoxCollider>().Size = new(FALLEN_SIZE);
        Tweens.Sequence().Append(_player.TweenTurn(new(-90, 0, 0), FALL_SECONDS))
            .Append(_player.TweenMoveBy(new(0, -SINK_DEPTH, 0), SINK_SECONDS).Ease(Ease.Linear))
            .Call(() => _rb.IsKinematic = true).For(this);
        HideCoins();
        _failUI.Set();
    }

    private static void HideCoins()
    {
        if (GenericCoinUI.Exists(out var coins)) coins.Object.SetActive(false);
    }
}
