namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What is left of the tower: its slabs rain down behind whoever has come through, and pile up around the pole.</summary>
internal static class SlabHeap
{
    private const int Slabs = 26;
    private const float Size = .68f, Foot = 2.15f, Top = .8f, Height = 2.1f, Thick = .32f;

    /// <summary>Towards us, so that one sees what they are: in degrees.</summary>
    private const float Leans = -30;

    /// <summary>Degrees to each side from behind the pole: before it there is room for those who celebrate.</summary>
    private const float Around = 104;

    private const float From = 8, FirstLands = .4f, Between = .022f;

    /// <summary>How far from its own axis the middle of a slice lies.</summary>
    private const float Middle = 1.5f;

    public static SceneObject Build(TowerLook look, RingKind kind)
    {
        var heap = new SceneObject("Heap of Slabs");
        for (int i = 0; i < Slabs; i++)
        {
            float up = i / (Slabs - 1f), radius = float.Lerp(Foot, Top, up), heading = (i * Kit.Golden / MathF.Tau % 1 * 2 - 1) * Around;
            var (sin, cos) = MathF.SinCos(heading * MathF.PI / 180);
            var place = new Vector3(sin * radius, Thick + Height * up, cos * radius);
            var slab = new SceneObject("Slab", place + Vector3.UnitY * From, new(Leans - i * 13 % 14, 0, i * 31 % 36 - 18), Size)
            {
                new SceneObject("Turned", angles: new(0, i * 67, 0))
                {
                    new SceneObject("Look", new Vector3(0, .2f, Middle))
                    {
                        new MeshRenderer { Mesh = RingSets.SliceOf(kind, look.HueOf(i), 8), SharedMaterial = look.Shade(i, i / 2) },
                    },
                },
            };
            slab.Transform.TweenLocalMove(place, FirstLands + i * Between).Ease(Ease.OutBounce);
            heap.Add(slab);
        }

        return heap;
    }
}
