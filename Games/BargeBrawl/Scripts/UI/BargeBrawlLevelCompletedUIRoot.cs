/*
 * Runs the screen after a won level: Init sets up the offer and finds the animator, Show starts
 * the victory sound, and Idle writes the amount and then waits for the player's choice, with
 * ShowTwice as the callback for doubling.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.AnimatorUtilities;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <inheritdoc cref="BargeBrawlLevelCompletedUIHandle"/>
public sealed class BargeBrawlLevelCompletedUIRoot : PrizeUIRoot<BargeBrawlLevelCompletedUIHandle>
{
    private const string PLACEMENT = "bb_level_completed";
    private const float FADE_SECONDS = 1;

    public required Label _softCurrencyAmountLabel;
    public required SparksFace _softCurrencyParticles;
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
        // Written before the await, because the player has to see the amount while he chooses.
        _softCurrencyAmountLabel.Text = UIHandle.SoftCurrencyAmount.ToInvariantString();
        await _offer.Choose(UIHandle, PLACEMENT, ShowTwice, ct, _animator.AwaitPlayingAnimation(ct));
        // Reached only if the await ends without an exception, so a cancelled choice leaves the
        // button as it was.
        _offer.Continue.Interactable = false;
    }

    /// <summary>
    /// Passes the single amount, not the doubled one, along with the label and the sparks that
    /// belong to it.
    /// </summary>
    private Task ShowTwice(CancellationToken ct) =>
        DoublingOffer.ShowTwice(_animator, ct, (_softCurrencyParticles, _softCurrencyAmountLabel, UIHandle.SoftCurrencyAmount));
}
