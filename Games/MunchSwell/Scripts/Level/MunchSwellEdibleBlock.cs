namespace Quandrel.MunchSwell.Level;

using System.Numerics;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>
/// Anything in a level that can be eaten, by whoever is large enough. For all others it is solid: it stands still until it is pushed
/// for the first time.
/// </summary>
public sealed partial class MunchSwellEdibleBlock : Component, ITriggerEnter, ITriggerStay, ICollisionEnter, ICollisionExit
{
    private const float LeastShadow = 0.3f, MostShadow = 5, LeastOutline = 0.15f, MostOutline = 2, OutlineWidth = 4, Tiny = 0.1f;

    /// <summary>Into the mouth, and not past the eyes: seconds, and the size left at the end.</summary>
    private const float FlightSeconds = 0.2f, SwallowedSize = 0.4f;

    /// <summary>Nobody can push it; its collider lets everybody through.</summary>
    public bool _disablePhysics, _disableCollider;

    /// <summary>Added to the measured size; in its place when above 0.</summary>
    public float _scaleAddon, _scaleOverride;

    /// <summary>For figures of several parts: the one by which it is measured.</summary>
    public MeshRenderer? _preSetRenderer;

    private Collider _collider = null!;
    private MeshRenderer _look = null!;
    private Body? _rigidBody;
    private IMunchSwellLevelConfig _levelConfig = null!;
    private MunchSwellLevelEngine _levelEngine = null!;
    private MunchSwellPlayerVisual? _leaningPlayer;
    private float _boundsSize, _skipTweenBelowItemSize;
    private bool _eaten, _edible, _rbAdded, _isInPlayerHighlightSphere, _isSizeInOutlineRange;

    /// <summary>The stack that falls when it is touched.</summary>
    public MunchSwellEdibleStack? MyStack { get; set; }

    public bool IsPredefined => _preSetRenderer != null;

    /// <summary>Eaten, and credited to the player.</summary>
    public bool DestroyedByPlayer { get; private set; }

    public bool IsEdible => _edible;

    public float BoundsSize => _boundsSize;

    public float Size => _scaleOverride > 0 ? _scaleOverride : Measure(_boundsSize, Transform) + _scaleAddon;

    /// <summary>The size of a thing whose bounds have this diagonal: a cube measures its side.</summary>
    public static float Measure(float diagonal, Transform transform) => diagonal / 3 * transform.LocalScale.Length();

    /// <summary>False when something is missing; it is gone then.</summary>
    public bool Initialize(IMunchSwellConfig config, IMunchSwellLevelConfig levelConfig, MunchSwellLevelEngine levelEngine)
    {
        (_levelConfig, _levelEngine) = (levelConfig, levelEngine);
        if (Get<Collider>() is not { } collider) return Fail("No collider on object ");
        var look = _preSetRenderer != null ? _preSetRenderer : Get<MeshRenderer>();
        if (look == null) return Fail("No mesh filter on object ");
        if (look.Mesh is not { } mesh) return Fail("No mesh on object ");
        (_collider, _look, _rigidBody) = (collider, look, Get<Body>());
        _boundsSize = _preSetRenderer != null ? look.Bounds.Size.Length() : mesh.Size.Length();
        return true;
    }

    public void SetShadowsEnabled(bool isEnabled)
    {
        _look.CastsShadow = isEnabled;
        if (Get<ContactShade>() is { } shade) shade.Enabled = isEnabled;
    }

    public void OnPlayerSizeChange(float playerSize)
    {
        if (_eaten) return;
        float size = Size, share = size / playerSize;
        ToggleEdible(playerSize >= size);
        SetShadowsEnabled(share is >= LeastShadow and <= MostShadow);
        _isSizeInOutlineRange = share is >= LeastOutline and <= MostOutline && _edible;
        ShowOutline();
        _skipTweenBelowItemSize = playerSize * Tiny;
    }

