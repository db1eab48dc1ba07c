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
        islet.Transform.LocalPosition = new(Place.X, waterLevel, Place.Y);
        islet.Transform.LocalAngles = new(0, heading, 0);
        islet.Transform.LocalScale = new(Size);
        return Afar(islet);
    }

    /// <summary>From so far nobody misses the shadows, which would take as long to draw as all that stands there.</summary>
    public static SceneObject Afar(SceneObject thing)
    {
        foreach (var look in thing.GetAllInChildren<MeshRenderer>(includeInactive: true))
            if (look.CastsShadow) look.CastsShadow = false;
        return thing;
    }
}
