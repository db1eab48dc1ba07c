/*
 * Holds the list of runners and drives it from the first character to a crash or the end of the
 * level. StartMovingForward gives the first runner his upgrades and starts a loop that pushes
 * everybody forward in each physics step. The trigger and collision handlers of the members turn
 * what they touch into joins, gates, losses or the last sprint. Callers follow this through events
 * and through wait methods that poll the flags and the list. InstantiateFirstCharacter must come
 * before StartMovingForward, which otherwise does nothing.
 */
namespace Quandrel.FuseSprint.Character;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Hats;
using Quandrel.Application.Utils.Engine;
using Quandrel.FuseSprint.Effects;
using Quandrel.FuseSprint.Gameplay;
using Quandrel.FuseSprint.Gates;
using Quandrel.FuseSprint.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>
/// The row: runs, is steered, and tells what its runners touch. Its other files: who joins and who melts, what gates and blocks bring, and
/// the last sprint.
/// </summary>
public sealed partial class CharacterEngine : Component, ICharacterEngine, IProjectileShotCallbacks, IProjectileHitCallbacks
{
    private const string HatSlot = "Prop Slot";
    private const float RunSpeed = 5, FinalRunSpeed = 13;

    /// <summary>Twenty runners who fire in every frame are heard as one rattle.</summary>
    private const float BetweenPops = 0.07f;

    private static readonly Vector3 UpgradePlace = new(0, 0.1f, 0.5f);

    public required Template<RunnerCharacter> _characterTemplate;
    public required VirtualCamera _followingCamera, _finalRunCamera, _endCamera;
    public required Projectiles _projectiles;
    public required UpgradesDataConfig _upgradesDataConfig;
    public required RewardsDataConfig _rewardsDataConfig;
    public required Template<FlyingParticles> _coinEffectTemplate, _blockCoinEffectTemplate;

    /// <summary>In this time the whole row jumps into one.</summary>
    public float _finalMergeDuration = 0.8f;

    public required Template _statsUpgradeEffect;
    public required SoundClip _projectilePop, _collectCharacter, _merge, _impactHit, _positiveGate, _negativeGate, _finalCoins,
        _flyHomeWoosh, _coinDing,
        _startFinalRun;

    /// <summary>In the order in which they joined; who stands beside whom is known by themselves alone.</summary>
    private readonly List<RunnerCharacter> _controlledCharacters = [];

    /// <summary>
    /// The final runner is set when the last sprint starts and cleared when a block stops him; the
    /// camera, the rewards and WaitUntilCrashed depend on it.
    /// </summary>
    private RunnerCharacter? _firstCharacter, _finalRunCharacter;
    private Option<IDisposableAsset<Template>> _loadedHatAsset;
    /// <summary>
    /// _isMerging goes on and off with each search, while the other two stay set once they are set.
    /// </summary>
    private bool _isMerging, _isFinalRun, _isLevelEnd;
    private float _lastPop;

    public event Action<int>? GrantGameResource;

    public event Action<int>? PlayHapticsEvent;

    public event Action<SoundClip>? PlaySoundEvent;

    /// <summary>Somebody has joined the row.</summary>
    public event Action<RunnerCharacter>? Joined;

    public bool IsFinalRun => _isFinalRun;

    public bool IsLevelEnd => _isLevelEnd;

    /// <summary>The last one who was lost has run off the track, and into nothing.</summary>
    public bool HasLeftTrack { get; private set; }

    public IReadOnlyList<RunnerCharacter> Runners => _controlledCharacters;

    /// <summary>Whom all others have jumped into; none before the finish line.</summary>
    public RunnerCharacter? FinalRunner => _finalRunCharacter;

    /// <summary>The one in the middle of the row, on whom everything is centred; none in an empty row.</summary>
    public RunnerCharacter? Median
    {
        get
        {
            // Takes the one with exactly half the row, rounded down, to his left: the third from
            // the left among four or five. It is worked out from present positions on each call,
            // so it may change as runners move.
            int middle = _controlledCharacters.Count / 2;
            for (int i = 0; i < _controlledCharacters.Count; i++)
                if (CountLeftOf(i) == middle) return _controlledCharacters[i];
            return null;
        }
    }

