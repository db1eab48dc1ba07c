namespace Quandrel.ClashPair;

using Quandrel.Runtime;

/// <summary>Draws a soft ribbon through the cells of a line.</summary>
public sealed class LineRenderer : Component
{
    private const int PerCell = 6;
    private const float FadeSeconds = .25f;

    /// <summary>The lowest first; each with its height over the ground and its width.</summary>
    public required (LineShape Shape, float Height, float Width)[] Bands { get; init; }

    /// <summary>How a curve runs through points.</summary>
    public required Func<int, System.Numerics.Vector3[], System.Numerics.Vector3[]> Curve { get; init; }

    public void Clear()
    {
        foreach (var (shape, _, _) in Bands) shape.SetPoints();
    }

    public void Show(IReadOnlyList<Cell> cells)
    {
        var places = cells.Select(static cell => cell.Transform.Position).ToArray();
        var way = places.Length < 2 ? places : Curve(PerCell, places);
        foreach (var (shape, height, _) in Bands) shape.SetPoints(Array.ConvertAll(way, place => place with { Y = place.Y + height }));
    }

    public void FadeIn() => Fade(1);

    public void FadeOff() => Fade(0);

    private void Fade(float to)
    {
        this.KillTweens();
        foreach (var (shape, _, width) in Bands) Tweens.Number(shape.Width, width * to, FadeSeconds, value => shape.Width = value).For(this);
    }
}
