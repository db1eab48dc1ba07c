namespace Quandrel.SplashChute;

using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <summary>The scene of one race.</summary>
public interface ISplashChuteEngine
{
    event Action? PlayerSliderStartedSliding;

    event Action? PlayerSliderStartedFlying;

    event Action? PlayerSliderApproachFinalJump;

    event Action? PlayerSliderStartedFinalJump;

    event Action? LightHapticFeedback;

    event Action? MediumHapticFeedback;

    event Action? HeavyHapticFeedback;

    IEnumerable<Slider> Sliders { get; }

    /// <summary>In the order in which they jump into the pool; it goes on growing after the player's own jump.</summary>
    IReadOnlyReactiveCollection<Slider> FinishedRacers { get; }

    ReadOnlyReactiveProperty<int> CurrentPlayerRank { get; }

    ReadOnlyReactiveProperty<int> CurrentPlayerKillCount { get; }

    Option<ReadOnlyReactiveProperty<double>> CurrentPlayerProgress { get; }

    /// <summary>Builds the world, the track and the racers.</summary>
    Task InitialSetup(int currentWorld, int currentLevel, CancellationToken ct);

    Task SetupHats(Option<IHatConfig> playerHat, IEnumerable<IHatConfig> possibleHatsForOpponents, CancellationToken ct);

    /// <summary>All jump onto the track.</summary>
    void ReadyForRace();

    /// <summary>Ends with the player's race: when he has come up in the pool, or when he has crashed.</summary>
    Task<(SplashChuteEngineRaceResult Result, TimeSpan Duration, double FlyRatio)> Race(ReadOnlyReactiveProperty<float> swipeInputChange,
        CancellationToken ct);

    /// <summary>For developers: nobody joins a race that is on.</summary>
    void CHEAT_AddNavigator(Slider.INavigator navigator);

    int GetTotalWorldCount();

    int GetCurrentWorldTrackCount();

    void ActivateCountdownCamera(ICameraController cameraController);

    void ActivateSlidingCamera(ICameraController cameraController);

    void ActivateFlyingCamera(ICameraController cameraController);

    void ActivateFinalJumpCamera(ICameraController cameraController);

    void ActivateFailCamera(ICameraController cameraController);
}
