/*
 * Shows the progress through one level as a slider between two numbered boxes. Init writes the
 * fixed parts first and subscribes last, because CountRing runs at once with the current progress
 * and needs the slider's maximum and the chosen colour. From then on CountRing follows
 * LevelProgress, and Idle waits frame by frame until _shouldHide is set.
 */
namespace Quandrel.PileDelve.UI;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Fills up ring by ring and lights the next level's box at the end.</summary>
public sealed class LevelProgressBarUIRoot : UIRoot<LevelProgressBarUIHandle>
{
    private const float FillSeconds = 0.2f, Punch = 0.2f, PunchSeconds = 0.25f;

    public required SliderBar _levelProgressSlider;
    public required Label _currentLevelText, _nextLevelText, _ringsClearedText;
    public required Image _currentLevelBackgroundBox, _nextLevelBackgroundBox, _barFillImage;
    public required List<Rgba> _barColors;
    public required SceneObject _boostEffect;

    private bool _shouldHide;
    private int _ringsCleared;
    private Rgba _randomColor;

    protected override void Init()
    {
        // CurrentLevel counts from 0 and players from 1: level 0 gives the boxes 1 and 2.
        _currentLevelText.Text = (UIHandle.CurrentLevel + 1).ToInvariantString();
        _nextLevelText.Text = (UIHandle.CurrentLevel + 2).ToInvariantString();
        _levelProgressSlider.Max = UIHandle.StackHeight;
        _randomColor = _barColors[Dice.Next(_barColors.Count)];
        _barFillImage.Colour = _currentLevelBackgroundBox.Colour = _randomColor;
        UIHandle.ShouldHide.Subscribe(shouldHide => _shouldHide = shouldHide).RegisterTo(DestroyToken);
        UIHandle.IsBoostActive.Subscribe(_boostEffect.SetActive).RegisterTo(DestroyToken);
        UIHandle.LevelProgress.Subscribe(CountRing).RegisterTo(DestroyToken);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        while (!_shouldHide) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => false;

    protected override void OnDestroyed() => _nextLevelBackgroundBox.Transform.KillTweens();

    private void CountRing(int progress)
    {
        // Without this the earlier tween would still pull the slider to the old value.
        _levelProgressSlider.KillTweens();
        _levelProgressSlider.TweenValue(progress, FillSeconds);
        _ringsCleared = progress;
        _ringsClearedText.Text = _ringsCleared.ToInvariantString();
        // With a stack of 30, ring 29 returns here and ring 30 lights the box.
        if (_ringsCleared < UIHandle.StackHeight) return;

        _nextLevelBackgroundBox.Colour = _randomColor;
        _nextLevelText.Colour = Rgba.White;
        var box = _nextLevelBackgroundBox.Transform;
        // Rewinding comes before killing: a punch cut off halfway would leave the box at a wrong
        // scale.
        Tweens.Rewind(box);
        box.KillTweens();
        box.TweenPunchScale(new Vector3(Punch), PunchSeconds, 1, 0.2f);
        // A boost may still be running at the last ring, and its property reports nothing until it
        // changes.
        _boostEffect.SetActive(false);
    }
}
