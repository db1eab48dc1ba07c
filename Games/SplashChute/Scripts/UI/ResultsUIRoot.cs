/*
 * Plays the results of a race as one sequence: the title is typed out, a row appears for each
 * finisher, the reward counts up, the world slider moves on by one track, and then the offer to
 * double the reward is awaited. Init sets the widgets to their starting state from the handle, and
 * Idle awaits the steps one after another. The bottom buttons cannot be used until the world
 * slider and any celebration are through. Racers who finish while the screen is open get their
 * rows through a subscription that lasts until the screen is destroyed.
 */
namespace Quandrel.SplashChute.UI;

using System.Numerics;
using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;
using R3;

/// <summary>Who came in when, what it pays, and how far it is to the next world.</summary>
public sealed class ResultsUIRoot : PrizeUIRoot<ResultsUIHandle>
{
    private const string PLACEMENT = "sp_level_completed";
    private const float ScreenFade = 0.2f, AfterPlaces = 0.5f, ScoreSeconds = 2, WorldSeconds = 2, ButtonsFade = 0.25f;
    private const float NewWorldPunch = 0.5f, BeforeTwice = 1, TwicePunch = 0.5f, TwiceSeconds = 1, LastLook = 1;
    private const float OfferPunch = 0.25f, BeforeContinue = 0.5f, ContinueFade = 0.25f;
    private const int NewWorldStars = 100, SlowPlaces = 3, MostKills = 5;

    private static readonly Vector3 Stretch = new(0.2f, -0.2f, 0.2f), SmallStretch = new(0.1f, -0.1f, 0.1f);

    public required Template<ResultBehavior> _resultTemplate, _resultPlayerTemplate;

    /// <summary>The rows lie in it by rank.</summary>
    public required SceneObject _resultsParent;

    public required CanvasGroup _bottomButtonsCanvasGroup, _continueButtonWithAdsCanvasGroup, _canvasGroup;
    public required Label _titleText, _scoreText;
    public required string _title;

    /// <summary>Letters a second.</summary>
    public required float _typeSpeed;

    public int _waitForPodiumPlacesInMs = 350, _waitForAllPlacesInMs = 125;

    /// <summary>One for each world.</summary>
    public required Sprite[] _worldIcons;

    public required Image _currentWorldIcon, _nextWorldIcon;
    public required SliderBar _worldSlider;
    public required Particles _nextWorldParticles;

    /// <summary>Shown once the prize was doubled.</summary>
    public required SceneObject _doubleRewardsIcon;

    public required HapticsGeneratorBehaviour _hapticsGeneratorBehaviour;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _victorySound, _resultAppearSound, _newWorldAchievedClip;

    private int _targetScore;

