namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Open water at its object's height. It knows how far the nearest shore is, which colours the shallows and places the foam;
/// set a new <see cref="Shore"/> when land changes.
/// </summary>
public sealed class Water : Visible
{
    private const float Reach = 120, Cell = 3;
    private static readonly Mesh Surface = Sheet.Build("Water", Reach, (int)(Reach * 2 / Cell), default);

    private Func<Vector2, float>? shore;

    /// <summary>Distance to the land at a point (x, z), negative on it. None: the open sea.</summary>
    public Func<Vector2, float>? Shore
    {
        get => shore;
        set
        {
            shore = value;
            MeasureShore();
        }
    }

    /// <summary>The middle of the square for which the shore is kept, and half its side.</summary>
    public Vector2 ShoreCentre;
    public float ShoreReach = 12;

    /// <summary>Draws the solid things once more, upside down below half clear water. For calm hero scenes: it costs a third more.</summary>
    public bool Mirror;

    /// <summary>How many times farther than usual it reaches: for those who see it from high above.</summary>
    public float Scale = 1;

    public Rgba Shallow = 0x7FE8DC, Middle = 0x2FC4E8, Deep = 0x10A6E8, Foam = 0xFFFFFF;

    /// <summary>Changes when the shore has to be measured again.</summary>
    public int ShoreVersion { get; private set; } = 1;

    /// <summary>After land has risen, sunk or moved, while the shore is still the same function.</summary>
    public void MeasureShore() => ShoreVersion++;

    public float Height => Transform.Position.Y;

    /// <summary>The sheet follows the camera in whole cells, so that the sea has no end and its bend does not swim.</summary>
    protected internal override void Draw(DrawList list)
    {
        list.Water = this;
        var eye = list.Camera.Position;
        float cell = Cell * Scale;
        var place = Matrix4x4.CreateScale(Scale, 1, Scale);
        place.Translation = new(MathF.Round(eye.X / cell) * cell, Height, MathF.Round(eye.Z / cell) * cell);
        list.Add(Surface, DrawPass.Water).Place(place);
    }
}
