namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Gives the toy below it the size that its landing has room for, and stands it in the middle. Only when it is seen: nobody else should wait
/// for its shapes.
/// </summary>
internal sealed class FittedToy : Visible
{
    private const float Smallest = .5f, Largest = 1.5f;

    private bool isFitted;

    /// <summary>Width, height and depth.</summary>
    public required Vector3 Room { get; init; }
    public required IReadOnlyList<MeshRenderer> Parts { get; init; }

    protected override void Draw(DrawList list)
    {
        if (isFitted || !Matrix4x4.Invert(Transform.WorldMatrix, out var toOwn)) return;
        Bounds? all = null;
        for (int i = 0; i < Parts.Count; i++)
        {
            if (Parts[i].Mesh is not { } mesh) continue;
            if (mesh.IsOnItsWay) return;
            var part = new Bounds(mesh.Min, mesh.Max).Transform(Parts[i].Transform.WorldMatrix * toOwn);
            all = all is { } others ? others.Join(part) : part;
        }

        isFitted = true;
        if (all is not { } toy) return;
        var share = Room / Vector3.Max(toy.Size, new(.01f));
        float size = Math.Clamp(MathF.Min(share.X, MathF.Min(share.Y, share.Z)), Smallest, Largest);
        Transform.LocalScale = new(size);
        Transform.LocalPosition = new(-toy.Centre.X * size, -MathF.Max(toy.Min.Y, 0) * size, -toy.Centre.Z * size);
    }
}
