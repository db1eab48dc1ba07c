namespace Quandrel.PileDelve;

using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.PressInput;
using R3;

/// <summary>One level as the run loop and the screens see it.</summary>
public interface IPileDelveEngine
{
    void InitialSetup(int levelIndex, ReadOnlyReactiveProperty<PressStatus> pressStatus);

    /// <summary>Ends with the level: true when it was won.</summary>
    Task<bool> Gameplay(CancellationToken ct);

    /// <summary>Rings that the ball has broken.</summary>
    ReadOnlyReactiveProperty<int> LevelProgress { get; }

    /// <summary>Whether the boost has begun to fill.</summary>
    ReadOnlyReactiveProperty<bool> IsBoostActivationTimerVisible { get; }

    ReadOnlyReactiveProperty<bool> IsBoostActive { get; }

    /// <summary>How full the boost is, 0..1.</summary>
    ReadOnlyReactiveProperty<float> BoostActivationTimerAmount { get; }

    /// <summary>What is left of the running boost, 1..0.</summary>
    ReadOnlyReactiveProperty<float> BoostTimerAmount { get; }

    int GetStackHeight();

    /// <summary>What has happened so far.</summary>
    Dive Dive { get; }

    IPileDelveRewardsConfig RewardsConfig { get; }

    Task InitializeHats(IHatConfig hatConfig, CancellationToken ct);

    event Action? OnBoostStarted;

    event Action<SoundClip>? PlaySoundEvent;
}
