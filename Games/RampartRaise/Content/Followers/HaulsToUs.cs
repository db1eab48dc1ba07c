namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A crowd seen from behind is a heap of caps: who hauls walks backwards as well, and who waits turns round to us.</summary>
internal sealed class HaulsToUs : Component
{
    /// <summary>Degrees between his face and us at most. Who runs has to look where he goes.</summary>
    private const float Running = 110, Waiting = 32, Hauling = 24;

    public required Follower Who { get; init; }
    public required PlaysToUs Face { get; init; }

    protected override void OnUpdate() =>
        Face.Profile = Who._animator.IsOn("Carrying") ? Hauling : Who._animator.IsOn("moving") ? Running : Waiting;
}
