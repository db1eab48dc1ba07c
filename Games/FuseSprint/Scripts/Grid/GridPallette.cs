namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>All that can be put onto a grid.</summary>
public sealed class GridPallette
{
    public required Template<Item>[] Items;
}
