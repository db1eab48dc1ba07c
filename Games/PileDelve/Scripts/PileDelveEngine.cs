/*
 * Prepares tower, ball and background in InitialSetup, then takes in reports from the play and
 * passes them on: progress and timers as reactive properties, boosts and sounds as events, tallies
 * in Dive. Gameplay waits until FinishGame has set the outcome; nothing here clears it, so one
 * engine decides one level. The visibility of the boost timer doubles as the state of the boost
 * and drives its animations.
 */
namespace Quandrel.PileDelve;

using Quandrel.AddressableResources;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.PressInput;
using Quandrel.Utils;
using R3;

/// <summary>Sets a level up, and tells what happens in it.</summary>
public sealed partial class PileDelveEngine : Component, IPileDelveEngine, IBallBounceCallbacks
{
    private const int RingsPerLevel = 2;
    private const string HatSlot = "Prop Slot";

    public required SceneObject[] _backgrounds;
    public required Stack _stack;

    /// <summary>Set once both exist: the ball knows its engine as well.</summary>
    public BallBehaviour _ball = null!;

    public required Transform _player;
    public int _startStackHeight = 30, _maxStackHeight = 50;
    public required PileDelveRewardsConfig _config;
    public required SoundClip _ballThumpSound;

    private readonly ReactiveProperty<int> _levelProgress = new(0);
    private readonly ReactiveProperty<bool> _isBoostActivationTimerVisible = new(false), _isBoostTimerVisible = new(false);
    private readonly ReactiveProperty<float> _boostActivationTimerAmount = new(0), _boostTimerAmount = new(0);
    /// <summary>
    /// Null while the level is undecided; Gameplay waits on exactly that.
    /// </summary>
    private bool? _gameWon;
    private int _stackHeight;

    public event Action? OnBoostStarted;

    public event Action<SoundClip>? PlaySoundEvent;

    public ReadOnlyReactiveProperty<int> LevelProgress => _levelProgress;
    public ReadOnlyReactiveProperty<bool> IsBoostActivationTimerVisible => _isBoostActivationTimerVisible;
    public ReadOnlyReactiveProperty<bool> IsBoostActive => _isBoostTimerVisible;
    public ReadOnlyReactiveProperty<float> BoostActivationTimerAmount => _boostActivationTimerAmount;
    public ReadOnlyReactiveProperty<float> BoostTimerAmount => _boostTimerAmount;
    public IPileDelveRewardsConfig RewardsConfig => _config;
    public Dive Dive { get; private set; }

    /// <summary>None until a level is set up.</summary>
    public int? LevelIndex { get; private set; }

    public int GetStackHeight() => _stackHeight;

    public void InitialSetup(int levelIndex, ReadOnlyReactiveProperty<PressStatus> pressStatus)
    {
        LevelIndex = levelIndex;
        // Subscribing calls OnBoostChanged(false) at once, which gives the hard material its
        // normal colour before play.
        _isBoostTimerVisible.Subscribe(OnBoostChanged).RegisterTo(DestroyToken);
        _defaultFov = _camera.FieldOfView;
        // Has to precede the stack's Setup, which takes its speed and the direction of its twist
        // from the pace.
        SetPace(_stack._levels.Paces, levelIndex);
        // Asks for 30 rings at level 0 and 50 from level 10 on, with the default heights. A
        // hand-made tower ignores this, so the count that Setup returns is the one to keep.
        _stackHeight = _stack.Setup(levelIndex, Math.Min(_maxStackHeight, _startStackHeight + RingsPerLevel * levelIndex));
        _ball.Setup(_stack, pressStatus, this);
        foreach (var background in _backgrounds) background.SetActive(false);
        _backgrounds[levelIndex % _backgrounds.Length].SetActive(true);
        // Only now, since building the tower chooses RingMaterial.
        _darkenedSegmentColor = DarkenColor(_stack.RingMaterial.Colour);
    }

    private void SetPace(TowerPace[] paces, int levelIndex)
    {
        // With three paces, level 7 takes index 2.
        if (paces.Length == 0) return;
        (_stack._defaultRotateSpeed, _ball._extraResponseTime) = paces[Math.Min(levelIndex, paces.Length - 1)];
    }

    public async Task<bool> Gameplay(CancellationToken ct)
    {
        await Wait.Until(() => _gameWon.HasValue, ct);
        return _gameWon!.Value;
    }

    /// <summary>Puts the player's hat on the character; it lets go of the asset when it is destroyed.</summary>
    public async Task InitializeHats(IHatConfig hatConfig, CancellationToken ct)
    {
        var hat = await hatConfig.Template.LoadSceneObjectAsTask(ct);
        var slot = _player.Object.FindDeep(HatSlot);
        // Decides who releases the asset: a worn hat does so on its destruction, otherwise this
        // method does at the end, as when the slot is missing.
        bool isWorn = false;
        if (slot != null)
            foreach (var template in hat.Asset)
            {
                foreach (var before in slot.Children) before.Destroy();
                template.Create(slot).DestroyToken.Register(hat.Dispose);
                isWorn = true;
            }

        if (!isWorn) hat.Dispose();
    }

    public void OnBounce() => PlaySound(_ballThumpSound);

    /// <summary>Asks whoever runs the game to let a sound be heard.</summary>
    public void PlaySound(SoundClip clip) => PlaySoundEvent?.Invoke(clip);

    public void FinishGame(bool won) => _gameWon = won;

    public void UpdateLevelProgress() => _levelProgress.Value++;

    public void UpdateBoostActivationTime(bool visible, float amount)
    {
        _isBoostActivationTimerVisible.Value = visible;
        _boostActivationTimerAmount.Value = amount;
    }

    /// <summary>
    /// The property notifies only when its value changes, so repeated calls during a boost move the
    /// amount without restarting the animations.
    /// </summary>
    public void UpdateBoostTimer(bool visible, float amount)
    {
        _isBoostTimerVisible.Value = visible;
        _boostTimerAmount.Value = amount;
    }

    public void RaiseBoostStarted()
    {
        // Counted before the event, so that handlers reading Dive find this boost included.
        Dive = Dive with { Boosts = Dive.Boosts + 1 };
        OnBoostStarted?.Invoke();
    }

    /// <summary>
    /// Overwrites the earlier note: the last impact before a loss picks the hint on the game over
    /// screen.
    /// </summary>
    public void NoteImpact(bool isBurntOut) => Dive = Dive with { IsBurntOut = isBurntOut };

    public void CountRescue() => Dive = Dive with { Rescues = Dive.Rescues + 1 };

    protected override void OnDestroyed()
    {
        // Tweens first, or they could recolour the shared material after it has been restored.
        _segmentTween?.Kill();
        _segmentColorTween?.Kill();
        _hardMaterial.Colour = _hardSegmentColor;
    }
}
