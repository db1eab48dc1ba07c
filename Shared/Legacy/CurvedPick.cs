namespace Quandrel.Shared.Legacy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What lies under a pixel of the bent world. Its colliders stand in the flat one, so the look through the pixel is bent back to
/// them.</summary>
public static class CurvedPick
{
    private const float Step = 2, Farthest = 240;

    /// <summary>The first collider that is seen there.</summary>
    public static bool Raycast(Vector2 pixel, out CastHit hit, int layers = Layers.Pickable, bool triggers = false)
    {
        var ray = Stage.Current.ScreenRay(pixel);
        var from = Flat(ray.Origin);
        for (float distance = Step; distance <= Farthest; distance += Step)
        {
            var to = Flat(ray.At(distance));
            if (Physics.Raycast(from, to - from, out hit, Vector3.Distance(from, to), layers, triggers))
            {
                hit = hit with { Distance = distance - Step + hit.Distance };
                return true;
            }

            from = to;
        }

        hit = default;
        return false;
    }

    /// <summary>The point of a level ground that is seen there; none in the sky.</summary>
    public static Vector3? OnGround(Vector2 pixel, float height = 0)
    {
        var ray = Stage.Current.ScreenRay(pixel);
        var from = Flat(ray.Origin);
        for (float distance = Step; distance <= Farthest; distance += Step)
        {
            var to = Flat(ray.At(distance));
            if (from.Y >= height && to.Y < height) return Vector3.Lerp(from, to, (from.Y - height) / (from.Y - to.Y)) with { Y = height };
            from = to;
        }

        return null;
    }

    private static Vector3 Flat(Vector3 seen) => seen with { Y = seen.Y - CurvedWorld.Current.Lift(seen) };
}
