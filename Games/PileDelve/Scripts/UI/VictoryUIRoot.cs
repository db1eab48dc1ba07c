/*
 * Presents a won level: the praise, the reward and the button to the next level. Init fills in the
 * texts and starts the count, Show adds the sound, and Idle leaves the choice to _offer, handing
 * it the step that counts the same amount once more.
 */
namespace Quandrel.PileDelve.UI;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>Counts up the reward and offers to double it.</summary>
public sealed class VictoryUIRoot : PrizeUIRoot<VictoryUIHandle>
{
    private const string PLACEMENT = "pd_level_completed", CONTINUE = "Continue to Level ";

    public required Label _softCurrencyRewardText, _continueButtonText;
    public required SceneObject _doubleRewardsIcon;

    public required Label _praiseText;
    public required SceneObject _perfectEffect;
    public required Particles _softCurrencyParticles;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _victoryClip;

    /// <summary>
    /// Null until Init has run; the callback in Idle relies on it.
    /// </summary>
    private CoinCount _coins = null!;

    protected override void Init()
    {
        base.Init();
        _continueButtonText.Text = CONTINUE + UIHandle.NextLevelIndex.ToInvariantString();
        Praise(UIHandle.Dive);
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

    private void Praise(Dive dive)
    {
        _perfectEffect.SetActive(dive.IsPerfect);
        // The first match wins, so a dive with two boosts and no rescues that is not perfect gets
        // "What a fire!". "Just made it!" is left for a dive with rescues and no boost.
        _praiseText.Text = dive.IsPerfect ? "Perfect dive!" : dive.Boosts > 0 ? "What a fire!" : dive.Rescues == 0 ? "Not a scratch!" : "Just made it!";
    }
}
