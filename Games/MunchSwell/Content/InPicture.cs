namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Whoever must be seen whole asks how much room there is.</summary>
internal static class InPicture
{
    /// <summary>Of the way from the picture's middle to its top: above that are the counters.</summary>
    private const float Free = .54f;

    /// <summary>From the picture's middle to its edge, in units, as far away as this place.</summary>
    public static float HalfWidthAt(Vector3 place)
    {
        var camera = Stage.Current.Camera;
        float away = MathF.Max(Vector3.Dot(place - camera.Position, camera.Forward), 0);
        return camera.UnitsPerPixel(away, GameView.Height) * GameView.Width / 2;
    }

    /// <summary>How high one sees above the ground at this place.</summary>
    public static float RoomAbove(Vector3 place)
    {
        var camera = Stage.Current.Camera;
        var sight = camera.Forward + camera.Up * (MathF.Tan(camera.FieldOfView * MathF.PI / 360) * Free);
        return camera.Position.Y + sight.Y / sight.Z * (place.Z - camera.Position.Z);
    }
}
