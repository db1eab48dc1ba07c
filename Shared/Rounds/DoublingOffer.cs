namespace Quandrel.Shared.Rounds;

using Quandrel.Runtime;

/// <summary>The keys below a victory: go on, or watch a video first and have the prize twice.</summary>
public sealed class DoublingOffer : Component
{
    private const float Fade = 0.5f;

    public required Button Continue { get; init; }
    public required Button Double { get; init; }

    /// <summary>Ends when the player goes on, or when he has seen the doubled prize.</summary>
    /// <param name="placement">Names the video in reports.</param>
    public async Task Choose(PrizeUIHandle screen, string placement, Func<CancellationToken, Task> showTwice, CancellationToken ct)
    {
        if (await Button.NextClick(ct, Continue, Double) == Continue)
        {
            screen.Result = OfferResult.Skipped;
            return;
        }

        var keys = Object.Require<CanvasGroup>();
        keys.Interactable = false;
        keys.TweenFade(0, Fade);
        bool isWatched = await screen.Doubling.HandleRewards(placement, ct);
        screen.Result = isWatched ? OfferResult.Watched : OfferResult.WatchError;
        if (isWatched) await showTwice(ct);
    }
}
