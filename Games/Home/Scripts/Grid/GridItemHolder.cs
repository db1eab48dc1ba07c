/*
 * Stands an instantiated item in the scene and animates it as it snaps, turns, refuses a turn or
 * appears. LoadItem comes first: it creates the item under this object and keeps the config that
 * HalfFloor and the landing effect read. Each animated movement starts in Begin, which completes
 * the sequence before it and clears _goal, so a new goal has to be set after that call. SnapTo,
 * TurnTo and Appear close with Land, while MoveTo places the object without a tween.
 */
namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Carries one placed item: stands in the middle of its cells and looks where it looks. One movement at a time.</summary>
public sealed class GridItemHolder : Component
{
    private const float HopHeight = 0.5f, TurnHopSeconds = 0.2f, AppearSeconds = 0.5f, LandingSeconds = 0.3f, LandingElasticity = 0.2f;
    private static readonly Vector3 AppearPunch = new(0, 1, 0), LandingPunch = new(0.2f, -0.2f, 0.2f);

    public float _snapToGridDuration = 0.1f;
    public float _rotateDuration = 0.5f;
    public Ease _rotateEase = Ease.InOutQuad;
    public float _failedRotateDuration = 0.3f;
    public float _failedRotateDegrees = 10;

    /// <summary>What is seen where an item lands; it ends by itself.</summary>
    public required Template _placeItemEffectTemplate;

    private AssetInstance? _handle;
    private Option<IGridItemConfig> _config;
    private Option<Sequence> _currentAnimation;
    /// <summary>
    /// Null after a refused turn or a plain move. Place trusts it only while the sequence is active
    /// and otherwise reads the transform.
    /// </summary>
    private Vector3? _goal;

    /// <summary>Where it stands, or will stand when it has landed.</summary>
    public Vector3 Place => _goal is { } goal && _currentAnimation.Exists(static hop => hop.IsActive) ? goal : Transform.Position;

    /// <summary>From its middle to the sides of its cells, as it stands now.</summary>
    public Vector3 HalfFloor(Vector3 cell) => _config.Match(config =>
    {
        // The stronger axis decides, so this also answers halfway through a turn; a tie counts as
        // North. Looking along X, a size of 2 by 3 becomes 3 by 2, and with cells of 1 the result
        // is 1.5 and 1.
        var size = config.Size.Turned(MathF.Abs(Transform.Forward.X) > MathF.Abs(Transform.Forward.Z) ? GridRotation.East : GridRotation.North);
        return new Vector3(size.X, 0, size.Z) * cell / 2;
    }, static () => default);

    public void LoadItem(AssetReference<Template> templateReference, IGridItemConfig config)
    {
        _config = new(config);
        _handle = templateReference.Instantiate(Object);
        config.Equip(_handle.Object);
        Object.Name = _handle.Object.Name + " Container";
    }

    /// <summary>Looks on the item itself, not below it.</summary>
    public Option<TComponent> GetLoadedGridItemComponent<TComponent>() where TComponent : class =>
        _handle is { } item && item.Object != null ? item.Object.Get<TComponent>().ToOption() : default;

    /// <summary>Hangs on the pointer: it is there at once.</summary>
    public void MoveTo(Vector3 place)
    {
        // A tween still running would overwrite the position set below.
        CompleteAnimation();
        Transform.Position = place;
    }

    public void SnapTo(Vector3 anchor)
    {
        Land(Begin().Append(Transform.TweenJump(anchor, HopHeight, _snapToGridDuration)));
        _goal = anchor;
    }

    public void TurnTo(GridRotation rotation)
    {
        var turn = Begin();
        turn.Append(Transform.TweenRotate(rotation.ToEngineVector3(), _rotateDuration).Ease(_rotateEase));
        Land(turn.Join(Transform.TweenJump(Transform.Position, HopHeight, TurnHopSeconds)));
        // The hop ends where it began, so Place stays level while the object is in the air.
        _goal = Transform.Position;
    }

    /// <summary>
    /// Sets no goal and skips Land: the punch swings out and back, so there is no new rotation and
    /// no landing effect.
    /// </summary>
    public void RefuseTurn(GridRotateDirection direction)
    {
        float degrees = direction == GridRotateDirection.Left ? -_failedRotateDegrees : _failedRotateDegrees;
        Begin().Append(Transform.TweenPunchRotation(new(0, degrees, 0), _failedRotateDuration, 10, 1).Ease(_rotateEase));
    }

    public void Appear()
    {
        var hop = Begin();
        // Read before the punch starts to lift the object, so the goal is the resting place.
        _goal = Transform.Position;
        hop.Append(Transform.TweenPunchPosition(AppearPunch, AppearSeconds, 1, 0));
        Land(hop.Join(Transform.TweenScale(Vector3.One, AppearSeconds).From(Vector3.Zero)));
    }

    protected override void OnDestroyed()
    {
        foreach (var animation in _currentAnimation) animation.Kill();
        Transform.KillTweens();
        _handle?.Dispose();
    }

    private Sequence Begin()
    {
        CompleteAnimation();
        var animation = Tweens.Sequence().For(this);
        _currentAnimation = new(animation);
        return animation;
    }

    private void CompleteAnimation()
    {
        // Completed, not killed, so that a jump reaches its anchor and the next movement starts
        // from there.
        foreach (var animation in _currentAnimation) animation.Complete();
        (_currentAnimation, _goal) = (default, null);
    }

    /// <summary>
    /// Plays the effect on touching down, then squashes the item. The last call sets the scale to
    /// exactly one, so nothing of the punch remains.
    /// </summary>
    private void Land(Sequence animation) => animation
        .Call(PlayPlacementEffect)
        .Append(Transform.TweenPunchScale(LandingPunch, LandingSeconds, 1, LandingElasticity))
        .Call(() => Transform.LocalScale = Vector3.One);

    private void PlayPlacementEffect()
    {
        var effect = _placeItemEffectTemplate.Create(Transform.Position, Quaternion.Identity);
        foreach (var config in _config) effect.Transform.LocalScale = new(config.Size.X, 1, config.Size.Z);
    }
}
