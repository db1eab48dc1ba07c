/*
 * Runs one race over the sliders that the setup has registered. Race starts the player's run and
 * those of the opponents side by side, keeps the ranks up to date in the background, and returns
 * when the player's run ends. The sliders report their moments through the On... methods, which
 * raise the player's events and record who has come in. Ranks and pulling up both work on the
 * shared slider list, so InitialSetup has to be done first.
 */
namespace Quandrel.SplashChute;

using System.Numerics;
using Quandrel.Application.Scripts.Utils.Engine;
using Quandrel.Runtime;
using R3;

/// <summary>The race itself: who leads, who has come in, and who is pulled up from far behind.</summary>
public sealed partial class SplashChuteEngine
{
    /// <summary>
    /// Seconds from one ranking to the next.
    /// </summary>
    private const double BetweenRankings = 0.1;

    /// <summary>Units behind the player: from where on somebody is pulled up, and to where.</summary>
    private const float Lost = 110, Pursuing = 40;

    public event Action? PlayerSliderStartedSliding;

    public event Action? PlayerSliderStartedFlying;

    public event Action? PlayerSliderApproachFinalJump;

    public event Action? PlayerSliderStartedFinalJump;

    public event Action? LightHapticFeedback;

    public event Action? MediumHapticFeedback;

    public event Action? HeavyHapticFeedback;

    public async Task<(SplashChuteEngineRaceResult Result, TimeSpan Duration, double FlyRatio)> Race(
        ReadOnlyReactiveProperty<float> swipeInputChange, CancellationToken ct)
    {
        // Ranks everybody before the runs start, since the opponents' navigators are given the
        // ranks below.
        UpdateSliderRanks();
        Task<(Slider.RaceEndReason EndReason, TimeSpan Duration, double FlyRatio)>? playersRace = null;
        if (_playerSlider != null)
        {
            var navigator = new PlayerSliderNavigator(swipeInputChange);
            navigator.RegisterTo(DestroyToken);
            // Started but not awaited yet, so that the opponents set off as well before the method
            // waits for the player.
            playersRace = _playerSlider.RaceUntilEnd(navigator, ct);
        }

        foreach (var slider in _sliders)
        {
            if (slider == _playerSlider) continue;
            var navigator = new NPCSliderNavigator(slider.RecommendedXPositionFromSlideObjectsAhead, slider.CurrentRank, CurrentPlayerRank);
            navigator.RegisterTo(DestroyToken);
            // Nobody waits for an opponent: his run may still be going when Race returns.
            slider.RaceUntilEnd(navigator, ct).Forget();
            navigator.MoveToRandomSlidePosition();
        }

        ContinuouslyUpdateSliderRanks(ct).Forget();
        // Without a player the opponents and the ranking have been started all the same, but the
        // race counts as failed at once, with no duration.
        if (playersRace is null) return (SplashChuteEngineRaceResult.PlayerFailed, TimeSpan.Zero, 0);
        var (end, duration, flyRatio) = await playersRace;
        bool hasFinished = end == Slider.RaceEndReason.ReachedGoal;
        if (hasFinished) TeleportFurtherAwaySlidersBehindPlayer();
        return (hasFinished ? SplashChuteEngineRaceResult.PlayerFinished : SplashChuteEngineRaceResult.PlayerFailed, duration, flyRatio);
    }

    public void OnStartedSliding(Slider slider)
    {
        if (slider != _playerSlider) return;
        PlayerSliderStartedSliding?.Invoke();
        TeleportFurtherAwaySlidersBehindPlayer();
    }

    public void OnStartedFlying(Slider slider)
    {
        if (slider == _playerSlider) PlayerSliderStartedFlying?.Invoke();
    }

    public void OnSliderApproachFinalJump(Slider slider)
    {
        if (slider == _playerSlider) PlayerSliderApproachFinalJump?.Invoke();
    }

    public (Vector3 SplashPosition, Rgba WaterFogColor) OnSliderStartedFinalJump(Slider slider)
    {
        // The order of this list is the order of finishing, and UpdateSliderRanks gives out the
        // first places by it.
        _finishedRacers.Add(slider);
        if (slider == _playerSlider) PlayerSliderStartedFinalJump?.Invoke();
        return (_endCollider.GetRandomPointInsideCollider(), _waterFogColor);
    }

    public void PlayLightHapticsFeedback() => LightHapticFeedback?.Invoke();

    public void PlayMediumHapticsFeedback() => MediumHapticFeedback?.Invoke();

    public void PlayHeavyHapticsFeedback() => HeavyHapticFeedback?.Invoke();

    private async Task ContinuouslyUpdateSliderRanks(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            UpdateSliderRanks();
            await Wait.Seconds(BetweenRankings, ct);
        }
    }

    /// <summary>Who has come in keeps his place; the others follow by their progress.</summary>
    private void UpdateSliderRanks()
    {
        // The count goes on from one group to the other: with two racers in, they hold 1 and 2,
        // and the best of the rest gets 3.
        int rank = 0;
        foreach (var slider in _finishedRacers) slider.SetRank(++rank);
        foreach (var slider in _sliders.Where(slider => !_finishedRacers.Contains(slider))
            .OrderByDescending(static slider => slider.CurrentRaceProgress).ToList())
            slider.SetRank(++rank);
    }

    /// <summary>Nobody is alone for long, however far he has flown.</summary>
    private void TeleportFurtherAwaySlidersBehindPlayer()
    {
        if (_playerSlider == null || _splashChuteSpline is not { } way) return;
        // Progress is a share of the track, so the distances are divided by its length. On a track
        // of 1000 units with the player at 0.5, whoever is below 0.39 is put somewhere between
        // 0.39 and 0.46.
        double progress = _playerSlider.CurrentRaceProgress;
        foreach (var slider in _sliders)
            if (slider != _playerSlider && slider.CurrentRaceProgress < progress - Lost / way.Length)
                slider.TeleportToRaceProgress(Math.Clamp(progress - Dice.Range(Pursuing / way.Length, Lost / way.Length), 0, 1));
    }
}
