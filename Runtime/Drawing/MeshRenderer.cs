namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Shows a mesh at its object's place. All copies of a mesh cost one draw call together, whatever their colours.</summary>
public sealed class MeshRenderer : Visible
{
    private static readonly Material Plain = new("Plain");

    private Mesh? mesh, shown;
    private Material shared = Plain;
    private bool ownsMaterial;
    private Vector3 centre;
    private float radius;
    private int seenVersion = -1, structure = -1;
    private Coat? coat;

    public Mesh? Mesh
    {
        get => mesh;
        set => (mesh, seenVersion) = (value, -1);
    }

    /// <summary>The look that it shares with others. Setting it drops an own one.</summary>
    public Material SharedMaterial
    {
        get => shared;
        set => (shared, ownsMaterial) = (value, false);
    }

    /// <summary>A look of its own: the first use copies what was shared, so that changes show here only.</summary>
    public Material Material
    {
        get
        {
            if (!ownsMaterial) (shared, ownsMaterial) = (shared.Copy(), true);
            return shared;
        }
    }

    /// <summary>The first tint, here only.</summary>
    public Rgba Colour { get => shared.Colour; set => Material.Colour = value; }

    /// <summary>The second tint, here only.</summary>
    public Rgba SecondColour { get => shared.SecondColour; set => Material.SecondColour = value; }

    /// <summary>Solid, airy (no shadow) or soft (unlit, blended).</summary>
    public DrawPass Pass { get; set; } = DrawPass.Solid;

    public bool CastsShadow
    {
        get => Pass == DrawPass.Solid;
        set => Pass = value ? DrawPass.Solid : DrawPass.Airy;
    }

    /// <summary>0..1; fades the whole thing without touching its material.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Width of the line around it, in pixels of a view 1080 wide; 0 = none.</summary>
    public float OutlineWidth { get; set; }
    public Rgba OutlineColour { get; set; } = Rgba.White;

    /// <summary>Which tints take the colour of a <see cref="Coat"/> above: shirt and trousers, not the eyes.</summary>
    public Tints Coated { get; set; }

    /// <summary>The upright box around it in the world.</summary>
    public Bounds Bounds =>
        mesh is null ? new(Transform.Position, Transform.Position) : new Bounds(mesh.Min, mesh.Max).Transform(Transform.WorldMatrix);

    protected internal override void Draw(DrawList list)
    {
        if (mesh is null || mesh.IsOnItsWay || mesh.Indices.Length == 0) return;
        ref readonly var place = ref Transform.WorldMatrix;
        if (seenVersion != Transform.Version)
        {
            seenVersion = Transform.Version;
            shown = place.GetDeterminant() < 0 ? mesh.Mirrored : mesh;
            centre = Vector3.Transform((mesh.Min + mesh.Max) / 2, place);
            radius = mesh.Size.Length() / 2 * MathF.Sqrt(
                MathF.Max(
                    Row(place.M11, place.M12, place.M13), MathF.Max(Row(place.M21, place.M22, place.M23), Row(place.M31, place.M32, place.M33))));
        }

        if (radius == 0) return;        // shrunk away
        FindCoat();
        float faded = coat == null ? Opacity : Opacity * coat.Opacity, opacity = faded * shared.Colour.A / 255;
        if (opacity < .004f) return;
        var (width, line) = coat != null && coat.OutlineWidth > 0 ? (coat.OutlineWidth, coat.OutlineColour) : (OutlineWidth, OutlineColour);
        bool isMarked = width > 0 && line.A > 0 && Pass != DrawPass.Soft;
        var pass = Pass == DrawPass.Soft ? Pass : opacity < .996f ? DrawPass.Clear : isMarked ? DrawPass.Marked : Pass;
        bool isSeen = list.Sees(centre, radius);
        if (!isSeen && (pass is not (DrawPass.Solid or DrawPass.Marked) || !list.SeesWithShadow(centre, radius))) return;

        if (pass is DrawPass.Solid or DrawPass.Marked) list.AddShadow(shown!, centre, radius, place);
        var form = list.Fit(shown!, centre, radius);
        ref var copy = ref list.Add(form, pass, isSeen);
        copy.Place(place);
        shared.Paint(ref copy, faded);
        if (coat != null) coat.Paint(ref copy, Coated);
        if (isMarked) AddOutline(list, form, place, width, line.Fade(coat == null ? 1 : coat.Opacity));
    }

    private void FindCoat()
    {
        int now = Object.World is { } world ? world.StructureVersion : structure;
        if (structure == now) return;
        structure = now;
        coat = Coat.Of(Object);
    }

    private static float Row(float x, float y, float z) => x * x + y * y + z * z;

    /// <summary>As wide on the screen wherever it stands.</summary>
    private void AddOutline(DrawList list, Mesh form, in Matrix4x4 place, float pixels, Rgba colour)
    {
        float distance = Vector3.Dot(centre - list.Camera.Position, list.Camera.Forward);
        if (distance < list.Camera.Near) return;
        float width = pixels * list.Camera.UnitsPerPixel(distance, 1920) * 1000;
        ref var line = ref list.Add(form, DrawPass.Outline);
        line.Place(place);
        line.Cover = colour;
        line.Extra = new Rgba(255, 0, 0, (byte)Math.Clamp(width, 1, 255));
    }
}
