/*
 * Plays the end of an attempt and brings back the player's choice. Init sets the texts and hides
 * the parts that appear later; Idle then starts the counting and the arrow and waits for a button
 * or the close signal. Meanwhile OnUpdate turns the arrow's angle into AdMultiplier on the handle.
 * After a press on the video button, the game has to set CloseSelf before the screen ends.
 */
namespace Quandrel.MunchSwell.UI;

using System.Globalization;
using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Counts up what was done and earned. An arrow swings over the wheel until the player stops it.</summary>
public sealed class MunchSwellLevelCompleteUiRoot : UIRoot<MunchSwellLevelCompleteUIHandle>
{
    private const float CoinsDelay = 0.8f, CoinsGrowth = 0.5f, WheelDelay = 1.85f, WheelGrowth = 0.35f;
    private const float ContinueDelay = 1, ContinueFade = 0.7f, CountSeconds = 1, SweepSeconds = 0.75f, SweepAngle = 90, AfterStop = 0.3f;
    /// <summary>
    /// Degrees to either side of the top, each bound included in the inner band: 15 gives 4, 50
    /// gives 2 and 80 gives 3.
    /// </summary>
    private const float Narrow = 20, Wide = 72;

    public required Button _advertisementButton, _continueButton;
    public required CanvasGroup _continueButtonCanvasGroup;
    public required Transform _wheelParent, _coinsTextParent, _arrowTransform;
    public required Label _headline, _destroyPercentageText, _destroyPercentageTitleText, _coinsRewardText, _multipliedCoinsText;

    private float _destroyPercentage;
    private Tween? _arrowAnimation;

    /// <summary>What the arrow points at, by its angle in degrees.</summary>
    public static int GetMultiplier(float angle) => MathF.Abs(angle) switch
    {
        <= Narrow => 4,
        <= Wide => 2,
        _ => 3,
    };

    protected override void Init()
    {
        _destroyPercentageText.Text = "0%";
        _coinsRewardText.Text = "0";
        bool hasBoss = !UIHandle.LevelConfig.DisableBoss;
        if (!hasBoss) _destroyPercentageTitleText.Text = "Cleared: ";
        _headline.Text = !hasBoss ? "Yummy!" : UIHandle.LevelState.BossHp.Value < 1 ? "Full at last!" : "Still hungry!";
        // Has to be read before Grow sets the scale to zero. The coins grow to the wheel's size as
        // well.
        var size = _wheelParent.LocalScale;
        Grow(_coinsTextParent, size, CoinsGrowth, CoinsDelay);
        Grow(_wheelParent, size, WheelGrowth, WheelDelay);
        _continueButton.Interactable = false;
        _continueButtonCanvasGroup.Alpha = 0;
    }

    protected override async Task Idle(CancellationToken ct)
    {
        ShowDelayedContinueButton(ct).Forget();
        // Cuts off below a tenth of a percent, so 0.9996 shows as 99.9% and not as a full 100.0%.
        float share = MathF.Floor(UIHandle.LevelConfig.GetLevelCompletePercentage(UIHandle.LevelState) * 1000) / 1000;
        CountUp(share);
        _arrowAnimation = CreateArrowAnimation();
        int chosen = await Wait.Race(
            ct, token => UIHandle.CloseAllUIs.FirstAsync(static isClosing => isClosing, token),
            token => Button.NextClick(token, _advertisementButton),
            token => Button.NextClick(token, _continueButton));
        // Closing and continuing both leave AdButtonClicked false.
        if (chosen != 1) return;
        // OnUpdate goes on reading the angle, so the arrow must stand still for AdMultiplier to
        // keep the value the player stopped at.
        KillArrowAnimation();
        _continueButton.Object.SetActive(false);
        await Wait.Seconds(AfterStop, ct);
        UIHandle.AdButtonClicked = true;
        while (!UIHandle.CloseSelf) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => true;

    protected override void OnUpdate()
    {
        if (UIHandle is null) return;
        float angle = _arrowTransform.Angles.Z;
        // Brings angles above 180 back to the negative side: 300 becomes -60 and gives 2, where
        // 300 itself would give 3.
        UIHandle.AdMultiplier = GetMultiplier(angle > 180 ? angle - 360 : angle);
        // Shows only what the video adds: a reward of 50 at multiplier 3 reads + 100, as the first
        // 50 have their own text.
        _multipliedCoinsText.Text = "+ " + (UIHandle.LevelCoinReward * (UIHandle.AdMultiplier - 1)).ToInvariantString();
    }

    protected override void OnDestroyed() => KillArrowAnimation();

    private static void Grow(Transform part, Vector3 to, float seconds, float delay)
    {
        part.LocalScale = Vector3.Zero;
        part.TweenScale(to, seconds).Delay(delay).Ease(Ease.OutBack);
    }

    private async Task ShowDelayedContinueButton(CancellationToken ct)
    {
        // Cancelling ct ends this wait, and the button then stays hidden and unpressable.
        await Wait.Seconds(ContinueDelay, ct);
        _continueButton.Interactable = true;
        _continueButtonCanvasGroup.TweenFade(1, ContinueFade).Ease(Ease.Linear);
    }

    private void CountUp(float share)
    {
        Tweens.Number(0, share, CountSeconds, value =>
        {
            _destroyPercentage = value;
            _destroyPercentageText.Text = (_destroyPercentage * 100).ToString("0.0", CultureInfo.InvariantCulture) + "%";
        }).For(this);
        Tweens.Number(0, UIHandle.LevelCoinReward, CountSeconds, coins => _coinsRewardText.Text = ((int)MathF.Round(coins)).ToInvariantString())
            .Ease(Ease.Linear).For(this);
    }

    /// <summary>There and back at an even pace, by way of the top.</summary>
    private Tween CreateArrowAnimation() =>
        Tweens.Number(SweepAngle, -SweepAngle, SweepSeconds, angle => _arrowTransform.LocalAngles = new(0, 0, angle)).Ease(Ease.Linear)
            .Endless(yoyo: true).For(this);

    private void KillArrowAnimation()
    {
        _arrowAnimation?.Kill();
        _arrowAnimation = null;
    }
}
