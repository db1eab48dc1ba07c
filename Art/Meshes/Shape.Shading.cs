namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;

public sealed partial class Shape
{
    /// <summary>
    /// Bakes soft contact shade into the corners: every triangle counts as a small disc that hides part of the sky from
    /// the corners near it. <paramref name="ground"/> adds a floor at y = 0. Large flat faces need inner corners for it.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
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
        Array.Sort(discs, static (a, b) => a.Centre.X.CompareTo(b.Centre.X));
        var shades = new Shades(discs, reach);
        foreach (ref var corner in Corners)
        {
            Vector3 normal = corner.Normal, place = corner.Position + normal * .004f;
            float hidden = ground ? .35f * (1 - normal.Y) / (1 + Square(MathF.Max(place.Y, 0)) / (reach * reach * .3f)) : 0;
            hidden += shades.Over(place, normal);
            corner.Colour = corner.Colour with { A = (byte)(corner.Colour.A * MathF.Exp(-hidden * strength * 1.1f)) };
        }

        return this;
    }

    private static float Square(float x) => x * x;

    /// <summary>The discs side by side, so that several are looked at in one go: nearly all the time that a mesh takes is spent here.</summary>
    private readonly struct Shades
    {
        private static readonly int Lanes = Vector<float>.Count;

        private readonly float[] x, y, z, faceX, faceY, faceZ, area;
        private readonly int count;
        private readonly float reach, far;

        public Shades(ReadOnlySpan<(Vector3 Centre, Vector3 Face, float Area)> discs, float reach)
        {
            (count, this.reach, far) = (discs.Length, reach, reach * 3);
            int room = count + Lanes;       // what lies beyond the last disc hides nothing
            (x, y, z, faceX, faceY, faceZ, area) = (
                new float[room], new float[room], new float[room], new float[room], new float[room], new float[room], new float[room]);
            for (int i = 0; i < count; i++)
            {
                (x[i], y[i], z[i]) = (discs[i].Centre.X, discs[i].Centre.Y, discs[i].Centre.Z);
                (faceX[i], faceY[i], faceZ[i], area[i]) = (discs[i].Face.X, discs[i].Face.Y, discs[i].Face.Z, discs[i].Area);
            }
        }

        /// <summary>How much of the sky the discs near a place hide.</summary>
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public float Over(Vector3 place, Vector3 normal)
        {
            int from = FirstAbove(place.X - far), to = FirstAbove(place.X + far);
            var hidden = Vector<float>.Zero;
            for (int i = from; i < to; i += Lanes)
            {
                Vector<float> wayX = new Vector<float>(x, i) - new Vector<float>(place.X),
                    wayY = new Vector<float>(y, i) - new Vector<float>(place.Y),
                    wayZ = new Vector<float>(z, i) - new Vector<float>(place.Z), distance2 = wayX * wayX + wayY * wayY + wayZ * wayZ;
                var receives = Vector.Max(wayX * normal.X + wayY * normal.Y + wayZ * normal.Z, Vector<float>.Zero);
                var sends = Vector.Max(
                    -(wayX * new Vector<float>(faceX, i) + wayY * new Vector<float>(faceY, i) + wayZ * new Vector<float>(faceZ, i)),
                    Vector<float>.Zero);
                var spread = (
                    (distance2 * MathF.PI + new Vector<float>(area, i)) * distance2
                        + new Vector<float>(1e-9f)) * (Vector<float>.One + distance2 / (reach * reach));
                hidden += Vector.ConditionalSelect(
                    Vector.LessThanOrEqual(distance2, new Vector<float>(far * far)), receives * sends / spread, Vector<float>.Zero);
            }

            return Vector.Sum(hidden);
        }

        private int FirstAbove(float value)
        {
            int found = Array.BinarySearch(x, 0, count, value);
            return found < 0 ? ~found : found;
        }
    }
}
