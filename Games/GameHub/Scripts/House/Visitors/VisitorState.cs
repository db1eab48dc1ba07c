/*
 * Holds a visitor's name and the room he is bound for. It compares by reference, so visitors who
 * share a name remain separate keys in the engine's dictionary.
 */
namespace Quandrel.GameHub.House.Visitors;

using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <inheritdoc cref="IVisitorState"/>
public sealed class VisitorState(string displayName) : IVisitorState
{
    public string DisplayName { get; } = displayName;
    public Option<IRoomState> TargetRoom { get; private set; }

    public void AssignRoom(IRoomState room) => TargetRoom = room.ToOption();

    public void FinishPlaying() => TargetRoom = default;
}
