namespace Quandrel.Sliding;

using Quandrel.Runtime;

/// <summary>Space and Enter do what the screen's one key does.</summary>
public sealed class StartsByKey : Component
{
    public required Action Begin { get; init; }

    protected override void OnUpdate()
    {
        if (Input.IsPressed(Key.Space) || Input.IsPressed(Key.Enter)) Begin();
    }
}
