namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>
/// A named shape that is made once and then shared by everybody. Goes wherever a mesh is wanted:
/// <c>new MeshRenderer { Mesh = Nature.Tree }</c>. Others may have the same name.
/// </summary>
public sealed class MeshRecipe
{
    private readonly Func<Shape> make;
    private readonly Lock taking = new();
    private readonly WeakReference<Mesh?> last = new(null);
    private Mesh? kept;
    private int age;

    public MeshRecipe(string name, int budget, Func<Shape> make)
    {
        (Name, Budget, this.make) = (name, budget, make);
        MeshCatalogue.Add(this);
    }

    public string Name { get; }

    /// <summary>The most triangles that the shape may have, by its size on screen and by how many copies stand about.</summary>
    public int Budget { get; }

    /// <summary>The colours that it wears where nobody asks for others.</summary>
    public Rgba Tint { get; init; } = Rgba.White;
    public Rgba TintB { get; init; } = Rgba.White;

    /// <summary>Any thread may ask, and has it at once; its corners follow, see <see cref="MeshCatalogue.MakesAhead"/>.</summary>
    public Mesh Mesh
    {
        get
        {
            age = 0;
            return kept ?? Take();
        }
    }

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

    /// <summary>
    /// Once nobody has asked for it in so many games, it lives only as long as somebody shows it. Whoever asks again gets the same one,
    /// or a new one if it is gone.
    /// </summary>
    internal void LetGo(int games)
    {
        lock (taking)
            if (++age > games) kept = null;
    }

    private Mesh Take()
    {
        lock (taking)
        {
            if (kept is not null) return kept;
            if (last.TryGetTarget(out var mesh)) return kept = mesh;
            mesh = new(Name, () => make().ToMesh(Name));
            last.SetTarget(mesh);
            MeshCatalogue.MakeAhead(mesh);
            return kept = mesh;
        }
    }
}
