/*
 * Keeps a label over its target and opens or closes it by the player's distance. OnStarted finds
 * the player and the spot to measure from; OnUpdate then moves the label each frame and calls Show
 * when the state should change. Another label can take precedence and keep this one closed. The
 * change is played by the animator if there is one, otherwise by scaling.
 */
namespace Quandrel.GameHub.House;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>A label over a place, shown while the player is near.</summary>
public sealed class TestFloatingUI : Component
{
    private const string ANIM_BOOL_OPEN = "Open";
    private const float Slack = .2f, TimeToChange = .3f;

    public required Transform _target;
    public float _displayDistance = 4;
    public Animator? _anim;
    public TestFloatingUI? _hideIfThisIsShown;

    private bool _disabled;
    private Vector3 _targetPos;
    private Transform? _playerTransform;

    public bool Hidden { get; private set; } = true;

    /// <summary>It never shows again.</summary>
    public void Disable()
    {
        _disabled = true;
        Transform.TweenScale(0, TimeToChange);
        if (_anim != null) _anim.Set(ANIM_BOOL_OPEN, false);
    }

    protected override void OnStarted()
    {
        _playerTransform = Scenes.Find<PlayerCharacterVisuals>()?.Transform;
        // Taken once and flattened to height 0, so a target hung high up does not add its height
        // to the distance. If the target moves later, the label follows it but the distance is
        // still measured from here.
        _targetPos = _target.Position with { Y = 0 };
        // Matches Hidden, which starts as true; with an animator the closed look is left to that.
        if (_anim == null) Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnUpdate()
    {
        Transform.Position = MatchCurvedPosition.GetCurvedPosition(_target.Position, uiPosition: true);
        if (_disabled) return;
        // While the other label is open this one is closed, and the distance is not looked at.
        if (_hideIfThisIsShown != null && !_hideIfThisIsShown.Hidden) Show(false);
        else if (_playerTransform is { } player && player.Object != null)
        {
            float distance = Vector3.Distance(player.Position, _targetPos);
            // Two limits keep the label from flickering at the edge: with the default of 4 it
            // opens below 4 and closes only beyond 4.2. In between it stays as it is.
            if (Hidden ? distance < _displayDistance : distance > _displayDistance + Slack) Show(Hidden);
        }
    }

    private void Show(bool isShown)
    {
        // OnUpdate may ask for the same state frame after frame; returning here keeps the tween
        // from being started anew each time.
        if (Hidden == !isShown) return;
        Hidden = !isShown;
        if (_anim != null) _anim.Set(ANIM_BOOL_OPEN, isShown);
        else Transform.TweenScale(isShown ? 1 : 0, TimeToChange);
    }
}
