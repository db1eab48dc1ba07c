/*
 * Shows the fight's health and tempo as bars and passes taps on as attacks. Init ties the bars to
 * the handle's live values, and Idle accepts taps until either side has no health left or all
 * screens are to close.
 */
namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>The health of both, the tempo of the taps, and the whole screen to tap on.</summary>
public sealed class TitanDashFightingUiRoot : UIRoot<TitanDashFightingUiHandle>
{
    private const float HpSeconds = 0.2f;

    public required SliderBar _playerHPSlider, _bossHPSlider, _fightTempoSlider;
    public required Button _attackButton;

    private bool _active;

    public void OnAttackClick()
    {
        if (_active) UIHandle.Callbacks.Attack().Forget();
    }

    protected override void Init()
    {
        _attackButton.Clicked += OnAttackClick;
        // The player's full mark is the health at this moment, so the screen should open before
        // any is lost.
        Show(_playerHPSlider, UIHandle.PlayerHp, UIHandle.PlayerHp.CurrentValue);
        Show(_bossHPSlider, UIHandle.BossHp, UIHandle.BossMaxHp);
        UIHandle.FightTempoScore.Subscribe(tempo => _fightTempoSlider.Value = tempo).RegisterTo(DestroyToken);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        _active = true;
        while (UIHandle.PlayerHp.CurrentValue > 0 && UIHandle.BossHp.CurrentValue > 0 && !UIHandle.CloseAllUIs.CurrentValue) await Wait.NextFrame(ct);
        _active = false;
    }

    protected override bool HandleAndroidBackButton() => false;

    private void Show(SliderBar bar, ReadOnlyReactiveProperty<int> hp, int most)
    {
        bar.Value = hp.CurrentValue / (float)most;
        // Subscribing repeats the current value, which the line above has already set; skipping it
        // leaves only real changes to animate.
        hp.Skip(1).Subscribe(left =>
        {
            bar.KillTweens();
            bar.TweenValue(left / (float)most, HpSeconds);
        }).RegisterTo(DestroyToken);
    }
}