    public void ToggleEdible(bool edible)
    {
        _edible = edible;
        if (!_rbAdded) _collider.IsTrigger = _disableCollider || edible;
        if (edible && _leaningPlayer != null) BeEaten(_leaningPlayer, DestroyToken).Forget();
        if (edible && _escapeFromPlayer) WatchPlayer();
    }

    public void SetInPlayerHighlightSphere(bool isInside)
    {
        _isInPlayerHighlightSphere = isInside;
        ShowOutline();
    }

    /// <summary>Lets go of it, so that gravity takes it. False for what is gone already.</summary>
    public bool Fall(float drag)
    {
        if (_eaten) return false;
        _collider.IsTrigger = false;
        var body = AddBody();
        body.IsKinematic = false;
        body.Drag += drag;
        return true;
    }

    public void OnTriggerEnter(Collider other) => Meet(other);

    /// <summary>Who stands in it while he grows can eat it as well.</summary>
    public void OnTriggerStay(Collider other) => Meet(other);

    /// <summary>What has fallen from a stack is solid, and no less tasty.</summary>
    public void OnCollisionEnter(in Impact impact)
    {
        if (_eaten || impact.Other.Get<MunchSwellPlayerVisual>() is not { } player) return;
        _leaningPlayer = player;
        if (_edible)
        {
            BeEaten(player, DestroyToken).Forget();
            return;
        }

        player.Refuse();
        BePushed();
    }

    public void OnCollisionExit(Collider other)
    {
        if (other.Get<MunchSwellPlayerVisual>() != null) _leaningPlayer = null;
    }

    private bool Fail(string reason)
    {
        Log.Error($"{reason}{Object.Name}, destroying...");
        Object.Destroy();
        return false;
    }

    private void Meet(Collider other)
    {
        if (_edible && !_eaten && other.Get<MunchSwellPlayerVisual>() is { } player) BeEaten(player, DestroyToken).Forget();
    }

    private void BePushed()
    {
        if (_disablePhysics || _rbAdded) return;
        AddBody();
        if (MyStack != null) MyStack.StackTouched(this);
    }

    private Body AddBody()
    {
        _rbAdded = true;
        if (_rigidBody != null) return _rigidBody;
        _rigidBody = new Body { Mass = MathF.Pow(_levelConfig.MassRelationToSizePow, Size) };
        Object.Add(_rigidBody);
        return _rigidBody;
    }

    private async Task BeEaten(MunchSwellPlayerVisual player, CancellationToken ct)
    {
        _eaten = true;
        _collider.Enabled = false;
        if (_rigidBody != null) _rigidBody.Remove();
        if (MyStack != null) MyStack.StackTouched(this);
        player.StartEatAnimation();
        float size = Size;
        SetShadowsEnabled(false);
        SetInPlayerHighlightSphere(false);
        Object.SetParent(player.CharacterVisual.EatPoint.Object);
        bool isTiny = size < _skipTweenBelowItemSize;
        var swallowed = Transform.LocalScale * SwallowedSize;
        if (isTiny) (Transform.LocalPosition, Transform.LocalScale) = (Vector3.Zero, swallowed);
        else
        {
            await Tweens.Sequence()
                .Append(Transform.TweenLocalMove(Vector3.Zero, FlightSeconds).Ease(Ease.Linear))
                .Join(Transform.TweenScale(swallowed, FlightSeconds).Ease(Ease.Linear)).For(this).Finished(ct);
        }

        DestroyedByPlayer = true;
        player.EdibleEaten(size, isTiny);
        if (Object != null) _levelEngine.Keep(this);
    }

    private void ShowOutline()
    {
        float width = _isInPlayerHighlightSphere && _isSizeInOutlineRange && !_eaten ? OutlineWidth : 0;
        if (Get<Coat>() is { } coat) coat.OutlineWidth = width;
        else _look.OutlineWidth = width;
    }
}
