namespace Quandrel.Sliding;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Space and Enter do what the screen's one key does. Who wants to slide again has pressed a key already.</summary>
public sealed class StartsByKey : Component
{
    public required Action Begin { get; init; }

    protected override void OnUpdate()
    {
        if (ArcadeVisit.Current.IsBeginningAgain || Input.IsPressed(Key.Space) || Input.IsPressed(Key.Enter)) Begin();
    }
}
