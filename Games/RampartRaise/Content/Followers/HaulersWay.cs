namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Once around the desk: along the lower edge of the picture, up to the shredder, past its mouth, and down at the other side. Places on it are shares
/// of the whole way.
/// </summary>
internal sealed class HaulersWay
{
    /// <summary>The lower edge as a share of the picture; then from its middle to the sides, in front and before the shredder.</summary>
    private const float LowerEdge = .125f, HalfFront = 1.7f, Mouth = -.05f, HalfBack = 2.35f;

    private readonly Vector3[] corners = new Vector3[4];
    private float length;

    /// <summary>Where the shredder's mouth is on it.</summary>
    public float AtShredder { get; private set; }

    /// <summary>To be called in every frame: it goes with the picture.</summary>
    public void Lay()
    {
        var (eye, down) = Stage.Current.ScreenRay(new(GameView.Width / 2, GameView.Height * LowerEdge));
        float front = eye.Z - down.Z * eye.Y / down.Y;
        (corners[0], corners[1]) = (new(eye.X - HalfFront, 0, front), new(eye.X + HalfFront, 0, front));
        (corners[2], corners[3]) = (new(eye.X + HalfBack, 0, Mouth), new(eye.X - HalfBack, 0, Mouth));
        length = 0;
        for (int i = 0; i < corners.Length; i++) length += Vector3.Distance(corners[i], Next(i));
        AtShredder = (Vector3.Distance(corners[0], corners[1]) + Vector3.Distance(corners[1], corners[2]) + corners[2].X - Shredder.Place.X)
            / length;
    }

    public Vector3 At(float share)
    {
        float way = share % 1 * length;
        for (int i = 0; i < corners.Length; i++)
        {
            float side = Vector3.Distance(corners[i], Next(i));
            if (way <= side) return Vector3.Lerp(corners[i], Next(i), way / side);
            way -= side;
        }

        return corners[0];
    }

    /// <summary>Whether somebody there would stand in its way.</summary>
    public bool IsNear(Vector3 place, float room)
    {
        for (int i = 0; i < corners.Length; i++)
        {
            var way = Next(i) - corners[i];
            float share = Math.Clamp(Vector3.Dot(place - corners[i], way) / way.LengthSquared(), 0, 1);
            if (Vector3.Distance(place, corners[i] + way * share) < room) return true;
        }

        return false;
    }

    private Vector3 Next(int corner) => corners[(corner + 1) % corners.Length];
}
