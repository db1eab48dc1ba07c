namespace Quandrel.ClashPair;

using Quandrel.Runtime;

/// <summary>A piece that can walk: the players' own, and the enemies that fill the board.</summary>
public sealed class Character : Prop
{
    /// <summary>The line that was drawn for it, its own cell first.</summary>
    public readonly List<Cell> movePath = [];

    /// <summary>It is between two cells.</summary>
    public bool busy;

    /// <summary>Shown while its side may choose it.</summary>
    public SceneObject? selectableIndicator;
}
