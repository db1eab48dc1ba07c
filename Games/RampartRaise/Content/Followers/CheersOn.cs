namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Who has nothing to do cheers on those who carry, from where he stands.</summary>
internal sealed class CheersOn : Component
{
    private const float After = .8f;

    private float idleFor;
    private bool hasCheered;

    public required Follower Who { get; init; }

    protected override void OnUpdate()
    {
        bool isIdle = !Who.Busy && !Who._animator.IsOn("moving");
        idleFor = isIdle ? idleFor + Clock.Delta : 0;
        if (!isIdle) hasCheered = false;
        if (hasCheered || idleFor < After) return;
        hasCheered = true;
        Who._animator.Trigger("Cheer");
    }
}
