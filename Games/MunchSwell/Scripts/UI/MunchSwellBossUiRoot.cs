/*
 * Shows the boss's health and the food left to throw, and turns holding the fire button into a
 * flag that the game follows. Init ties the texts and the fire input to the level state. OnUpdate
 * compares the button with _isFiring and calls the press or release method only when they differ.
 * Idle keeps the screen until either close flag is true.
 */
namespace Quandrel.MunchSwell.UI;

using System.Globalization;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>What is left of the boss and of the food, and the key that throws.</summary>
public sealed class MunchSwellBossUiRoot : UIRoot<MunchSwellBossUIHandle>
{
    public required SliderBar _bossHpSlider;
    public required Label _bossHpText, _playerAmmunitionText;
    public required Button _fireButton;
    public required SceneObject _fireInput;

    private readonly ReactiveProperty<bool> _isFiring = new(false);

    public void OnFirePress()
    {
        _isFiring.Value = true;
        // The flag is already true when handed over, and OnFireRelease later changes this same
        // object, which is how the receiver learns of the release.
        UIHandle.Callbacks.StartFireAtBoss(_isFiring);
    }

    public void OnFireRelease() => _isFiring.Value = false;

    public void UpdateBossHpText(int hp)
    {
        // A maximum of 0 gives a share of 0 instead of NaN; 45 of 60 gives 0.75, shown as 75.0%.
        float share = UIHandle.LevelState.BossMaxHp.Value > 0 ? hp / (float)UIHandle.LevelState.BossMaxHp.Value : 0;
        _bossHpText.Text = (share * 100).ToString("0.0", CultureInfo.InvariantCulture) + "%";
        _bossHpSlider.Value = share;
    }

    public void UpdateAmmunitionText(int ammunition) => _playerAmmunitionText.Text = ammunition.ToInvariantString();

    protected override void Init()
    {
        var state = UIHandle.LevelState;
        state.BossHp.Subscribe(UpdateBossHpText).RegisterTo(DestroyToken);
        state.PlayerAmmunition.Subscribe(UpdateAmmunitionText).RegisterTo(DestroyToken);
        state.BossHp.CombineLatest(state.PlayerAmmunition, static (hp, ammunition) => hp >= 1 && ammunition >= 1)
            .Subscribe(_fireInput.SetActive).RegisterTo(DestroyToken);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        while (!UIHandle.CloseAllUIs.CurrentValue && !UIHandle.CloseBossUI.CurrentValue) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => false;

    /// <summary>Also lets go when the key is switched off in the middle of a hold.</summary>
    protected override void OnUpdate()
    {
        if (_fireButton.IsHeld == _isFiring.Value || UIHandle is null) return;
        if (_fireButton.IsHeld) OnFirePress();
        else OnFireRelease();
    }
}
