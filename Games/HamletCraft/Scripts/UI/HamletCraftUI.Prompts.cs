namespace Quandrel.HamletCraft.UI;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Coins on their way, and what is said to players who wait or look about.</summary>
public sealed partial class HamletCraftUI
{
    private const float WaitDelay = .2f;

    /// <summary>Where coins fly to.</summary>
    public required RectTransform _coinCountIcon;

    public required Template _coinIconTemplate;

    /// <summary>The share of the way by the share of the time.</summary>
    public Func<float, float> _moveCurve = static t => t * t * (3 - 2 * t);

    public required CanvasGroup _waitForCoinsCanvasGroup, _eraseLandCanvasGroup, _rotateTutorialCanvasGroup;

    /// <summary>The last one asked for; none as long as nobody has.</summary>
    private Sequence? _showWaitSequence, _hideSequence;

    /// <summary>Lets a coin fly from a place in the world to the counter, and pays it in there.</summary>
    public async Task TweenCoin(Vector3 startPosition, int coinValue, float coinScale, CancellationToken ct)
    {
        var coin = _coinIconTemplate.Create(_gameUICanvasGroup.Object);
        coin.Transform.LocalScale = new(coinScale);
        var place = (RectTransform)coin.Transform;
        place.PlaceOver(startPosition);
        var start = place.Position;
        for (float progress = 0; progress < 1; progress += Clock.Delta)
        {
            place.Position = Vector3.Lerp(start, _coinCountIcon.Position, _moveCurve(progress));
            await Wait.NextFrame(ct);
        }

        _engine.ChangeCoinCount(coinValue, true);
        coin.Destroy();
    }

    /// <summary>Asked for twice, it comes once.</summary>
    public void ShowWaitForCoinsPrompt()
    {
        if (_showWaitSequence is not null) return;
        _hideSequence?.Kill();
        _hideSequence = null;
        _waitForCoinsCanvasGroup.Object.SetActive(true);
        _waitForCoinsCanvasGroup.Alpha = 0;
        _showWaitSequence = Tweens.Sequence().Wait(WaitDelay).Append(_waitForCoinsCanvasGroup.TweenFade(1, FadeSeconds));
    }

    public void HideWaitForCoinsPrompt()
    {
        if (_hideSequence is not null) return;
        _showWaitSequence?.Kill();
        _showWaitSequence = null;
        _hideSequence = Tweens.Sequence().Append(_waitForCoinsCanvasGroup.TweenFade(0, FadeSeconds))
            .Call(() => _waitForCoinsCanvasGroup.Object.SetActive(false));
    }

    public void ShowEraseLandPrompt()
    {
        _eraseLandCanvasGroup.KillTweens();
        _eraseLandCanvasGroup.Alpha = 0;
        FadeIn(_eraseLandCanvasGroup);
    }

    public void HideEraseLandPrompt() => FadeOut(_eraseLandCanvasGroup);

    public void ShowRotateTutorial() => FadeIn(_rotateTutorialCanvasGroup);

    public void HideRotateTutorial() => FadeOut(_rotateTutorialCanvasGroup);

    private static void FadeIn(CanvasGroup prompt)
    {
        prompt.Object.SetActive(true);
        prompt.TweenFade(1, FadeSeconds);
    }

    private static void FadeOut(CanvasGroup prompt)
    {
        if (!prompt.Object.ActiveSelf) return;
        prompt.KillTweens();
        prompt.TweenFade(0, FadeSeconds).OnComplete(() => prompt.Object.SetActive(false));
    }
}
