/*
 * Binds the counts of a run to labels, a size bar, a rage meter and faces. Init subscribes to
 * them, and since a reactive property also tells its present value at once, the display is filled
 * before anything changes. Idle only holds the screen until the segment is done or all UIs close.
 */
namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Shows how large the runner is beside the titan, how near to rage he is, and what he has gathered.</summary>
public sealed class TitanDashMovementUiRoot : UIRoot<TitanDashMovementUIHandle>
{
    private const float SizeSeconds = 0.2f, RageSeconds = 0.25f, Headroom = 1.15f;
    private const int GrinFrom = 5, HeartEyesFrom = 10, KnowsColourFrom = 3;

    public required Image _rageImage;
    public required SliderBar _sizeSlider;
    public required Label _charactersCollected, _coinsCollectedText, _levelText;

    /// <summary>Each face shows once, in the first levels only.</summary>
    public required SceneObject _emojiSlot;
    public required Template _emojiSmile, _emojiGrin, _emojiHeartEyes, _emojiSad;
    public int _maxLevelToShowEmoji = 4;

    private Tween<float>? _rageTween;
    private int _previousRageScore;
    private bool _emojiSmileShown, _emojiGrinShown, _emojiHeartEyesShown, _emojiSadShown;

    /// <summary>In his first level, until he has gathered some.</summary>
    public bool IsNewToColours { get; private set; }

    public bool IsRaging { get; private set; }

    protected override void Init()
    {
        Follow(UIHandle.Level, level => _levelText.Text = "Level " + (level + 1).ToInvariantString());
        Follow(UIHandle.CharactersCollected, count =>
        {
            _charactersCollected.Text = count.ToInvariantString();
            // Level is read here, not followed, so the flag is reckoned anew only when the count
            // changes: in level 0 a count of 2 gives true, 3 gives false.
            IsNewToColours = UIHandle.Level.CurrentValue == 0 && count < KnowsColourFrom;
        });
        Follow(UIHandle.CoinsCollected, count => _coinsCollectedText.Text = count.ToInvariantString());
        Follow(UIHandle.PlayerSize, ShowSize);
        Follow(UIHandle.RageScore, score =>
        {
            IsRaging = score >= UIHandle.MaxRageScore;
            ShowRage(score);
            if (UIHandle.Level.CurrentValue <= _maxLevelToShowEmoji) ShowMood(score);
            // Kept last, and in later levels too: ShowMood needs the score before this one to tell
            // a fall from a rise.
            _previousRageScore = score;
        });
    }

    protected override async Task Idle(CancellationToken ct)
    {
        while (!UIHandle.RunSegmentCompleted.CurrentValue && !UIHandle.CloseAllUIs.CurrentValue) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => false;

    private void Follow(ReadOnlyReactiveProperty<int> value, Action<int> show) => value.Subscribe(show).RegisterTo(DestroyToken);

    /// <summary>Beside a titan of his own size the bar is nearly full.</summary>
    private void ShowSize(int size)
    {
        _sizeSlider.CompleteTweens();
        // Size 100 beside a titan of 100 gives 100 / 115, about 0.87. Headroom is a float, so
        // nothing is cut to whole numbers.
        _sizeSlider.TweenValue(size / (UIHandle.BossSize * Headroom), SizeSeconds).Ease(Ease.OutBack);
    }

    private void ShowRage(int score)
    {
        // The old tween is brought to its end first, so that two do not pull at one fill.
        _rageTween?.Complete();
        if (score < UIHandle.MaxRageScore)
        {
            _rageTween = _rageImage.TweenFill(score / (float)UIHandle.MaxRageScore, RageSeconds).Ease(Ease.OutBack);
            return;
        }

        // A full score sets the meter to 1 and lets it run down evenly while rage lasts. Each
        // further change at or above the maximum starts this anew.
        _rageImage.FillAmount = 1;
        _rageTween = _rageImage.TweenFill(0, UIHandle.RageDuration).Ease(Ease.Linear);
    }

    /// <summary>Who comes down from a full meter was in rage, and is not sad.</summary>
    private void ShowMood(int score)
    {
        // Rage marks the sad face as shown, so neither the fall from a full meter nor a later one
        // brings it.
        _emojiSadShown |= score >= UIHandle.MaxRageScore;
        // One face at most for each change. A jump from 0 to 12 brings only the smile; the next
        // rise brings the grin, and the one after it the heart eyes.
        if (score < _previousRageScore && !_emojiSadShown) ShowOnce(_emojiSad, ref _emojiSadShown);
        else if (score >= 1 && !_emojiSmileShown) ShowOnce(_emojiSmile, ref _emojiSmileShown);
        else if (score >= GrinFrom && _emojiSmileShown && !_emojiGrinShown) ShowOnce(_emojiGrin, ref _emojiGrinShown);
        else if (score >= HeartEyesFrom && _emojiGrinShown && !_emojiHeartEyesShown) ShowOnce(_emojiHeartEyes, ref _emojiHeartEyesShown);
    }

    private void ShowOnce(Template emoji, ref bool isShown)
    {
        isShown = true;
        emoji.Create(_emojiSlot);
    }
}
