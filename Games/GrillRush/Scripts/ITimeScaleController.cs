namespace Quandrel.GrillRush;

using R3;

/// <summary>The restaurant's own clock, which can stand still while the player goes on: 1 or 0.</summary>
public interface ITimeScaleController
{
    ReadOnlyReactiveProperty<float> TimeScale { get; }

    bool IsPaused { get; }

    void Pause();

    void Unpause();
}