    public async Task LoadHatAsset(IHatConfig hatConfig, CancellationToken ct)
    {
        var hat = await hatConfig.Template.LoadSceneObjectAsTask(ct);
        // The asset is kept until the engine is destroyed, because runners who join later need it
        // too.
        DestroyToken.Register(hat.Dispose);
        _loadedHatAsset = new(hat);
        // Hat and first runner may come in either order: whichever is second puts the hat on.
        if (_firstCharacter != null) ApplyHatToCharacter(_firstCharacter);
    }

    public void InstantiateFirstCharacter()
    {
        _firstCharacter = _characterTemplate.Create(Object);
        _firstCharacter.HidePowerText();
        ApplyHatToCharacter(_firstCharacter);
    }

    public void StartMovingForward(Option<IFuseSprintSaveState> saveState)
    {
        if (_firstCharacter == null) return;
        // Without saved data he keeps the values that he was made with.
        foreach (var data in saveState.FlatMap(static record => record.FuseSprintData))
        {
            var bought = data.BaseAttributes;
            _firstCharacter.SetFireRate(_upgradesDataConfig.FireRate.CalculateStrength(bought.FireRateLevel));
            // One is taken off because each runner joins with a power of 1. A strength of 3.4
            // gives 2 extra; halves round to the even number, so 3.5 gives 2 as well.
            _firstCharacter.SetAdditionalDamage((int)MathF.Round(_upgradesDataConfig.Damage.CalculateStrength(bought.DamageLevel) - 1));
        }

        // Runs up to its first await at once, so the row already holds the first runner when this
        // method returns.
        StartRunningWhileHasValidSlots(_firstCharacter, DestroyToken).Forget();
    }

    public void Move(float normalizedDelta)
    {
        foreach (var runner in _controlledCharacters) runner.MoveSideways(normalizedDelta);
    }

    public void StopRunning()
    {
        foreach (var runner in _controlledCharacters)
        {
            runner.StopMoveAnimation();
            runner.KillVelocity();
        }

        // An empty list also ends the loop that drives the row forward.
        _controlledCharacters.Clear();
    }

    public async Task WaitUntilReachedFinishLine(CancellationToken ct) => await Wait.Until(() => _isFinalRun, ct);

    public async Task WaitUntilReachedLevelEnd(CancellationToken ct) => await Wait.Until(() => _isLevelEnd, ct);

    /// <summary>
    /// Wait for this only after StartMovingForward, since an empty row without a final runner
    /// already meets the condition. The second half keeps StopRunning after a last sprint from
    /// counting as a crash.
    /// </summary>
    public async Task WaitUntilCrashed(CancellationToken ct) =>
        await Wait.Until(() => _controlledCharacters.Count == 0 && _finalRunCharacter == null, ct);

    public void ActivateFollowingCamera(ICameraController cameraController) => cameraController.ApplyCamera(_followingCamera);

    public void ActivateFinalRunCamera(ICameraController cameraController) => cameraController.ApplyCamera(_finalRunCamera);

    public void ActivateEndCamera(ICameraController cameraController) => cameraController.ApplyCamera(_endCamera);

    public void PlayUpgradeEffect()
    {
        if (_firstCharacter != null) _statsUpgradeEffect.Create(UpgradePlace, Quaternion.Identity, _firstCharacter.Object);
    }

    public void PlaySendHomeSound() => PlaySound(_flyHomeWoosh);

    void IProjectileShotCallbacks.OnCreated()
    {
        // Time counts from the last pop that was heard: of shots at 1.00, 1.05 and 1.08 seconds,
        // the second is silent and the third is heard.
        if (Clock.Time - _lastPop < BetweenPops) return;
        _lastPop = Clock.Time;
        PlaySound(_projectilePop);
    }

    void IProjectileHitCallbacks.OnKilledBlock(Block block) => GrantBlockReward(block);

