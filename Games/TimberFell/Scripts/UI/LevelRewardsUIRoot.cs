/*
 * Leads the player through the end of a level: a victory sound, the two amounts, the choice
 * whether to double them, and then the experience. Idle is the script for this and runs strictly
 * in order, each await holding back the next step. The animator is fetched in Init, as Idle and
 * ShowTwice both rely on it.
 */
namespace Quandrel.TimberFell.UI;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>Shows the rewards, doubles them if the player wants, and makes room for the experience.</summary>
public sealed class LevelRewardsUIRoot : PrizeUIRoot<LevelRewardsUIHandle>
{
    private const string PLACEMENT = "tf_level_completed";
    private const float FADE_SECONDS = 1;
    private const string ANIM_TRIGGER_DISAPPEAR = "Disappear", ANIM_TRIGGER_WAIT = "HideContent";

    public required Label _softCurrencyAmountLabel, _gameCurrencyAmountLabel;

    /// <summary>The same numbers, where they count up.</summary>
    public required Label _softCurrencyAmount, _gameCurrencyAmount;

    public required SparksFace _gameCurrencyParticles, _softCurrencyParticles;
    public required SoundClip _victoryClip;

    private Animator _animator = null!;

    protected override void Init()
    {
        base.Init();
        _offer.FadeSeconds = FADE_SECONDS;
        _animator = Object.Require<Animator>();
    }

    protected override Task Show(CancellationToken ct)
    {
        SoundsController.Play(_victoryClip, 1, 1, ISoundsController.Source.FX1);
        return base.Show(ct);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        _gameCurrencyAmountLabel.Text = UIHandle.GameCurrency.ToInvariantString();
        _softCurrencyAmountLabel.Text = UIHandle.SoftCurrency.ToInvariantString();
        // The call to AwaitPlayingAnimation is made right here, and its task is handed to the
        // offer instead of being awaited first. ShowTwice goes along as a delegate, so the
        // doubling runs only if the offer calls it.
        await _offer.Choose(UIHandle, PLACEMENT, ShowTwice, ct, _animator.AwaitPlayingAnimation(ct));
        // The choice is made; another tap on Continue must not count while the experience is open.
        _offer.Continue.Interactable = false;
        _animator.Trigger(ANIM_TRIGGER_WAIT);
        // Takes no token, so a cancellation of ct is not passed on to it.
        await UIHandle.OpenExperience();
        _animator.Trigger(ANIM_TRIGGER_DISAPPEAR);
        await _animator.AwaitPlayingAnimation(ct);
    }

    /// <summary>
    /// Hands over the single amounts, each with its own sparks and counting label.
    /// </summary>
    private Task ShowTwice(CancellationToken ct) => DoublingOffer.ShowTwice(
        _animator, ct, (_gameCurrencyParticles, _gameCurrencyAmount, UIHandle.GameCurrency),
        (_softCurrencyParticles, _softCurrencyAmount, UIHandle.SoftCurrency));
}
