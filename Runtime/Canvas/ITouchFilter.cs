namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A component that lets touches pass through its element, and all below it, at places of its choice.</summary>
public interface ITouchFilter
{
    /// <summary>False: whatever is here is passed over, and what lies behind is touched. The point is in pixels of the view.</summary>
    bool CatchesTouch(Vector2 screenPoint);
}
