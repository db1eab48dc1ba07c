namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// What one picture shows, as plain data: equal meshes gathered into groups, and the ribbons of trails and lines. Refilled for
/// every picture; keeps its memory.
/// </summary>
public sealed class DrawList
{
    private const int IdleLimit = 600;

    /// <summary>Pixels that a coarser form may be off.</summary>
    private const float Unseen = 1.4f;

    /// <summary>The same for what throws a shadow, against half the side of the square that has shadows.</summary>
    private const float UnseenInShadow = .006f;

    /// <summary>What bends more than this, from its middle to its edge, needs its corners: without them a floor sinks into the ground.</summary>
    private const float MostBent = .1f;

    private readonly Dictionary<(Mesh, DrawPass), DrawGroup> known = [];
    private readonly List<DrawGroup> groups = [];
    private CurvedWorld curve;

    /// <summary>In the order in which their meshes were first seen.</summary>
    public IReadOnlyList<DrawGroup> Groups => groups;

    public RibbonList Ribbons { get; } = new();

    /// <summary>The water of this picture, if any.</summary>
    public Water? Water { get; internal set; }

    /// <summary>Labels, bars and pictures that stand in the world, as instances to draw; valid once the stage has gathered them.</summary>
    public ShapeBatch PanelShapes { get; internal set; } = new();

    internal List<WorldPanel> Panels { get; } = [];

    internal CanvasPainter PanelPainter { get; } = new();

    public CameraPose Camera { get; private set; } = CameraPose.Default;

    /// <summary>What the camera sees; none while models are drawn inside a canvas, where nothing is left out.</summary>
    public Frustum? Frustum { get; private set; }

    /// <summary>Leads from a thing towards its shadow, as far as shadows matter.</summary>
    public Vector3 ShadowWay { get; private set; }

    /// <summary>
    /// Pixels of the picture from top to bottom, where coarser forms shall stand for what is small in it, because the processor draws; 0 = nowhere.
    /// </summary>
    public int CoarseFor { get; set; }

    /// <summary>The middle of the square that has shadows, and half its side.</summary>
    internal (Vector3 Centre, float Reach) ShadowSquare { get; set; }

    public void Begin(in CameraPose camera, Vector2 size, in CurvedWorld curve, Vector3 shadowWay)
    {
        Reset();
        this.curve = curve;
        (Camera, Frustum, ShadowWay) = (camera, new Frustum(camera, size.X / size.Y, curve), shadowWay);
    }

    /// <summary>For things that stand in canvas pixels.</summary>
    public void BeginFlat(in CameraPose camera)
    {
        Reset();
        (Camera, Frustum, ShadowWay) = (camera, null, default);
    }

    public bool Sees(Vector3 centre, float radius) => Frustum is not { } seen || seen.Sees(centre, radius) && FillsPixel(centre, radius);

    public bool SeesWithShadow(Vector3 centre, float radius) =>
        Frustum is not { } seen || seen.SeesSweep(centre, ShadowWay, radius) && FillsPixel(centre, radius);

    /// <summary>The coarsest form of a mesh that looks the same in this picture.</summary>
    internal Mesh Fit(Mesh mesh, Vector3 centre, float radius)
    {
        if (CoarseFor == 0) return mesh;
        float distance = DistanceTo(centre, radius);
        bool needsCorners = curve.Spread(curve.CurvedPivot, radius) > MostBent;
        return distance < Camera.Near || needsCorners ? mesh : mesh.Coarser(Unseen * PixelAt(distance) / radius);
    }

    /// <summary>The shadow of a solid thing by itself, where coarser forms stand for what is small: a still coarser one does for it.</summary>
    internal void AddShadow(Mesh mesh, Vector3 centre, float radius, in Matrix4x4 place)
    {
        if (CoarseFor == 0 || !ShadesSquare(centre, radius)) return;
        float tolerance = UnseenInShadow * ShadowSquare.Reach / radius;
        if (tolerance < 1) Add(mesh.Coarser(tolerance), DrawPass.Shadow).Place(place);
    }

    /// <summary>A new copy of a mesh, plain white and solid, still without a place.</summary>
    /// <param name="isSeen">No: only its shadow may be.</param>
    public ref MeshCopy Add(Mesh mesh, DrawPass pass, bool isSeen = true)
    {
        if (!known.TryGetValue((mesh, pass), out var group))
        {
            known[(mesh, pass)] = group = new(mesh, pass);
            groups.Add(group);
        }

        ref var copy = ref group.Add(isSeen);
        (copy.First, copy.Second, copy.Cover, copy.Extra) = (Rgba.White, Rgba.White, default, new Rgba(255, 0, 0, 0));
        return ref copy;
    }

    /// <summary>Whether anything goes into a pass.</summary>
    public bool Has(DrawPass pass)
    {
        foreach (var group in groups)
            if (group.Pass == pass && group.Count > 0) return true;
        return false;
    }

    private float DistanceTo(Vector3 centre, float radius) => Vector3.Dot(centre - Camera.Position, Camera.Forward) - radius;

    private bool FillsPixel(Vector3 centre, float radius) => CoarseFor == 0 || radius * 2 > PixelAt(DistanceTo(centre, radius));

    private float PixelAt(float distance) => Camera.UnitsPerPixel(distance, CoarseFor);

    /// <summary>Whether its shadow may fall into the square that has shadows: seen from the sun it lies beside its middle.</summary>
    private bool ShadesSquare(Vector3 centre, float radius)
    {
        Vector3 off = centre - ShadowSquare.Centre, ray = ShadowWay.Direction();
        return (off - ray * Vector3.Dot(off, ray)).Length() < ShadowSquare.Reach * MathF.Sqrt(2) + radius;
    }

    private void Reset()
    {
        Ribbons.Clear();
        Water = null;
        Panels.Clear();
        for (int i = groups.Count - 1; i >= 0; i--)
        {
            var group = groups[i];
            group.Clear();
            if (group.Idle < IdleLimit) continue;
            groups.RemoveAt(i);
            known.Remove((group.Mesh, group.Pass));
        }
    }
}
