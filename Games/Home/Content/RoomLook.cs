namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The colours of a room's walls, and what hangs and stands there.</summary>
internal sealed record RoomLook(Rgba Panels, Rgba Paint, Func<SceneObject> Hangings)
{
    /// <summary>In the middle of the floor, in the colours of the walls: an empty room looks lived in, too.</summary>
    public MeshRenderer Carpet
    {
        get
        {
            var carpet = SectionParts.Airy(Carpets.Round, Panels);
            carpet.SecondColour = Paint;
            return carpet;
        }
    }

    /// <summary>Along x, seen from -z; its inner face lies in z = 0. A side wall closes the corner behind it.</summary>
    public SceneObject Wall(string name, Vector3 position, bool isSide = false, float heading = 0) => new(name, position, new(0, heading, 0))
    {
        new SceneObject("Upright", position: new(isSide ? -RoomWalls.Thick / 2 : 0, 0, RoomWalls.Thick / 2))
        {
            (isSide ? RoomWalls.Side : RoomWalls.Back).Drawn(Panels, Paint),
        },
        new SceneObject("Face", layer: Layers.Walls)
        {
            new BoxCollider
            {
                Size = new(RoomWalls.Length, RoomWalls.High, RoomWalls.Thick), Centre = new(0, RoomWalls.High / 2, RoomWalls.Thick / 2), Meets = 0,
            },
        },
    };
}
