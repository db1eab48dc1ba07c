namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Lets an element spring open whenever it is switched on.</summary>
public sealed class Appearing : Component
{
    private const float Duration = 0.7f, Neighbour = 0.045f;

    private float since;

    /// <summary>Its number in a row of neighbours, which open one after the other.</summary>
    public int Turn { get; set; }

    protected override void OnEnabled()
    {
        since = -Turn * Neighbour;
        Transform.LocalScale = new(Motion.Appear(since));
    }

    protected override void OnUpdate()
    {
        if (since > Duration) return;
        since += WorldClock.FrameSeconds;
        Transform.LocalScale = new(since > Duration ? 1 : Motion.Appear(since));
    }
}
