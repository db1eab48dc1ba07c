/*
 * Works out where across the chute a computer-steered racer wants to be and how fast he wants to
 * go. Two streams drive it: recommended positions start a move across, and changes of rank set the
 * speed for catching up. Tweens write the results into fields over time, and the navigator's
 * getters only read those fields. The constructor sets everything going, so the ranks must hold
 * the starting order by then.
 */
namespace Quandrel.SplashChute;

using Quandrel.Runtime;
using R3;

/// <summary>
/// Steers one of the others: he wanders across the chute, takes the gaps, starts faster the farther in front he stands, and catches up
/// when the player has left him behind.
/// </summary>
public sealed class NPCSliderNavigator : Slider.INavigator, IDisposable
{
    private const float INITIAL_SPEED_BUILDUP_DURATION = 0.5f;
    private const float INITIAL_EXTRA_SPEED_PER_RANK = 5, INITIAL_EXTRA_SPEED_DURATION = 10;
    private const float PLAYER_BASE_SPEED_RATIO = 0.85f, PLAYER_CENTER_LINE_SPEED_BOOST_RATIO = 0.2f;
    private const float RUBBER_BAND_SPEED_CHANGE_DURATION = 5;
    private const float RUBBER_BAND_LOWER_RANK_SPEED_UP_FACTOR_MIN = 1, RUBBER_BAND_LOWER_RANK_SPEED_UP_FACTOR_MAX = 5;
    private const float RANDOM_MOVE_TO_X_TIME_MIN = 0.1f, RANDOM_MOVE_TO_X_TIME_MAX = 0.5f;
    private const float RANDOM_POS_X_MIN = -3, RANDOM_POS_X_MAX = 3;
    private const float RANDOM_MOVE_TIME_SEC_MIN = 1, RANDOM_MOVE_TIME_SEC_MAX = 3;

    private const int RanksWithExtraSpeed = 8;
    private const float RubberBandPower = 1.15f;

    private readonly CompositeDisposable _disposables = [];
    /// <summary>
    /// 25 * 0.85 + 10 * 0.2 = 23.25, a little below the player's 25 at the edge and well below his
    /// 35 in the middle.
    /// </summary>
    private readonly float _baseSpeed =
        PlayerSliderNavigator.BaseSpeed * PLAYER_BASE_SPEED_RATIO + PlayerSliderNavigator.CenterLineSpeedBoost * PLAYER_CENTER_LINE_SPEED_BOOST_RATIO;

    private float _targetSlideXOffset, _initialSpeedBuildupFactor, _initialExtraSpeed;
    private float _rubberBandingSpeedCorrection;
    private Tween? _currentMoveTween, _currentRubberBandingCorrectionSpeedTween;

    public NPCSliderNavigator(
        ReadOnlyReactiveProperty<float> recommendedXPosition, ReadOnlyReactiveProperty<int> ownRank, ReadOnlyReactiveProperty<int> playerRank)
    {
        // Rank 1 gets (8 - 1) * 5 = 35 on top at first, rank 7 gets 5, and from rank 8 on there is
        // nothing. The extra runs down to 0 within ten seconds.
        float extra = Math.Max(0, RanksWithExtraSpeed - ownRank.CurrentValue) * INITIAL_EXTRA_SPEED_PER_RANK;
        Tweens.Number(extra, 0, INITIAL_EXTRA_SPEED_DURATION, speed => _initialExtraSpeed = speed);
        Tweens.Number(0, 1, INITIAL_SPEED_BUILDUP_DURATION, factor => _initialSpeedBuildupFactor = factor);
        // A reactive property gives its current value on subscribing, so the first move begins
        // here.
        recommendedXPosition.Subscribe(MoveToXPositionAndToAnotherRandomSpotAfter).AddTo(_disposables);
        ownRank.CombineLatest(playerRank, static (own, player) => (own, player)).Subscribe(OnRanksChanged).AddTo(_disposables);
    }

    public void MoveToRandomSlidePosition() =>
        MoveTo(Dice.Range(RANDOM_POS_X_MIN, RANDOM_POS_X_MAX), Dice.Range(RANDOM_MOVE_TIME_SEC_MIN, RANDOM_MOVE_TIME_SEC_MAX));

    /// <summary>
    /// Goes quickly to the recommended spot, then slowly to one random spot. The random move starts
    /// nothing after itself, so he holds that offset until the next recommendation.
    /// </summary>
    public void MoveToXPositionAndToAnotherRandomSpotAfter(float x) =>
        MoveTo(x, Dice.Range(RANDOM_MOVE_TO_X_TIME_MIN, RANDOM_MOVE_TO_X_TIME_MAX)).OnComplete(MoveToRandomSlidePosition);

    public void ResetSlideXOffset(float initialValue) => _targetSlideXOffset = initialValue;

    public float GetTargetSlideXOffset() => _targetSlideXOffset;

    public void ResetFlightRotation(float initialValue) { }

    public float GetTargetFlightRotation() => 0;

    public bool IsAllowedToFly() => false;

    /// <summary>
    /// The build-up factor scales the whole sum, so even the leader with his extra speed starts
    /// from a standstill.
    /// </summary>
    public float TargetSlidingSpeed() => (_baseSpeed + _initialExtraSpeed + _rubberBandingSpeedCorrection) * _initialSpeedBuildupFactor;

    public void Dispose() => _disposables.Dispose();

    private Tween MoveTo(float x, float seconds)
    {
        // Two tweens at once would both write _targetSlideXOffset and pull him to and fro.
        _currentMoveTween?.Kill();
        return _currentMoveTween = Tweens.Number(_targetSlideXOffset, x, seconds, offset => _targetSlideXOffset = offset);
    }

    /// <summary>Whoever is level with the player or ahead keeps the speed that brought him there.</summary>
    private void OnRanksChanged((int Own, int Player) ranks)
    {
        // A smaller rank is farther in front. Returning here also leaves a running change of speed
        // to finish.
        if (ranks.Own <= ranks.Player) return;
        // Own rank 5 against the player's 2 gives 3 to the power of 1.15, about 3.5, times a
        // random 1 to 5: a correction between about 3.5 and 17.7.
        SetTargetRubberBandingCorrectionSpeed(MathF.Pow(ranks.Own - ranks.Player, RubberBandPower)
            * Dice.Range(RUBBER_BAND_LOWER_RANK_SPEED_UP_FACTOR_MIN, RUBBER_BAND_LOWER_RANK_SPEED_UP_FACTOR_MAX));
    }

    private void SetTargetRubberBandingCorrectionSpeed(float speed)
    {
        _currentRubberBandingCorrectionSpeedTween?.Kill();
        // Starts from the correction reached so far, so a new rank does not make his speed jump.
        _currentRubberBandingCorrectionSpeedTween = Tweens.Number(
            _rubberBandingSpeedCorrection, speed, RUBBER_BAND_SPEED_CHANGE_DURATION, value => _rubberBandingSpeedCorrection = value);
    }
}
