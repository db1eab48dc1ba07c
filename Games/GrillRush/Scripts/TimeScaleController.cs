/*
 * Holds the game's time scale as an observable 0 or 1; pauses aren't counted, so one Unpause ends
 * however many came before.
 */
namespace Quandrel.GrillRush;

using R3;

/// <summary>Stops and starts the restaurant.</summary>
public sealed class TimeScaleController : ITimeScaleController
{
    private readonly ReactiveProperty<float> _timeScale = new(1);

    public ReadOnlyReactiveProperty<float> TimeScale => _timeScale;

    public bool IsPaused => _timeScale.Value == 0;

    public void Pause() => _timeScale.Value = 0;

    public void Unpause() => _timeScale.Value = 1;
}
