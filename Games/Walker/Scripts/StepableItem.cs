namespace Quandrel.Walker;

using Quandrel.Runtime;

/// <summary>Lies on the way and does something once, when a foot is put down on it; or is a zone that brings its own camera, each time.</summary>
public sealed class StepableItem : Component, ITriggerEnter, ITriggerExit
{
    public const string PLAYER_TAG = "Player";
    private const float SlidePause = .2f, SlideSeconds = 2;

    public ReactionType _reaction;

    /// <summary>For so many seconds the same reaction is not shown again.</summary>
    public float _reactionCooldown = 5;
    public ClipPlayer? _animation;
    public VirtualCamera? _zoneCamera;
    public bool IsStepped;

    /// <summary>How far along z it slides away below who slips on it.</summary>
    public float _slideDistance = 1.5f;

    private WalkerCharacter? _walkerCharacter;

    public void Setup(WalkerCharacter character) => _walkerCharacter = character;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag != PLAYER_TAG) return;
        if (_zoneCamera != null)
        {
            WalkerCharacter.Prefer(_zoneCamera);
            return;
        }

        if (IsStepped) return;
        IsStepped = true;
        if (_animation != null) _animation.Play();
        if (_walkerCharacter != null) _walkerCharacter.SteppedOnItem(_reaction, _reactionCooldown, other);
        if (_reaction == ReactionType.slip) Transform.TweenMoveZ(Transform.Position.Z + _slideDistance,
            SlideSeconds).Ease(Ease.OutSine).Delay(SlidePause);
    }

    public void OnTriggerExit(Collider other)
    {
        if (_zoneCamera != null && other.Object.Tag == PLAYER_TAG) _zoneCamera.Priority = 0;
    }
}
