/*
 * Keeps who has a seat and whether he is already on it. These are two separate facts:
 * AssignVisitor reserves the seat while he is still at the desk, HandleVisitorSitDown marks his
 * arrival, and ReleaseVisitor clears both.
 */
namespace Quandrel.GameHub.House.Visitors;

using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <inheritdoc cref="IVisitorSeat"/>
public sealed class VisitorSeatBehaviour : Component, IVisitorSeat
{
    public required Transform _visitorSlotTransform;

    private readonly ReactiveProperty<bool> _hasVisitorSitting = new(false);
    private Option<IVisitorState> _assignedVisitor;

    public Option<IVisitorState> AssignedVisitor => _assignedVisitor;
    public ReadOnlyReactiveProperty<bool> HasVisitorSitting => _hasVisitorSitting;

    /// <summary>
    /// Replaces whoever was assigned before without a check, so the caller must pick a free seat.
    /// </summary>
    public void AssignVisitor(IVisitorState visitor) => _assignedVisitor = visitor.ToOption();

    public void HandleVisitorSitDown() => _hasVisitorSitting.Value = true;

    public void ReleaseVisitor()
    {
        _assignedVisitor = default;
        _hasVisitorSitting.Value = false;
    }

    public Task MoveAndSeatVisitor(VisitorBehaviour visitor, CancellationToken ct) => visitor.MoveToAndSit(_visitorSlotTransform, this, ct);
}
