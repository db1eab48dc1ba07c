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

    private const float Gap = .06f;

    /// <summary>Turns with the camera; else it lies as its object does, readable from where z leads away from the reader.</summary>
    public bool FacesCamera { get; set; } = true;

    /// <summary>How much nearer to the camera it counts than it is, so that what it belongs to does not hide it.</summary>
    public float Nearness { get; set; }

    /// <summary>Higher ones cover lower ones, whatever their distance.</summary>
    public int SortOrder { get; set; }

    internal float Distance { get; private set; }

    /// <summary>The depth that all of it has, -1 (near) to 1 (far).</summary>
    internal float Depth { get; private set; }

    /// <summary>An object with a panel that shows one text; height in units of the world.</summary>
    public static SceneObject WithText(string name, Label label, Vector3 position = default, Vector3 angles = default, bool facesCamera = true) =>
        With(name, label, new(400, 100), position, angles, facesCamera);

    /// <summary>An object with a panel that shows one element of a size in canvas units.</summary>
    public static SceneObject With(string name, Component element, Vector2 size, Vector3 position = default, Vector3 angles = default, bool facesCamera = true) =>
        new(name, position, angles)
        {
            new WorldPanel { FacesCamera = facesCamera },
            new SceneObject("Content", RectTransform.At(Anchor.Centre, 0, 0, size.X, size.Y)) { element },
        };

    protected internal override void Draw(DrawList list)
    {
        var at = Transform.Position;
        float reach = 0, slope = 0;
        if (FacesCamera) Transform.Rotation = list.Camera.Rotation;
        Vector3 forward = list.Camera.Forward, right = Transform.Right, up = Transform.Up;
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].Transform is not RectTransform rect) continue;
            var away = (rect.ToWorld(new(rect.Rect.Centre, 0)) - at) / UnitsPerMetre;
            var half = rect.Size * (rect.Scale.X / 2 / UnitsPerMetre) + Vector2.Abs(new(Vector3.Dot(away, right), Vector3.Dot(away, up)));
            reach = MathF.Max(reach, half.Length());
            if (!FacesCamera) slope = MathF.Max(slope, half.X * MathF.Abs(Vector3.Dot(right, forward)) + half.Y * MathF.Abs(Vector3.Dot(up, forward)));
        }

        if (!list.Sees(at, reach)) return;
        Distance = Vector3.Dot(at - list.Camera.Position, forward);
        var (near, far) = (list.Camera.Near, list.Camera.Far);
        float counted = MathF.Max(near, Distance - Gap - slope - Nearness);
        Depth = list.Camera.Height > 0 ? (counted - near) / (far - near) * 2 - 1 : (far + near - 2 * far * near / counted) / (far - near);
        if (Distance > near) list.Panels.Add(this);
    }
}
