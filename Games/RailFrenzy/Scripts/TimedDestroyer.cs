namespace Quandrel.RailFrenzy;

using Quandrel.Runtime;

/// <summary>Is gone after a while.</summary>
public sealed class TimedDestroyer : Component
{
    /// <summary>Seconds that it has, and that have passed.</summary>
    public float time, timeElapsed;

    protected override void OnUpdate()
    {
        timeElapsed += Clock.Delta;
        if (time <= timeElapsed) Object.Destroy();
    }
}
