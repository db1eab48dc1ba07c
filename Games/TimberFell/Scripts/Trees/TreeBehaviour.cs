/*
 * Shows one tree and reports when the player enters or leaves its trigger. Setup must run first,
 * since it stores the callbacks. The tree keeps no health: its owner calls SetDamageState and
 * AnimateDamage for blows and Fall at the end. Running shudders are remembered, so that the next
 * blow, the fall or the destruction can finish them.
 */
namespace Quandrel.TimberFell.Trees;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.PowerUp;
using Quandrel.Utils;

/// <summary>One tree: it shows its damage, shudders and falls, and tells who is near.</summary>
public sealed class TreeBehaviour : Component, ITriggerEnter, ITriggerExit
{
    /// <summary>
    /// The whirl ends just before the jump, 0.69 against 0.7 seconds, so the model has shrunk to
    /// nothing when it lands.
    /// </summary>
    private const float WhirlSeconds = 0.69f, JumpSeconds = 0.7f, JumpHeight = 4, Farthest = 3;

    public required Transform _modelContainer;
    public required Particles _damageParticles;

    /// <summary>Lends its colour to the crumbs of small hits.</summary>
    public required Particles _subDamageParticles;

    /// <summary>From whole to almost through.</summary>
    public required SceneObject[] _damageStates;

    /// <summary>Who stands in it can chop; it rests as soon as the tree falls.</summary>
    public required Collider _trigger;

    public bool _isGolden;
    public PowerUpType? _powerUp;
    public int _treeTypeIndex;
    public float _randomRotationAmount = 20;
    public float _randomScaleAmount = 0.1f;

    /// <summary>
    /// Empty until Setup; until then the trigger methods find nobody to tell.
    /// </summary>
    private Option<ICallbacks> _callbacks;
    private Option<Sequence> _damageSmall, _damageLarge;

    /// <summary>Hears of who comes and goes.</summary>
    public interface ICallbacks
    {
        void OnPlayerEnterTrigger(TreeBehaviour tree);

        void OnPlayerExitTrigger(TreeBehaviour tree);
    }

    /// <summary>A blow has landed; true when the tree shows more damage than before.</summary>
    public event Action<bool>? Hit;

    /// <summary>It begins to fall.</summary>
    public event Action? Felled;

    public bool IsGolden => _isGolden;

    public Option<PowerUpType> PowerUp => _powerUp.ToOption();

    public TreeType TreeType => new(_treeTypeIndex);

    public void Setup(ICallbacks callbacks)
    {
        _callbacks = callbacks.ToOption();
        // With 20 the model is turned by anything from -20 to 20 degrees, so that trees of one
        // kind do not look alike.
        _modelContainer.LocalAngles = new(0, Dice.Range(-_randomRotationAmount, _randomRotationAmount), 0);
        // With 0.1 the scale lies between 0.9 and 1.1; an amount of 1 or more could shrink the
        // model to nothing or turn it inside out.
        _modelContainer.LocalScale = new(1 + Dice.Range(-_randomScaleAmount, _randomScaleAmount));
    }

    /// <param name="state">4 is whole, 0 the worst.</param>
    public void SetDamageState(int state)
    {
        // The objects run from whole to worst but the numbers from worst to whole, so the index is
        // turned round: with five objects, state 4 shows index 0 and state 1 shows index 3.
        // Numbers out of range are clamped, so 7 shows the whole tree. The array must not be
        // empty, because Math.Clamp throws when the upper bound is below the lower.
        int shown = _damageStates.Length - 1 - Math.Clamp(state, 0, _damageStates.Length - 1);
        for (int i = 0; i < _damageStates.Length; i++) _damageStates[i].SetActive(i == shown);
    }

