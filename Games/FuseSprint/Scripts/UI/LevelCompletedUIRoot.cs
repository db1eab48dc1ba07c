/*
 * Writes both amounts, then gives the offer a way to show them doubled and waits for the player's
 * choice. After that the content makes room for the experience. When the experience has returned,
 * the screen plays its disappearance and Idle ends.
 */
namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>Tells what was won, doubles it if the player wants, and makes room for the experience.</summary>
public sealed class LevelCompletedUIRoot : PrizeUIRoot<LevelCompletedUIHandle>
{
    private const string PLACEMENT = "fs_level_completed";
    private const float FADE_SECONDS = 1;
    private const string ANIM_TRIGGER_DISAPPEAR = "Disappear", ANIM_TRIGGER_WAIT = "HideContent";

    public required Label _gameCurrencyAmountLabel, _softCurrencyAmountLabel;
    public required SparksFace _gameCurrencyParticles, _softCurrencyParticles;
    public required SoundClip _levelCompleteClip;

    private Animator _animator = null!;

    /// <summary>Lets something go as slowly as the offer does.</summary>
    public static void FadeToZero(CanvasGroup group) => group.TweenFade(0, FADE_SECONDS);

    protected override void Init()
    {
        base.Init();
        // The offer takes the same constant as FadeToZero, so the two fades last equally long.
        _offer.FadeSeconds = FADE_SECONDS;
        _animator = Object.Require<Animator>();
    }

    protected override async Task Idle(CancellationToken ct)
    {
        _gameCurrencyAmountLabel.Text = UIHandle.GameCurrencyAmount.ToInvariantString();
        _softCurrencyAmountLabel.Text = UIHandle.SoftCurrencyAmount.ToInvariantString();
        SoundsController.Play(_levelCompleteClip, 1, 1, ISoundsController.Source.FX1);
        // The wait for the present animation begins before Choose is entered, being its argument;
        // ShowTwice is only handed over, to be called from there.
        await _offer.Choose(UIHandle, PLACEMENT, ShowTwice, ct, _animator.AwaitPlayingAnimation(ct));
        // Locked before the content is hidden, so it takes no press while the experience is open.
        _offer.Continue.Interactable = false;
        _animator.Trigger(ANIM_TRIGGER_WAIT);
        await UIHandle.OpenExperience();
        _animator.Trigger(ANIM_TRIGGER_DISAPPEAR);
        await _animator.AwaitPlayingAnimation(ct);
    }

    /// <summary>
    /// Each group ties particles to their label and to the single amount, not a doubled one.
    /// </summary>
    private Task ShowTwice(CancellationToken ct) => DoublingOffer.ShowTwice(
        _animator, ct, (_gameCurrencyParticles, _gameCurrencyAmountLabel, UIHandle.GameCurrencyAmount),
        (_softCurrencyParticles, _softCurrencyAmountLabel, UIHandle.SoftCurrencyAmount));
}
