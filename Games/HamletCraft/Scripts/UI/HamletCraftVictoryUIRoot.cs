namespace Quandrel.HamletCraft.UI;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>Counts up what the village pays, and offers to double it.</summary>
public sealed class HamletCraftVictoryUIRoot : UIRoot<HamletCraftVictoryUIHandle>
{
    private const string PLACEMENT = "hc_level_completed";
    private const float CountDelay = .25f, CountSeconds = 1, IconDelay = .1f, IconPunch = .25f, LastLook = .5f;
    private const int Coins = 50;

    public required DoublingOffer _offer;
    public required Label _softCurrencyRewardText, _villageText;
    public required SceneObject _doubleRewardsIcon;
    public required Particles _softCurrencyParticles;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _victorySound;

    private float _currentSoftCurrency;

    protected override void Init()
    {
        _offer.Double.Object.SetActive(UIHandle.Doubling.IsReadyToShow);
        _villageText.Text = $"Village {UIHandle.LevelNumber.ToInvariantString()}";
        Tweens.Number(_currentSoftCurrency, UIHandle.SoftCurrencyAmount, CountSeconds, amount =>
        {
            _currentSoftCurrency = amount;
            ShowAmount((int)amount);
        }).Delay(CountDelay).For(this);
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_victorySound);
        return base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct) => _offer.Choose(UIHandle, PLACEMENT, ShowTwice, ct);

    protected override bool HandleAndroidBackButton() => true;

    private async Task ShowTwice(CancellationToken ct)
    {
        await Wait.Seconds(IconDelay, ct);
        _doubleRewardsIcon.SetActive(true);
        await _doubleRewardsIcon.Transform.TweenPunchScale(new Vector3(.2f, -.2f, .2f), IconPunch, 1, .2f).Finished(ct);
        _softCurrencyParticles.Emit(Coins);
        int amount = UIHandle.SoftCurrencyAmount;
        await Tweens.Count(amount, amount * 2, CountSeconds, ShowAmount).For(this).Finished(ct);
        await Wait.Seconds(LastLook, ct);
    }

    private void ShowAmount(int amount) => _softCurrencyRewardText.Text = amount.ToInvariantString();
}
