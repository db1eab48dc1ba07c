namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>One place of a grid, with what stands on it.</summary>
public sealed class Cell : Component
{
    public Vector3Int coordinates;
    public Ground? ground;

    /// <summary>Of a stack, the lowest one.</summary>
    public Item? item;

    /// <summary>The stack, from below.</summary>
    public List<Item> items = [];

    public bool locked;
    public string unlockID = "";
}
