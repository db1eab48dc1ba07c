/*
 * Puts a SeaIsland on the water, turned and scaled, and tells the waves its shore, for which Reach
 * is multiplied by the same Size as the model so that both grow together.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A small island beyond the shore, where nobody fights.</summary>
internal readonly record struct Islet(SeaIsland Look, Vector2 Place, float Size)
{
    /// <summary>Where waves break.</summary>
    public Land.Piece Shore => new(Place, Look.Reach * Size);

    public SceneObject Build(float heading, float waterLevel)
    {
        var islet = Look.Build(Place);
        // Place is a point (x, z), so its Y becomes the depth.
        islet.Transform.LocalPosition = new(Place.X, waterLevel, Place.Y);
        islet.Transform.LocalAngles = new(0, heading, 0);
        islet.Transform.LocalScale = new(Size);
        return islet.Shadowless();
    }
}
