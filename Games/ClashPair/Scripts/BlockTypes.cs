namespace Quandrel.ClashPair;

using Quandrel.Runtime;

/// <summary>A kind of ground, and how often it comes.</summary>
public sealed class BlockTypes(Template<Block> block, float spawnChange)
{
    public Template<Block> block = block;
    public float spawnChange = spawnChange;
}