    /// <summary>Drives all forward, in every physics step, for as long as anybody is left.</summary>
    private async Task StartRunningWhileHasValidSlots(RunnerCharacter first, CancellationToken ct)
    {
        AddCharacterToGroup(first);
        first.ShowPowerText();
        while (_controlledCharacters.Count > 0)
        {
            // Goes backwards because KeepOnTrack may remove the present runner, which would make a
            // forward loop skip the next one.
            for (int i = _controlledCharacters.Count - 1; i >= 0; i--)
            {
                var runner = _controlledCharacters[i];
                runner.MoveForward(_isFinalRun ? FinalRunSpeed : RunSpeed);
                if (runner.IsOutOfBounds) KeepOnTrack(runner);
            }

            await Wait.PhysicsStep(ct);
        }
    }

    private void KeepOnTrack(RunnerCharacter runner)
    {
        // The final runner is put back in the middle at the same Z instead of being lost, so only
        // a block can stop him.
        if (runner == _finalRunCharacter)
        {
            runner.Transform.Position = new(0, 0, runner.Transform.Position.Z);
            return;
        }

        HasLeftTrack = true;
        // Leaving the row first detaches his handlers, so nothing that he touches while dying
        // counts for the others.
        RemoveCharacterFromGroup(runner);
        runner.TakeDamageAndDie();
    }

    /// <summary>Whatever one of them touches counts for the whole row.</summary>
    private void OnCharacterTriggerEnter(Collider other)
    {
        // A living runner joins, except in the last sprint; a dead one never does. A gate works
        // only when its GateHit agrees.
        if (other.Object.Get<RunnerCharacter>() is { HasDied: false } runner)
        {
            if (!_isFinalRun) AddCharacterToGroup(runner);
        }
        else if (other.Object.Get<FinalRunStartTrigger>() != null) FinalRun(DestroyToken).Forget();
        else if (other.Object.Get<LevelEndTrigger>() is { } end)
        {
            end.ShowEffects();
            _isLevelEnd = true;
        }
        else if (other.Object.Get<GateBase>() is { } gate && gate.GateHit()) gate.Apply(this);
    }

    private void OnCharacterCollisionEnter(RunnerCharacter runner, Collider other)
    {
        if (other.Object.Get<Block>() is not { } block) return;
        // Power equal to health is enough. Before the last sprint any block costs the runner who
        // hits it, however strong he is.
        if (_isFinalRun && runner == _finalRunCharacter && runner.GetPower() >= block.health)
        {
            BreakThrough(runner, block);
            return;
        }

        // Cleared before the removal, which centres the cameras again: they would otherwise stay
        // on the runner who is being lost.
        _finalRunCharacter = null;
        HasLeftTrack = false;
        RemoveCharacterFromGroup(runner);
        runner.StopMoveAnimation();
        runner.TakeDamageAndDie();
        PlaySound(_impactHit);
    }

    private void CenterCameraOnGroup()
    {
        var centre = _finalRunCharacter != null ? _finalRunCharacter : Median;
        // When nobody is left, the cameras keep their last target.
        if (centre == null) return;
        // All three get the same target, so a change of camera does not change whom it follows.
        _followingCamera.Follow = _finalRunCamera.Follow = _endCamera.Follow = centre.Transform;
    }

    private int CountLeftOf(int place)
    {
        float x = _controlledCharacters[place].Transform.Position.X;
        int count = 0;
        for (int i = 0; i < _controlledCharacters.Count; i++)
        {
            float other = _controlledCharacters[i].Transform.Position.X;
            // Runners at the same X are ranked by their place in the list. Without that, two at
            // one spot would share a rank, and Median could find nobody.
            if (other < x || (other == x && i < place)) count++;
        }

        return count;
    }

    private void ApplyHatToCharacter(RunnerCharacter runner)
    {
        // Needs both a loaded hat and a slot. A slot that already holds something is left as it
        // is, so repeated calls do not stack hats.
        foreach (var (hat, slot) in (_loadedHatAsset.FlatMap(static loaded => loaded.Asset), runner.Transform.FindRecursive(HatSlot)).Join())
            if (slot.Object.Children.Count == 0) hat.Create(slot.Object);
    }

    private void PlaySound(SoundClip clip) => PlaySoundEvent?.Invoke(clip);

    private void PlayHaptics(int kind) => PlayHapticsEvent?.Invoke(kind);
}
