/*
 * Takes a log through its life: it jumps from the tree, lands, is picked up by a stack that
 * touches it, and at last jumps to its target and is destroyed. Whether a touching stack gets it
 * is decided by the callbacks, which must be set by Spawn, SpawnImmediately or Setup. All
 * animations go through Play, which finishes the running one before it starts the next, so the
 * completion steps of the old one are done by then. Landed and Taken tell listeners when it lies
 * still and when it is carried.
 */
namespace Quandrel.TimberFell.WoodLogs;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One log: it hops out of its tree, lies about, rides on a back, and ends where it is sold.</summary>
public sealed class WoodLogBehaviour : Component, IWoodLogCollectionStackItem, ITriggerStay
{
    private const float TurnSeconds = 0.69f, SpawnSeconds = 0.7f, SpawnHeight = 4, StackSeconds = 0.3f;

    public required Collider _collider;
    public required Template _depositParticleTemplate;

    /// <summary>
    /// True only while it lies there to be taken; a log in the air or on a stack ignores touches.
    /// </summary>
    private bool _isReadyForCollection;
    private Option<ICallbacks> _callbacks;
    /// <summary>
    /// Where it hung before a stack took it, and where it goes back to on leaving.
    /// </summary>
    private Option<SceneObject> _originalParent;
    private bool _isPlayingCantPickupTween;
    private Option<Tween> _currentTween;

    /// <summary>Decides whether a log may be taken.</summary>
    public interface ICallbacks
    {
        /// <summary>True when the stack took it.</summary>
        bool OnCollectingIntoStack(WoodLogBehaviour woodLogBehaviour, IWoodLogCollectionStack stack);
    }

    /// <summary>It lies still from now on, until somebody takes it.</summary>
    public event Action? Landed;

    /// <summary>Somebody carries it from now on.</summary>
    public event Action? Taken;

    public void Spawn(Vector3 landingPoint, ICallbacks callbacks)
    {
        _callbacks = callbacks.ToOption();
        // Turn and jump run together, 0.69 and 0.7 seconds, and the bounce follows. Only when all
        // is over can it be collected, so nobody catches it in flight.
        Play(() => Tweens.Sequence().Append(Transform.TweenRotate(Dice.Rotation(), TurnSeconds))
            .Join(Transform.TweenJump(landingPoint, SpawnHeight, SpawnSeconds)).Append(Bounce()).OnComplete(MakeReady));
    }

    /// <summary>It lay there before.</summary>
    public void SpawnImmediately(ICallbacks callbacks)
    {
        _callbacks = callbacks.ToOption();
        MakeReady();
    }

    /// <summary>It will go onto a stack without ever having lain anywhere.</summary>
    public void Setup(ICallbacks callbacks) => _callbacks = callbacks.ToOption();

    public void OnTriggerStay(Collider other)
    {
        // Called again and again while something touches it, so most calls end here.
        if (!_isReadyForCollection || other.Get<IWoodLogCollectionStack>() is not { } stack) return;
        // The flag falls only when the stack has taken it; after a refusal it stays ready and can
        // be taken as soon as there is room. Without callbacks it counts as refused.
        if (_callbacks.Exists(callbacks => callbacks.OnCollectingIntoStack(this, stack))) _isReadyForCollection = false;
        else Refuse();
    }

    public void JumpIntoStack(Transform stackRoot, Vector3 offset) => Play(() =>
    {
        // Inside the delegate, so that the animation before has ended, and raised its Landed,
        // before the log changes parent and raises Taken.
        Enter(stackRoot);
        return Tweens.Sequence().Append(Transform.TweenLocalMove(offset, StackSeconds))
            .Join(Transform.TweenLocalRotate(Vector3.Zero, StackSeconds)).Append(Bounce());
    });

    public void MoveIntoStackImmediately(Transform stackRoot, Vector3 offset)
    {
        Enter(stackRoot);
        (Transform.LocalPosition, Transform.LocalRotation) = (offset, Quaternion.Identity);
        // A log put straight onto a stack has no touch to clear the flag, so it is done here.
        _isReadyForCollection = false;
    }

    public void JumpOutOfStackAndDestroy(Vector3 itemTargetPosition) => Play(() =>
    {
        // The old parent may be gone by now; then it hangs under none.
        Object.SetParent(_originalParent.FilterDestroyed().GetOrElse(null));
        return Tweens.Sequence().Append(Transform.TweenJump(itemTargetPosition, 1, StackSeconds))
            .Join(Transform.TweenLocalRotate(Vector3.Zero, StackSeconds)).OnComplete(Deposit);
    });

    protected override void OnDestroyed()
    {
        foreach (var running in _currentTween)
        {
            // Completing first lets the end steps run, such as Deposit or Landed, which a bare
            // Kill would leave out.
            running.Complete();
            running.Kill();
        }
    }

    private void Enter(Transform stackRoot)
    {
        // Must come before SetParent, which overwrites the parent.
        _originalParent = Object.Parent.ToOption();
        // A carried log must not go on touching stacks.
        _collider.Enabled = false;
        Object.SetParent(stackRoot.Object);
        Taken?.Invoke();
    }

    private void MakeReady()
    {
        _isReadyForCollection = true;
        Landed?.Invoke();
    }

    /// <summary>The stack is full: it stays, and says so.</summary>
    private void Refuse()
    {
        // The touch repeats while the player stands there; without this each one would start the
        // hop afresh.
        if (_isPlayingCantPickupTween) return;
        Play(() =>
        {
            _isPlayingCantPickupTween = true;
            // Adds a tenth of a random rotation, enough for a small tilt.
            var angles = Transform.Angles + Angles3.From(Dice.Rotation()) * 0.1f;
            return Tweens.Sequence().Append(Transform.TweenRotate(angles, StackSeconds))
                .Join(Transform.TweenJump(Transform.Position, 0.2f, StackSeconds)).Append(Bounce())
                .OnComplete(() =>
                {
                    // Also reached when Play cuts the hop short, so a log taken in the middle of
                    // it does not keep the flag.
                    _isPlayingCantPickupTween = false;
                    Landed?.Invoke();
                });
        });
    }

    private void Deposit()
    {
        // OnDestroyed can lead here while the scene is being unloaded; no particles may be created
        // in it then.
        if (Object.Scene is { IsLoaded: true }) _depositParticleTemplate.Create(Transform.Position, Quaternion.Identity, Object.Parent);
        Object.Destroy();
    }

    private Tween<Vector3> Bounce() => Transform.TweenPunchScale(new(0.2f, -0.2f, 0.2f), 0.3f, 1, 0.2f);

    /// <summary>The one before comes to its end first.</summary>
    private void Play(Func<Tween> next)
    {
        // Has to happen before next is called, as that reads the position, angles and parent which
        // the old animation is still changing.
        foreach (var running in _currentTween) running.Complete();
        _currentTween = next().For(this).ToOption();
    }
}
