namespace Quandrel.GameHub.House.Visitors;

using Quandrel.Utils;

/// <summary>Somebody who came to play.</summary>
public interface IVisitorState
{
    string DisplayName { get; }
    Option<IRoomState> TargetRoom { get; }
}
