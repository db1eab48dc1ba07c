namespace Quandrel.Sliding;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Space and Enter do what the screen's one key does. Who wants to slide again has pressed a key already.</summary>
public sealed class StartsByKey : Component
{
    public required Action Begin { get; init; }

    private bool isSeen;

    protected override void OnUpdate()
    {
        if (isSeen && ArcadeVisit.Current.IsBeginningAgain || Input.IsPressed(Key.Space) || Input.IsPressed(Key.Enter)) Begin();
        isSeen = true;      // or the view of the start would have nothing to come over from
    }
}
