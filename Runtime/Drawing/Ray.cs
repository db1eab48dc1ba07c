namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A straight look from a point into the world; the direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>How far along the ray it meets a level plane; none when it runs beside or away from it.</summary>
    public float? ToHeight(float y)
    {
        float distance = (y - Origin.Y) / Direction.Y;
        return float.IsFinite(distance) && distance >= 0 ? distance : null;
    }
}
