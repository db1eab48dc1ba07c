namespace Quandrel.Shared.Slicing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Can be cut along any plane, and so can its parts. They take its place, each with its own shape, collider and body; whatever is drawn below the
/// object is cut with it as it stands at that moment.
/// </summary>
public sealed class Sliceable : Component
{
    private const float LeastMass = .05f;

    private bool isCut;

    /// <summary>What it shows where it is cut.</summary>
    public Filling Inside { get; init; } = Palette.Cream;

    /// <summary>What is smaller in all directions is a crumb, and stays whole. In units of the world.</summary>
    public float LeastSize { get; init; } = .2f;

    /// <summary>How fast its parts leave each other, in units a second.</summary>
    public float Parting { get; init; } = 1;

    /// <summary>Its parts stand there; it is gone itself at the end of the frame.</summary>
    public event Action<SliceData>? Sliced;

    /// <summary>False when the blade misses it, or would only cut a crumb.</summary>
    /// <param name="blade">In the world.</param>
    public bool Cut(Plane blade)
    {
        if (isCut || IsMarked) return false;
        var (shape, look) = Read();
        if (!CanCut(shape) || !MeshCutter.Cut(shape, ToOwn(blade), Inside, out var front, out var back)) return false;
        Replace(shape, look, [front, back]);
        return true;
    }

    /// <summary>Breaks it in every direction: each step cuts all that the one before has left.</summary>
    public void Shatter(int steps)
    {
        if (isCut || IsMarked) return;
        var (whole, look) = Read();
        List<Mesh> shapes = [whole];
        for (; steps > 0; steps--)
        {
            var next = new List<Mesh>();
            foreach (var shape in shapes)
            {
                var normal = Vector3.Transform(Vector3.UnitX, Dice.Rotation());
                var blade = new Plane(normal, -Vector3.Dot(normal, (shape.Min + shape.Max) / 2));
                if (CanCut(shape) && MeshCutter.Cut(shape, blade, Inside, out var front, out var back)) next.AddRange([front, back]);
                else next.Add(shape);
            }

            shapes = next;
        }

        Replace(whole, look, shapes);
    }

    private bool CanCut(Mesh shape)
    {
        var size = shape.Size * Transform.Scale;
        return MathF.Max(size.X, MathF.Max(size.Y, size.Z)) > LeastSize;
    }

    /// <summary>Its own mesh with its colours; of several parts one shape that is painted with them.</summary>
    private (Mesh Shape, Material Look) Read()
    {
        var drawn = Object.GetAllInChildren<MeshRenderer>();
        return drawn.Count == 1 && drawn[0].Object == Object && drawn[0].Mesh is { } own ? (own, drawn[0].SharedMaterial)
            : (MeshCutter.Join(Object), new());
    }

    private Plane ToOwn(Plane blade)
    {
        ref readonly var place = ref Transform.WorldMatrix;
        var normal = blade.Normal;
        return Plane.Normalize(new(
            place.M11 * normal.X + place.M12 * normal.Y + place.M13 * normal.Z, place.M21 * normal.X + place.M22 * normal.Y + place.M23 * normal.Z,
            place.M31 * normal.X + place.M32 * normal.Y + place.M33 * normal.Z, Vector3.Dot(place.Translation, normal) + blade.D));
    }

    private void Replace(Mesh whole, Material look, List<Mesh> shapes)
    {
        isCut = true;
        var parts = shapes.ConvertAll(shape => Part(whole, look, shape)).ToArray();
        foreach (var part in parts) Object.Scene!.Add(part);        // whoever wore it may walk on
        Sliced?.Invoke(new(parts));
        Object.Destroy();
    }

    private SceneObject Part(Mesh whole, Material look, Mesh shape)
    {
        shape = MeshCutter.Centre(shape, out var middle);
        var way = Transform.ToWorld(middle) - Transform.ToWorld((whole.Min + whole.Max) / 2);
        var velocity = way.LengthSquared() > 1e-6f ? Vector3.Normalize(way) * Parting : default;
        var (isStill, mass, spin) = (true, 1f, Vector3.Zero);
        if (Object.TryGet<Body>(out var body))
        {
            (isStill, mass, spin) = (body.IsKinematic, body.Mass, body.Spin);
            velocity += body.Velocity + Vector3.Cross(spin, Transform.ToWorld(middle) - body.CentreOfMass);
        }

        var place = new Transform
        {
            LocalPosition = Transform.ToWorld(middle), LocalRotation = Transform.Rotation, LocalScale = Transform.Scale,
        };
        var part = new SceneObject(Object.Name, place, layer: Object.Layer, tag: Object.Tag)
        {
            new MeshRenderer { Mesh = shape, SharedMaterial = look }, new MeshCollider { Mesh = shape },
            new Body { IsKinematic = isStill, Mass = MathF.Max(mass * Volume(shape) / Volume(whole), LeastMass) },
            new Sliceable { Inside = Inside.Moved(-middle), LeastSize = LeastSize, Parting = Parting },
            new PushedApart { Velocity = velocity, Spin = spin },
        };
        foreach (var component in Object.Components)
            if (component is IPassedOn kept) part.Add(kept.PassOn());
        return part;

        static float Volume(Mesh shape) => MathF.Max(shape.Size.X * shape.Size.Y * shape.Size.Z, 1e-9f);
    }
}
