namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Somebody has had a slice already: a corner is gone, so that one sees what the whole town is made of before the first blow.</summary>
internal static class Nibbled
{
    /// <summary>How much of half a thing is left on the side of the bite.</summary>
    private const float Left = .3f;

    /// <summary>Where the slice was, seen from the middle: towards the viewer, on either side.</summary>
    private static readonly Vector3 Right = Vector3.Normalize(new(.72f, .12f, -.68f)), OnTheLeft = Right * new Vector3(-1, 1, 1);

    /// <param name="turn">Degrees around the upright that the thing will be turned.</param>
    public static Mesh Cut(Mesh whole, float turn, bool onTheRight, Filling inside)
    {
        var normal = Vector3.Transform(onTheRight ? Right : OnTheLeft, Angles3.ToRotation(0, -turn, 0));
        float reach = Vector3.Dot(whole.Size / 2, Vector3.Abs(normal));
        var blade = new Plane(normal, -Vector3.Dot(normal, (whole.Min + whole.Max) / 2) - reach * Left);
        return MeshCutter.Cut(whole, blade, inside, out _, out var rest) ? rest : whole;
    }
}
