namespace Quandrel.GameHub.House.Visitors;

using Quandrel.Utils;

/// <summary>A place to play at in a room. It is taken from the moment a visitor is sent there.</summary>
public interface IVisitorSeat
{
    Option<IVisitorState> AssignedVisitor { get; }

    void AssignVisitor(IVisitorState visitor);

    void HandleVisitorSitDown();

    void ReleaseVisitor();

    Task MoveAndSeatVisitor(VisitorBehaviour visitor, CancellationToken ct);
}
