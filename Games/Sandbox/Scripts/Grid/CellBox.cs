namespace SandBox;

using Quandrel.Runtime;

/// <summary>The cells of a box, by number: whole columns first, from their lowest cell up.</summary>
public readonly record struct CellBox(Vector3Int Origin, Vector3Int Size)
{
    public int Count => Size.X * Size.Y * Size.Z;

    public Vector3Int this[int number] =>
        new(Origin.X + number / (Size.Y * Size.Z), Origin.Y + number / Size.Z % Size.Y, Origin.Z + number % Size.Z);
}
