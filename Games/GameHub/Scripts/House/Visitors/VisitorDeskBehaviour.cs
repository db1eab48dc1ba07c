namespace Quandrel.GameHub.House.Visitors;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where visitors line up.</summary>
public sealed class VisitorDeskBehaviour : Component
{
    public required Transform _queueStartLocation;
    public Vector3 _queueOffsetPerVisitor;

    /// <param name="place">0 is the first in line.</param>
    public Vector3 GetQueuePosition(int place) => _queueStartLocation.Position + _queueOffsetPerVisitor * place;
}
