namespace Quandrel.MunchSwell.UI;

using System.Globalization;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>What is left of the boss and of the food, and the key that throws.</summary>
public sealed class MunchSwellBossUiRoot : UIRoot<MunchSwellBossUIHandle>
{
    private const int Handfuls = 6;

    /// <summary>The last share of the meal is not poured down the boss's throat: it goes by the handful, one for each tap.</summary>
    private const float LastCourse = 0.34f;

    public required SliderBar _bossHpSlider;
    public required Label _bossHpText, _playerAmmunitionText;
    public required Button _fireButton;
    public required SceneObject _fireInput;

    /// <summary>There until the fight is decided: then the prize is on its way.</summary>
    public required Button _leaveButton;

    private readonly ReactiveProperty<bool> _isFiring = new(false);
    private int _served, _all, _until;
    private bool _wasHeld;

    /// <summary>He is fed with taps from now on.</summary>
    public bool IsLastCourse { get; private set; }

    /// <summary>How many things still fly at most: until he is full, or until there are no more.</summary>
    private int Left
    {
        get
        {
            var state = UIHandle.LevelState;
            int each = Math.Max((int)MathF.Ceiling(state.TotalExperienceCollected.Value / Math.Max(_served, 1)), 1);
            return Math.Min(state.PlayerAmmunition.Value, (state.BossHp.Value + each - 1) / each);
        }
    }

    public void OnFirePress()
    {
        _isFiring.Value = true;
        UIHandle.Callbacks.StartFireAtBoss(_isFiring);
    }

    public void OnFireRelease() => _isFiring.Value = false;

    public void UpdateBossHpText(int hp)
    {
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
            .Subscribe(ShowInput).RegisterTo(DestroyToken);
        _leaveButton.Clicked += UIHandle.AskToLeave;
        _served = state.PlayerAmmunition.Value;
        _all = Left;
    }

    protected override async Task Idle(CancellationToken ct)
    {
        while (!UIHandle.CloseAllUIs.CurrentValue && !UIHandle.CloseBossUI.CurrentValue) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => _leaveButton.ClickIfInReach();

    /// <summary>Also lets go when the key is switched off in the middle of a hold.</summary>
    protected override void OnUpdate()
    {
        if (UIHandle is null) return;
        bool isHeld = _fireButton.IsHeld, isPressed = isHeld && !_wasHeld;
        _wasHeld = isHeld;
        if (Left <= _all * LastCourse) ServeLastCourse(isPressed);
        else if (isHeld != _isFiring.Value)
        {
            if (isHeld) OnFirePress();
            else OnFireRelease();
        }
    }

    private void ServeLastCourse(bool isPressed)
    {
        if (!IsLastCourse) OnFireRelease();
        IsLastCourse = true;
        if (_isFiring.Value && Left <= _until) OnFireRelease();
        if (!isPressed || _isFiring.Value) return;
        _until = Math.Max(Left - (int)MathF.Ceiling(_all * LastCourse / Handfuls), 0);
        OnFirePress();
    }

    private void ShowInput(bool isFighting)
    {
        _fireInput.SetActive(isFighting);
        _leaveButton.Object.SetActive(isFighting);
        if (!isFighting) OnFireRelease();
    }
}
