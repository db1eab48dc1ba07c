namespace Quandrel.Runtime;

/// <summary>A rectangle of whole pixels. It holds its lower edges, not its upper ones.</summary>
public readonly record struct RectInt(int X, int Y, int Width, int Height)
{
    public bool Contains(Vector2Int point) => point.X >= X && point.Y >= Y && point.X < X + Width && point.Y < Y + Height;
}
