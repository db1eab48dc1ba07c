namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Switches its object off again after a while, each time that somebody switches it on.</summary>
public sealed class Passing : Component
{
    private float since;

    public required float Seconds { get; init; }

    protected override void OnEnabled() => since = 0;

    protected override void OnUpdate()
    {
        since += Clock.Delta;
        if (since > Seconds) Object.SetActive(false);
    }
}