    /// <param name="origin">Where the blow comes from.</param>
    public void AnimateDamage(Vector3 origin, bool stateChanged)
    {
        // Looks from the blow towards the tree, so particles and shudder follow the side from
        // which it was hit.
        var rotation = Angles3.Look(Transform.Position - origin);
        _damageParticles.Transform.Rotation = rotation;
        // Finishes the last shudder first; otherwise the new one would start from a tilted or
        // squeezed model.
        CompleteRunning();
        if (stateChanged)
        {
            EmitAll();
            _damageLarge = Shudder(rotation, 40, 0.5f, 4, 2).ToOption();
        }
        else
        {
            // A small hit throws only 13 particles, 3 white and 10 in the borrowed colour, instead
            // of the full bursts.
            _damageParticles.Emit(3, Rgba.White, 0.6f);
            _damageParticles.Emit(10, _subDamageParticles.StartColour, 0.2f);
            _damageSmall = Shudder(rotation, 20, 0.25f, 10, 5).ToOption();
        }

        Hit?.Invoke(stateChanged);
    }

    /// <summary>It whirls up and away, and is gone when it comes down.</summary>
    public void Fall()
    {
        // Switched off first, so that nobody can step into the range of a tree that is already
        // falling.
        _trigger.Enabled = false;
        EmitAll();
        // The shudders move the same model, so they must be done before the whirl takes over its
        // rotation and scale.
        CompleteRunning();
        // Only X and Z are used below, so the tree comes down at its own height.
        var aside = Dice.InSphere() * Farthest;
        // The three tweens run side by side, and the object is switched off only when the longest
        // has ended.
        Tweens.Sequence().Append(_modelContainer.TweenRotate(Dice.Rotation(), WhirlSeconds)).Join(_modelContainer.TweenScale(0, WhirlSeconds))
            .Join(_modelContainer.TweenJump(Transform.Position + new Vector3(aside.X, 0, aside.Z), JumpHeight, JumpSeconds))
            .OnComplete(() => Object.SetActive(false)).For(this);
        // Raised as the fall begins, not when the tree is gone.
        Felled?.Invoke();
    }

    /// <summary>
    /// Other colliders are ignored; only one with a PlayerCharacterBehaviour counts as the player.
    /// </summary>
    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<PlayerCharacterBehaviour>() is null) return;
        foreach (var callbacks in _callbacks) callbacks.OnPlayerEnterTrigger(this);
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Get<PlayerCharacterBehaviour>() is null) return;
        foreach (var callbacks in _callbacks) callbacks.OnPlayerExitTrigger(this);
    }

    /// <summary>
    /// Ends the shudders and then whatever else still moves the model, such as an unfinished fall.
    /// </summary>
    protected override void OnDestroyed()
    {
        CompleteRunning();
        _modelContainer.KillTweens();
    }

    /// <summary>
    /// The squeeze takes 0.3 seconds whatever is passed for the swing, so a small hit of 0.25
    /// seconds lasts 0.3 in all.
    /// </summary>
    private Sequence Shudder(Quaternion rotation, float strength, float seconds, int vibrato, float elasticity) => Tweens.Sequence()
        .Append(_modelContainer.TweenPunchRotation(Vector3.Transform(new(strength, 0, 0), rotation), seconds, vibrato, elasticity)
            .Ease(Ease.OutBounce))
        .Join(_modelContainer.TweenPunchScale(Vector3.Transform(new(0, -0.25f, 0), rotation), 0.3f).Ease(Ease.OutBounce));

    /// <summary>
    /// Both kinds are finished, because a small hit may follow a large one and the other way round.
    /// </summary>
    private void CompleteRunning()
    {
        foreach (var running in _damageSmall) running.Complete();
        foreach (var running in _damageLarge) running.Complete();
    }

    /// <summary>
    /// Each particle system found under the damage object throws its own burst.
    /// </summary>
    private void EmitAll()
    {
        foreach (var particles in _damageParticles.Object.GetAllInChildren<Particles>()) particles.Emit(particles.Burst);
    }
}
