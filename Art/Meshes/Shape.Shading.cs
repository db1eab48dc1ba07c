namespace Quandrel.Art;

using System.Numerics;

public sealed partial class Shape
{
    /// <summary>
    /// Bakes soft contact shade into the corners: every triangle counts as a small disc that hides part of the sky from
    /// the corners near it. <paramref name="ground"/> adds a floor at y = 0. Large flat faces need inner corners for it.
    /// </summary>
    public Shape Occlude(float strength = 1, float reach = .5f, bool ground = true)
    {
        var discs = new (Vector3 Centre, Vector3 Face, float Area)[faces.Count / 3];
        for (int i = 0; i < discs.Length; i++)
        {
            int a = faces[i * 3], b = faces[i * 3 + 1], c = faces[i * 3 + 2];
            var face = Cross(a, b, c) / 2;
            discs[i] = ((corners[a].Position + corners[b].Position + corners[c].Position) / 3, face, face.Length());
        }

        // Sorted along x, so that each corner only looks at the discs beside it.
        Array.Sort(discs, (a, b) => a.Centre.X.CompareTo(b.Centre.X));
        var places = new float[discs.Length];
        for (int i = 0; i < discs.Length; i++) places[i] = discs[i].Centre.X;

        float reach2 = reach * reach, far = reach * 3;
        foreach (ref var corner in Corners)
        {
            Vector3 normal = corner.Normal, place = corner.Position + normal * .004f;
            float hidden = ground ? .35f * (1 - normal.Y) / (1 + Square(MathF.Max(place.Y, 0)) / (reach2 * .3f)) : 0;
            int from = FirstAbove(places, place.X - far), to = FirstAbove(places, place.X + far);
            foreach (ref readonly var disc in discs.AsSpan(from, to - from))
            {
                var way = disc.Centre - place;
                float distance2 = way.LengthSquared();
                if (distance2 > far * far) continue;
                float receives = Vector3.Dot(normal, way), sends = -Vector3.Dot(disc.Face, way);
                if (receives <= 0 || sends <= 0) continue;
                hidden += receives * sends / ((MathF.PI * distance2 + disc.Area) * distance2 + 1e-9f) / (1 + distance2 / reach2);
            }

            corner.Colour = corner.Colour with { A = (byte)(corner.Colour.A * MathF.Exp(-hidden * strength * 1.1f)) };
        }

        return this;
    }

    private static int FirstAbove(float[] sorted, float value)
    {
        int found = Array.BinarySearch(sorted, value);
        return found < 0 ? ~found : found;
    }

    private static float Square(float x) => x * x;
}
