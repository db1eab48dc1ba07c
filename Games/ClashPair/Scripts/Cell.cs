namespace Quandrel.ClashPair;

using Quandrel.Runtime;

/// <summary>A place of the board: the ground there, and who stands on it.</summary>
public sealed class Cell : Component
{
    /// <summary>x and y on the board; z is 0.</summary>
    public Vector3Int coordinates;

    public Block? block;
    public Prop? prop;
}
