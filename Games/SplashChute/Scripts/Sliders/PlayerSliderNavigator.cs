/*
 * Adds up the finger's movements into one offset, from which the place on the chute, the turn in
 * the air and the sliding speed are all worked out. Whoever switches between sliding and flying
 * has to call the matching reset first, since both read the same field.
 */
namespace Quandrel.SplashChute;

using Quandrel.Runtime;
using R3;

/// <summary>Steers by the finger: one screen's width is eight units across the chute, or 80 degrees in the air.</summary>
public sealed class PlayerSliderNavigator : Slider.INavigator, IDisposable
{
    private const float BASE_SPEED = 25;
    private const float CENTER_LINE_SPEED_BOOST = 10;
    private const float STARTUP_SPEED_BUILDUP_SECONDS = 1;
    /// <summary>
    /// The boost shrinks by half for each unit off the middle: 35 at offset 0, 30 at 1, and 25 from
    /// 2 units outwards.
    /// </summary>
    private const float UnitsPerScreen = 8, DegreesPerUnit = 10, SlowerPerUnit = 0.5f;

    private readonly CompositeDisposable _disposables = [];
    private float _currentSlideOffset, _startupSpeedFactor;

    public PlayerSliderNavigator(ReadOnlyReactiveProperty<float> horizontalInputChange)
    {
        // Changes add up: a quarter of the screen gives 2 units, or 20 degrees in flight.
        horizontalInputChange.Subscribe(change => _currentSlideOffset += UnitsPerScreen * change).AddTo(_disposables);
        Tweens.Number(0, 1, STARTUP_SPEED_BUILDUP_SECONDS, factor => _startupSpeedFactor = factor);
    }

    /// <summary>What the other racers measure themselves by.</summary>
    public static float BaseSpeed => BASE_SPEED;

    public static float CenterLineSpeedBoost => CENTER_LINE_SPEED_BOOST;

    public void ResetSlideXOffset(float initialValue) => _currentSlideOffset = initialValue;

    public float GetTargetSlideXOffset() => _currentSlideOffset;

    /// <summary>
    /// Stored in units, so that GetTargetFlightRotation gives the same angle back: 30 degrees are
    /// kept as 3.
    /// </summary>
    public void ResetFlightRotation(float initialValue) => _currentSlideOffset = initialValue / DegreesPerUnit;

    public float GetTargetFlightRotation() => _currentSlideOffset * DegreesPerUnit;

    public bool IsAllowedToFly() => true;

    /// <summary>The water is fastest in the middle.</summary>
    public float TargetSlidingSpeed() =>
        _startupSpeedFactor * (BASE_SPEED + CENTER_LINE_SPEED_BOOST * (1 - MathF.Min(1, MathF.Abs(_currentSlideOffset * SlowerPerUnit))));

    public void Dispose() => _disposables.Dispose();
}
