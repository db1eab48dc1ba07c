namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Somebody who swims until a raft with an empty block comes by, rows for it, and swims again when his block breaks.</summary>
public sealed class RaftCharacter : Component
{
    private const float QUIET_START_SECONDS = .3f, BUBBLE_SECONDS = .3f, OWN_COLOUR_SECONDS = .7f, THEIR_COLOUR_SECONDS = 1, OUTLINE = 3;
    private const float THROW_HEIGHT = 2, THROW_SECONDS = .6f, SETTLE_SECONDS = .8f, IN_THE_AIR_SECONDS = .3f;

    /// <summary>An outline is so much darker and clearer than its crew.</summary>
    private const int OUTLINE_LESS = 102;

    public required Animator _animator;
    public required Collider _collider;

    /// <summary>He begins aboard, not in the water.</summary>
    public bool _initialCharacter;

    /// <summary>Where he would land if he was thrown off now.</summary>
    public required Transform _landpoint;
    public required Template _splashEffect;
    public required Template _pickupEffect;
    public required Template _deattachEffect;

    /// <summary>The colour of his clothes and the line around him.</summary>
    public required Coat _outline;

    /// <summary>What the player's crew wears, and a crew that nobody steers.</summary>
    public required Material _playerMaterial;
    public required Material _enemyMaterial;
    public SceneObject? _helpBubble;

    private float _sceneStart;

    public RaftBlock? MyRaftBlock { get; private set; }

    public void StartRowing() => _animator.Set("harvesting", true);

    public void StopRowing() => _animator.Set("harvesting", false);

    public void IdleAnimation() => _animator.Trigger("Reset");

    public void SitAnimation() => _animator.Trigger("Slide");

    public void SwimAnimation() => _animator.Trigger("Swim");

    /// <summary>A block has been kept for him.</summary>
    public void Pickup(RaftBlock block)
    {
        _collider.Enabled = false;
        if (_helpBubble != null)
        {
            var bubble = _helpBubble;
            bubble.Transform.TweenScale(0, BUBBLE_SECONDS).OnComplete(() => bubble.SetActive(false));
        }

        if (Clock.Time - _sceneStart > QUIET_START_SECONDS) _pickupEffect.Create(Object);
        MyRaftBlock = block;
        var raft = block.MyRaft;
        if (raft.PlayerRaft) Wear(_playerMaterial.Colour, OWN_COLOUR_SECONDS).OnComplete(() => Outline(raft.MyColor));
        else if (raft.NPC)
        {
            Outline(raft.MyColor);
            Wear(raft.MyColor, THEIR_COLOUR_SECONDS);
        }
        else (_outline.Colour, _outline.OutlineWidth) = (_enemyMaterial.Colour, 0);

        IdleAnimation();
    }

    /// <summary>Off his broken block, head over heels, into the water.</summary>
    /// <param name="direction">Angles of what has hit it.</param>
    public void DeAttach(Vector3 direction)
    {
        Transform.KillTweens();     // he may have been about to sit down
        Transform.LocalScale = Vector3.One;
        _outline.OutlineWidth = 0;
        _deattachEffect.Create(Object);
        if (MyRaftBlock != null && MyRaftBlock.MyCharacter == this) MyRaftBlock.MyCharacter = null;
        MyRaftBlock = null;
        Object.SetParent(null);
        Transform.Angles = direction - new Vector3(0, 180, 0);
        StopRowing();
        SplashEffect(DestroyToken).Forget();
        _animator.Set("Dead", true);
        Transform.TweenJump(_landpoint.Position, THROW_HEIGHT, THROW_SECONDS).Ease(Ease.InSine).OnComplete(() =>
        {
            _animator.Set("Dead", false);
            SwimAnimation();
            Transform.TweenMoveY(0, SETTLE_SECONDS).OnComplete(() => _collider.Enabled = true);
        });
    }

    protected override void OnCreated() => _sceneStart = Clock.Time;

    protected override void OnStarted()
    {
        if (MyRaftBlock == null) _outline.OutlineWidth = 0;
        if (!_initialCharacter) SwimAnimation();
    }

    private Tween<Rgba> Wear(Rgba colour, float seconds) =>
        Tweens.Colour(_outline.Colour ?? Rgba.White, colour, seconds, shown => _outline.Colour = shown).For(_outline);

    private void Outline(Rgba colour)
    {
        _outline.OutlineColour = new(Less(colour.R), Less(colour.G), Less(colour.B), Less(colour.A));
        _outline.OutlineWidth = OUTLINE;

        static byte Less(byte part) => (byte)Math.Max(part - OUTLINE_LESS, 0);
    }

    private async Task SplashEffect(CancellationToken ct)
    {
        await Wait.Seconds(IN_THE_AIR_SECONDS, ct);
        await Wait.Until(() => Transform.Position.Y <= 0, ct);
        _splashEffect.Create(Transform.Position, Quaternion.Identity);
    }
}
