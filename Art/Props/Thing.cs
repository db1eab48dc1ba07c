namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Something loose that can be put down, pushed, thrown, cut or eaten: a shape with a weight and a plain body.</summary>
/// <param name="Weight">Of one in its natural size; a cup weighs 1.</param>
/// <param name="IsBall">It rolls. Everything else is a box.</param>
public sealed record Thing(MeshRecipe Look, float Weight, bool IsBall = false)
{
    public string Name => Look.Name;

    /// <summary>Width, height and depth.</summary>
    public Vector3 Extent => Look.Mesh.Size;

    /// <summary>One measure for how large it seems: a cube's is its side.</summary>
    public float Size => Extent.Length() / MathF.Sqrt(3);

    /// <summary>One of them with its collider. It stands still; who wants it to fall adds a <see cref="Body"/>.</summary>
    public SceneObject Create(Vector3 place = default, Vector3 angles = default, float scale = 1, Rgba? tint = null, Rgba? tintB = null) =>
        new(Name, place, angles, scale) { Look.Drawn(tint, tintB), NewCollider() };

    public Collider NewCollider()
    {
        var mesh = Look.Mesh;
        var middle = (mesh.Min + mesh.Max) / 2;
        return IsBall ? new SphereCollider { Radius = (mesh.Size.X + mesh.Size.Y + mesh.Size.Z) / 6, Centre = middle }
            : new BoxCollider { Size = mesh.Size, Centre = middle };
    }
}
