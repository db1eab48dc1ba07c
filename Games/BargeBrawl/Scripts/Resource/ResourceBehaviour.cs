/*
 * Moves one floating thing between water and raft with tweens around the water level y = 0, and
 * switches its collider so that rafts notice it only when it can be collected. Setup comes first,
 * since it records the parent to which Respawn returns the object. Pickup gives it to a new parent
 * and raises Collected, while Respawn throws it back and opens it for collection again after
 * surfacing. Derived classes add their part in the empty hooks.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Floats, dips under rafts that have no room for it, is picked up, and is knocked back into the water.</summary>
public class ResourceBehaviour : Component, IResource
{
    private const float SPAWN_DEPTH = -4, SPAWN_SECONDS = 2;
    private const float PUSHED_DEPTH = -0.8f, PUSH_SECONDS = 0.5f, SURFACE_SECONDS = 2;
    private const float THROW = 2, THROW_HEIGHT = 2, THROW_DEPTH = -1, THROW_SECONDS = 0.6f, RISE_SECONDS = 0.8f;

    /// <summary>What rafts notice.</summary>
    public required Collider _collider;

    public ResourceType _type;
    private SceneObject? _home;
    private Sequence? _pushDownSequence;
    private bool _isCollected;

    public event Action? Collected;

    /// <summary>A raft that has no room for it goes over it.</summary>
    public event Action? PushedDown;

    public ResourceType Type => _type;
    public bool IsCollected => _isCollected;

    /// <summary>
    /// Called while a raft already holds the object, this would record the raft as its home.
    /// </summary>
    public void Setup() => _home = Object.Parent;

    public void SpawnOnWater() => OnSpawn();

    public void SpawnUnderWater()
    {
        // It stays off for the 2 seconds of the rise from -4 to 0, so no raft collects it from
        // below.
        SetColliderState(false);
        Transform.Position = Transform.Position with { Y = SPAWN_DEPTH };
        Transform.TweenMoveY(0, SPAWN_SECONDS).OnComplete(() => SetColliderState(true));
    }

    public void Respawn(Vector3 direction)
    {
        Transform.KillTweens();
        Object.SetParent(_home);
        Transform.Rotation = Angles3.Look(-direction);
        var place = Transform.Position;
        OnRespawn();
        bool hasHitWater = false;
        // With direction (1, 0, 0) and x = 5 it comes down at x = 7, y = -1 after 0.6 seconds,
        // then needs 0.8 to rise. It stays collected, with its collider as it was, until those 1.4
        // seconds are over.
        Tweens.Sequence()
            .Append(Transform.TweenJump(new(place.X + THROW * direction.X, THROW_DEPTH, place.Z + THROW * direction.Z), THROW_HEIGHT, THROW_SECONDS)
                .Ease(Ease.InSine))
            .Append(Transform.TweenMoveY(0, RISE_SECONDS))
            .For(Transform)
            .OnUpdate(() =>
            {
                // The whole rise also lies at or below 0, so without the flag the splash hook
                // would run on every update of it.
                if (hasHitWater || Transform.Position.Y > 0) return;
                hasHitWater = true;
                OnRespawnHitWater();
            })
            .OnComplete(() =>
            {
                _isCollected = false;
                SetColliderState(true);
                OnSurfaced(direction);
            });
    }

    public void PushDown()
    {
        // The collider stays on during a dip, so another touch can come before it ends; the dip
        // then starts anew from the present height.
        _pushDownSequence?.Kill();
        _pushDownSequence = Tweens.Sequence().Append(Transform.TweenMoveY(PUSHED_DEPTH, PUSH_SECONDS))
            .Append(Transform.TweenMoveY(0, SURFACE_SECONDS)).For(this);
        PushedDown?.Invoke();
    }

    /// <summary>It belongs to the parent from now on, and stays where it is.</summary>
    public void Pickup(Transform parent)
    {
        // A dip still running would go on changing the height under the new parent.
        _pushDownSequence?.Kill();
        _isCollected = true;
        Object.SetParent(parent.Object);
        SetColliderState(false);
        OnPickUp();
        // Raised last, so listeners find the flag, the parent and the collider already changed.
        Collected?.Invoke();
    }

    public void SetCollected()
    {
        // Unlike Pickup, this leaves the parent alone and does not call OnPickUp.
        _isCollected = true;
        SetColliderState(false);
        Collected?.Invoke();
    }

    public void SetColliderState(bool state) => _collider.Enabled = state;

    protected virtual void OnSpawn() { }

    protected virtual void OnRespawn() { }

    protected virtual void OnRespawnHitWater() { }

    protected virtual void OnSurfaced(Vector3 direction) { }

    protected virtual void OnPickUp() { }
}
