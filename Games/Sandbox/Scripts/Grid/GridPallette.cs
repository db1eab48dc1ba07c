namespace SandBox;

using Quandrel.Runtime;

/// <summary>The kinds of blocks that can be placed, collected and counted. Their names are those of their objects, and begin with "Block ".</summary>
public sealed class GridPallette
{
    public Template<Block>[] Blocks { get; set; } = [];
}
