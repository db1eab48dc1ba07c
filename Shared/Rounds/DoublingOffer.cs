namespace Quandrel.Shared.Rounds;

using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The keys below a victory: go on, or watch a video first and have the prize twice.</summary>
public sealed class DoublingOffer : Component
{
    private const int Sparks = 100;
    private const float CountSeconds = 1, BeforeDoubling = 0.1f, LastLook = 0.5f;
    private const string ANIM_TRIGGER_DOUBLE = "DoubleRewards";

    public required Button Continue { get; init; }
    public required Button Double { get; init; }

    /// <summary>In which the keys go once the video is chosen.</summary>
    public float FadeSeconds { get; set; } = 0.5f;

    /// <summary>Ends when the player goes on, or when he has seen the doubled prize.</summary>
    /// <param name="placement">Names the video in reports.</param>
    /// <param name="entrance">What still moves: it listens already, and acts when that is over.</param>
    public async Task Choose(
        PrizeUIHandle screen, string placement, Func<CancellationToken, Task> showTwice, CancellationToken ct, Task? entrance = null)
    {
        var click = Button.NextClick(ct, Continue, Double);
        if (entrance is not null) await entrance;
        if (await click == Continue)
        {
            screen.Result.Value = PrizeUIHandle.ResultType.Skipped;
            return;
        }

        var keys = Object.Require<CanvasGroup>();
        keys.Interactable = false;
        keys.TweenFade(0, FadeSeconds);
        bool isWatched = await screen.Doubling.HandleRewards(placement, ct);
        screen.Result.Value = isWatched ? PrizeUIHandle.ResultType.Watched : PrizeUIHandle.ResultType.WatchError;
        if (isWatched) await showTwice(ct);
    }

    /// <summary>Lets the prizes grow to twice their amounts, one after the other.</summary>
    public static async Task ShowTwice(Animator animator, CancellationToken ct, params (SparksFace Sparks, Label Label, int Amount)[] prizes)
    {
        await Wait.Seconds(BeforeDoubling, ct);
        animator.Trigger(ANIM_TRIGGER_DOUBLE);
        foreach (var (sparks, label, amount) in prizes) await CountTwice(sparks, label, amount, ct);
        await Wait.Seconds(LastLook, ct);
    }

    private static Task CountTwice(SparksFace sparks, Label label, int amount, CancellationToken ct)
    {
        sparks.Emit(Sparks);
        return Tweens.Count(amount, amount * 2, CountSeconds, now => label.Text = now.ToInvariantString()).For(label).Finished(ct);
    }
}
