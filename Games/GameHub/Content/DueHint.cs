namespace Quandrel.GameHub.Content;

using Quandrel.GameHub.GameRoom;
using Quandrel.Runtime;

/// <summary>Keeps a hint to itself until there is something to explain, and takes it back once there isn't.</summary>
internal sealed class DueHint : Component
{
    public required SphereCollider Near { get; init; }
    public required Func<bool> IsDue { get; init; }

    protected override void OnCreated() => Near.Enabled = IsDue();

    protected override void OnUpdate()
    {
        bool wasDue = Near.Enabled;
        Near.Enabled = IsDue();
        if (wasDue && !Near.Enabled) Object.Require<GameRoomTooltipMessageBehavior>().Hide();
    }
}
