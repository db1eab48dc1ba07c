namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Carries canvas elements into the world: labels over heads, prices on floors, bars, flat pictures. Its children are elements with
/// a <see cref="RectTransform"/> of the usual size: 100 of their units are drawn as one unit of the world, towards the panel's place.
/// Things before it hide it; it catches no touches.
/// </summary>
public sealed class WorldPanel : Visible
{
    public const float UnitsPerMetre = 100;

    /// <summary>Turns with the camera; else it lies as its object does, readable from where z leads away from the reader.</summary>
    public bool FacesCamera { get; set; } = true;

    /// <summary>How much nearer to the camera it counts than it is, so that what it belongs to does not hide it.</summary>
    public float Nearness { get; set; }

    /// <summary>Higher ones cover lower ones, whatever their distance.</summary>
    public int SortOrder { get; set; }

    internal float Distance { get; private set; }

    /// <summary>An object with a panel that shows one text; height in units of the world.</summary>
    public static SceneObject WithText(string name, Label label, Vector3 position = default, Vector3 angles = default, bool facesCamera = true) =>
        With(name, label, new(400, 100), position, angles, facesCamera);

    /// <summary>An object with a panel that shows one element of a size in canvas units.</summary>
    public static SceneObject With(string name, Component element, Vector2 size, Vector3 position = default, Vector3 angles = default,
        bool facesCamera = true) =>
        new(name, position, angles)
        {
            new WorldPanel { FacesCamera = facesCamera },
            new SceneObject("Content", RectTransform.At(Anchor.Centre, 0, 0, size.X, size.Y)) { element },
        };

    protected internal override void Draw(DrawList list)
    {
        var at = Transform.Position;
        float reach = 0;
        if (FacesCamera) Transform.Rotation = list.Camera.Rotation;
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].Transform is not RectTransform rect) continue;
            float aside = Vector3.Distance(rect.ToWorld(new(rect.Rect.Centre, 0)), at), half = rect.Size.Length() * rect.Scale.X / 2;
            reach = MathF.Max(reach, (aside + half) / UnitsPerMetre);
        }

        if (!list.Sees(at, reach)) return;
        Distance = Vector3.Dot(at - list.Camera.Position, list.Camera.Forward);
        if (Distance > list.Camera.Near) list.Panels.Add(this);
    }
}
