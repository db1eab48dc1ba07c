/*
 * Starts counting up the coins in Init, plays the victory sound as the screen shows, and then
 * idles until the offer is settled. One CoinCount serves both counts, so Init has to create it
 * before Idle hands its CountTwice to the offer.
 */
namespace Quandrel.HamletCraft.UI;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>Counts up what the village pays, and offers to double it.</summary>
public sealed class HamletCraftVictoryUIRoot : PrizeUIRoot<HamletCraftVictoryUIHandle>
{
    private const string PLACEMENT = "hc_level_completed";

    public required Label _softCurrencyRewardText, _villageText;
    public required SceneObject _doubleRewardsIcon;
    public required Particles _softCurrencyParticles;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _victorySound;

    private CoinCount _coins = null!;

    /// <summary>The player has chosen, and the screen makes way.</summary>
    public bool IsLeaving => UIHandle is IUIHandle { State: >= UIState.Hide };

    protected override void Init()
    {
        base.Init();
        // The number is shown as it comes, without the 1 that HamletCraftUI.SetLevelNumber adds,
        // so the handle must carry the one players are to read.
        _villageText.Text = $"Village {UIHandle.LevelNumber.ToInvariantString()}";
        _coins = new(_softCurrencyRewardText, _doubleRewardsIcon, _softCurrencyParticles);
        _coins.CountUp(UIHandle.SoftCurrencyAmount);
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_victorySound);
        return base.Show(ct);
    }

    /// <summary>
    /// The second count is passed as a callback with a token of its own; the offer decides whether
    /// it runs.
    /// </summary>
    protected override Task Idle(CancellationToken ct) =>
        _offer.Choose(UIHandle, PLACEMENT, token => _coins.CountTwice(UIHandle.SoftCurrencyAmount, token), ct);
}
