namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>
/// A named shape that is made once, on first use, and then shared by everybody.
/// Goes wherever a mesh is wanted: <c>new MeshRenderer { Mesh = Nature.Tree }</c>.
/// </summary>
public sealed class MeshRecipe
{
    private readonly Lazy<Mesh> mesh;
    private readonly Func<Shape> make;

    public MeshRecipe(string name, int budget, Func<Shape> make)
    {
        (Name, Budget, this.make) = (name, budget, make);
        mesh = new(() => make().ToMesh(name));
        MeshCatalogue.Add(this);
    }

    public string Name { get; }

    /// <summary>The most triangles that the shape may have, by its size on screen and by how many copies stand about.</summary>
    public int Budget { get; }

    /// <summary>The colours that it wears where nobody asks for others.</summary>
    public Rgba Tint { get; init; } = Rgba.White;
    public Rgba TintB { get; init; } = Rgba.White;

    /// <summary>Any thread may ask; one makes it, the others wait.</summary>
    public Mesh Mesh => mesh.Value;

    /// <summary>A fresh copy to build into a larger shape.</summary>
    public Shape Shape() => make();

    public static implicit operator Mesh(MeshRecipe recipe) => recipe.Mesh;

    /// <summary>A renderer for it in its own colours, or in others.</summary>
    public MeshRenderer Drawn(Rgba? tint = null, Rgba? tintB = null) => new() { Mesh = Mesh, Colour = tint ?? Tint, SecondColour = tintB ?? TintB };

    /// <summary>The same for what lies on a floor or floats in the air: it throws no shadow.</summary>
    public MeshRenderer Airy(Rgba? tint = null, Rgba? tintB = null)
    {
        var drawn = Drawn(tint, tintB);
        drawn.Pass = DrawPass.Airy;
        return drawn;
    }

    public override string ToString() => Name;
}