    protected override void Init()
    {
        base.Init();
        // With an offer ready the continue button starts invisible, and AnimateDoubleRewardsEffect
        // fades it in last. Without one it is visible from the beginning, and that later fade to 1
        // changes nothing.
        _continueButtonWithAdsCanvasGroup.Alpha = UIHandle.Doubling.IsReadyToShow ? 0 : 1;
        _bottomButtonsCanvasGroup.Alpha = 0;
        _bottomButtonsCanvasGroup.Interactable = false;
        // The cast keeps this from being a whole-number division. Track 1 of 4 starts at 0.25, and
        // AnimateWorldProgress later moves the slider to 0.5.
        _worldSlider.Value = UIHandle.CurrentWorldTrack / (float)UIHandle.CurrentWorldTrackCount;
        _targetScore = UIHandle.SoftCurrencyReward;
        _scoreText.Text = "0";
        // As a uint a negative world becomes a huge number, so one comparison catches both ends.
        // With three icons, -1 and 5 both fall back to icon 0; the array must hold at least one.
        int world = (uint)UIHandle.CurrentWorld < _worldIcons.Length ? UIHandle.CurrentWorld : 0;        // as it was raced
        _currentWorldIcon.Sprite = _worldIcons[world];
        // The remainder wraps round: with three icons, world 2 is followed by icon 0.
        _nextWorldIcon.Sprite = _worldIcons[(world + 1) % _worldIcons.Length];
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_victorySound);
        return base.Show(ct);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        await AnimateTitle(ct);
        await AnimatePlacements(ct);
        await Tweens.Number(0, _targetScore, ScoreSeconds, ShowScore).For(this).Finished(ct);
        await AnimateWorldProgress(ct);
        // Not awaited, so that the offer can already be answered while the continue button is
        // still fading in.
        AnimateDoubleRewardsEffect(ct).Forget();
        await _offer.Choose(UIHandle, PLACEMENT, ShowTwice, ct);
    }

    protected override void OnDisabled() => Transform.KillTweens();

    /// <summary>
    /// The cast cuts off the fraction: 41.9 is shown as 41, and the full reward stands there once
    /// the tween reaches its end.
    /// </summary>
    private void ShowScore(float score) => _scoreText.Text = ((int)score).ToInvariantString();

    private Task AnimateTitle(CancellationToken ct)
    {
        _canvasGroup.TweenFade(1, ScreenFade);
        // Each count shows that many first letters of the title. Ten letters at a speed of 20 take
        // half a second; the speed must be above 0, or the duration is infinite. The screen's own
        // fade is not awaited and runs alongside.
        return Tweens.Count(0, _title.Length, _title.Length / _typeSpeed, letters => _titleText.Text = _title[..letters]).For(this).Finished(ct);
    }

    /// <summary>Whoever comes in from now on gets his row without a sound.</summary>
    private async Task AnimatePlacements(CancellationToken ct)
    {
        // No await lies between this subscription and the walk over those already in, so a racer
        // comes through one or the other. Late rows wait on DestroyToken, as they may still be
        // pending when Idle has moved on.
        UIHandle.FinishedRacers.ObserveAdd().Subscribe(entry => AddResult(entry.Value, DestroyToken).Forget()).RegisterTo(DestroyToken);
        // The rows are all started together; the delay within AddResult is what makes them appear
        // one by one.
        await Wait.All([.. UIHandle.FinishedRacers.Select(racer => AddLoudly(racer, ct))]);
        await Wait.Seconds(AfterPlaces, ct);
    }

    private async Task AddLoudly(Slider racer, CancellationToken ct)
    {
        await AddResult(racer, ct);
        _hapticsGeneratorBehaviour.LightFeedback();
        _soundGenerator.Play(_resultAppearSound);
    }

    private async Task AddResult(Slider racer, CancellationToken ct)
    {
        var row = (racer.IsPlayer ? _resultPlayerTemplate : _resultTemplate).Create(_resultsParent);
        int place = racer.CurrentRank.CurrentValue - 1;
        // Set before the wait, so the order of the rows comes from the rank and not from whose
        // delay ends first.
        row.Object.SiblingIndex = place;
        int slower = _waitForPodiumPlacesInMs - _waitForAllPlacesInMs;
        // The first places follow each other more slowly than the rest. With 350 and 125 the
        // difference is 225, so places 0 to 4 wait 0, 350, 700, 1050 and 1175 ms; the last is 3 *
        // 225 + 4 * 125.
        await Wait.Seconds((Math.Min(place, SlowPlaces) * slower + place * _waitForAllPlacesInMs) / 1000.0, ct);
        if (!racer.IsPlayer && racer._cv.character != null) row._characterIcons = [racer._cv.character.Name];
        row.Object.SetActive(true);
        row.SetName(racer.DisplayName);
        // The player's count is taken from the race. A rival's is drawn at random and need not
        // match what he did.
        row.SetKillCount(racer.IsPlayer ? racer.KillCount.CurrentValue : Dice.Next(MostKills));
        row.SetPodiumPlacementIndex(place);
    }

    private async Task AnimateWorldProgress(CancellationToken ct)
    {
        await _worldSlider.TweenValue((UIHandle.CurrentWorldTrack + 1) / (float)UIHandle.CurrentWorldTrackCount, WorldSeconds).Ease(Ease.OutSine)
            .Finished(ct);
        // True after the last track of a world: track 3 of 4 gives (3 + 1) / 4 = 1. The
        // celebration is awaited, so the buttons come after it.
        if (_worldSlider.Value >= 1)
        {
            _nextWorldParticles.Emit(NewWorldStars);
            _soundGenerator.Play(_newWorldAchievedClip);
            await _nextWorldIcon.Transform.TweenPunchScale(Stretch, NewWorldPunch, 1, 0.2f).Ease(Ease.InOutQuad).Finished(ct);
        }

        await _bottomButtonsCanvasGroup.TweenFade(1, ButtonsFade).Finished(ct);
        _bottomButtonsCanvasGroup.Interactable = true;      // a key that is pressed while it appears would not be heard
    }

    private async Task AnimateDoubleRewardsEffect(CancellationToken ct)
    {
        await _offer.Double.Transform.TweenPunchScale(SmallStretch, OfferPunch, 1, 0.2f).Ease(Ease.OutQuad).Finished(ct);
        await Wait.Seconds(BeforeContinue, ct);
        await _continueButtonWithAdsCanvasGroup.TweenFade(1, ContinueFade).Finished(ct);
    }

    /// <summary>
    /// Handed to the offer as a callback. It changes the figure on the screen, for example from 50
    /// to 100, and pays nothing out itself; the waits at both ends leave time to see the old sum
    /// and the new one.
    /// </summary>
    private async Task ShowTwice(CancellationToken ct)
    {
        await Wait.Seconds(BeforeTwice, ct);
        _doubleRewardsIcon.SetActive(true);
        _doubleRewardsIcon.Transform.TweenPunchScale(Stretch, TwicePunch, 1, 0.2f);
        await Tweens.Count(_targetScore, _targetScore * 2, TwiceSeconds, score => _scoreText.Text = score.ToInvariantString()).For(this).Finished(ct);
        await Wait.Seconds(LastLook, ct);
    }
}
