namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Flat bands that turn their broad side to the camera; all of a picture go in one draw call.</summary>
public sealed class RibbonList
{
    private RibbonCorner[] corners = new RibbonCorner[96];
    private Vector3 left, right;
    private Rgba colour;
    private bool open;

    public int Count { get; private set; }

    /// <summary>Three corners a triangle.</summary>
    public ReadOnlySpan<RibbonCorner> Corners => corners.AsSpan(0, Count);

    /// <summary>Starts a new band: the next edge joins nothing.</summary>
    public void Cut() => open = false;

    /// <summary>The next cross edge of the present band: its middle, where the band leads, its width and colour.</summary>
    public void Edge(Vector3 middle, Vector3 along, Vector3 toCamera, float width, Rgba tint)
    {
        var across = Vector3.Cross(along, toCamera);
        float length = across.Length();
        if (length > 1e-6f) across *= width / 2 / length;
        Vector3 a = middle - across, b = middle + across;
        if (open)
        {
            if (Count + 6 > corners.Length) Array.Resize(ref corners, corners.Length * 2);
            Add(left, colour);
            Add(right, colour);
            Add(b, tint);
            Add(left, colour);
            Add(b, tint);
            Add(a, tint);
        }

        (left, right, colour, open) = (a, b, tint, true);
    }

    internal void Clear() => (Count, open) = (0, false);

    private void Add(Vector3 position, Rgba tint) => corners[Count++] = new() { Position = position, Colour = tint };
}
