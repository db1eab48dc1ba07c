/*
 * Keeps the display over a level in step with the level's state. Init writes the level number and
 * the attempt once and subscribes everything that changes through Follow, which binds each
 * subscription to DestroyToken. Idle holds the screen until everything is to close or the status
 * becomes Boss.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;
using static MunchSwellStatic;

/// <summary>Coins, the time that is left, and how much of what the boss takes has been eaten.</summary>
public sealed class MunchSwellLevelUiRoot : UIRoot<MunchSwellLevelUIHandle>
{
    /// <summary>The bar is never quite empty.</summary>
    private const float LeastShown = 0.1f;

    public required Label _coinsText, _levelText, _levelTimerText, _sliderLevelText, _sliderAttemptsText;
    public required Image _bossIconImage;
    public required SliderBar _slider;
    public required SceneObject _sliderParent, _timerParent;

    /// <summary>A second that has begun counts as a whole one.</summary>
    public static string FormatTime(TimeSpan time)
    {
        // 61.2 seconds round up to 62 and read 01 : 02.
        int seconds = (int)Math.Ceiling(time.TotalSeconds), rest = seconds % 60;
        return $"0{(seconds / 60).ToInvariantString()} : {(rest < 10 ? "0" : "")}{rest.ToInvariantString()}";
    }

    public void UpdateLevelTimerText(TimeSpan time) => _levelTimerText.Text = FormatTime(time);

    protected override void Init()
    {
        var (state, queries) = (UIHandle.LevelState, UIHandle.Queries);
        string level = queries.GetCurrentLevel().ToInvariantString();
        _levelText.Text = "Stage " + level;
        Follow(state.VisiblePlayerCoins, coins => _coinsText.Text = coins.ToInvariantString());
        Follow(state.LevelDurationLeft, UpdateLevelTimerText);
        Follow(state.LevelStatus, ShowStatus);
        _bossIconImage.Sprite = UIHandle.LevelConfig.BossIcon;
        // Without a boss, the size eaten is measured against all the size in the level; with one,
        // experience is measured against the boss's maximum health. That total is read anew at
        // each change.
        if (UIHandle.LevelConfig.DisableBoss) Follow(state.TotalSizeCollected, size => ShowProgress(size, state.TotalSizeInLevel.Value));
        else Follow(state.TotalExperienceCollected, experience => ShowProgress(experience, state.BossMaxHp.Value));
        _sliderLevelText.Text = level;
        // The attempt under way is counted too, so a stored 0 reads as 1.
        _sliderAttemptsText.Text = "Attempts: " + (queries.GetCurrentLevelAttempts() + 1).ToInvariantString();
        _timerParent.SetActive(!UIHandle.DisableTimer);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        while (!UIHandle.CloseAllUIs.CurrentValue && UIHandle.LevelState.LevelStatus.Value != LevelStatus.Boss) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => false;

    private void Follow<T>(Observable<T> value, Action<T> show) => value.Subscribe(show).RegisterTo(DestroyToken);

    private void ShowStatus(LevelStatus status)
    {
        // The stage name shows only while the level waits to start. The bar's parent takes its
        // place, except in a level without a boss.
        bool isWaiting = status == LevelStatus.Loaded;
        _levelText.Object.SetActive(isWaiting);
        _sliderParent.SetActive(!isWaiting && !UIHandle.LevelConfig.DisableBoss);
    }

    /// <summary>
    /// Squeezes 0 to 1 into 0.1 to 1: half done gives 0.5 * 0.9 + 0.1 = 0.55. A total of 0 counts
    /// as nothing done.
    /// </summary>
    private void ShowProgress(float done, float all) => _slider.Value = (all > 0 ? done / all : 0) * (1 - LeastShown) + LeastShown;
}
