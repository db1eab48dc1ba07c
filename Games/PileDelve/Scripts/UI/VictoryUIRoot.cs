namespace Quandrel.PileDelve.UI;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>Counts up the reward and offers to double it.</summary>
public sealed class VictoryUIRoot : UIRoot<VictoryUIHandle>
{
    private const string PLACEMENT = "pd_level_completed", CONTINUE = "Continue to Level ";

    private static readonly Rgba MissingStar = new(120, 130, 190, 150);

    public required DoublingOffer _offer;
    public required Label _softCurrencyRewardText, _continueButtonText;
    public required SceneObject _doubleRewardsIcon;

    /// <summary>In the order in which they are won.</summary>
    public required Image[] _stars;

    /// <summary>Below all stars but the first, which everybody wins: what would have won them.</summary>
    public required Label[] _wishes;

    public required Label _praiseText;
    public required SceneObject _perfectEffect;
    public required Particles _softCurrencyParticles;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _victoryClip;

    private CoinCount _coins = null!;

    protected override void Init()
    {
        _offer.Double.Object.SetActive(UIHandle.Doubling.IsReadyToShow);
        _continueButtonText.Text = CONTINUE + UIHandle.NextLevelIndex.ToInvariantString();
        ShowDive(UIHandle.Dive);
        _coins = new(_softCurrencyRewardText, _doubleRewardsIcon, _softCurrencyParticles);
        _coins.CountUp(UIHandle.SoftCurrencyAmount);
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_victoryClip);
        return base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct) =>
        _offer.Choose(UIHandle, PLACEMENT, token => _coins.CountTwice(UIHandle.SoftCurrencyAmount, token), ct);

    protected override bool HandleAndroidBackButton() => true;

    private void ShowDive(Dive dive)
    {
        int missing = dive.Stars;
        if (dive.Boosts == 0) Miss("Catch fire");
        if (dive.Rescues > 0) Miss("Land on no spikes");
        _perfectEffect.SetActive(dive.Stars == Dive.MostStars);
        _praiseText.Text = dive.Stars == Dive.MostStars ? "Perfect dive!" : dive.Boosts > 0 ? "What a fire!" : dive.Rescues == 0
            ? "Not a scratch!" : "Just made it!";

        void Miss(string wish)
        {
            (_stars[missing].Grey, _stars[missing].Colour) = (1, MissingStar);
            var label = _wishes[missing++ - 1];
            label.Text = wish;
            label.Object.SetActive(true);
        }
    }
}
