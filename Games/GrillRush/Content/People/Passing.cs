namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>Switches its object off again after a while.</summary>
public sealed class Passing : Component
{
    public required float Seconds { get; init; }

    private float since;

    protected override void OnEnabled() => since = 0;

    protected override void OnUpdate()
    {
        since += Clock.Delta;
        if (since > Seconds) Object.SetActive(false);
    }
}
