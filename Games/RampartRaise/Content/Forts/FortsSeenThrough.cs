namespace Quandrel.RampartRaise.Content;

using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Lets the player be seen behind whatever has been built by now.</summary>
public sealed class FortsSeenThrough : Component
{
    private List<ConstructionBlock> _blocks = [];

    public required RampartRaiseEngine Engine { get; init; }
    public required Lookout View { get; init; }

    protected override void OnUpdate()
    {
        List<ConstructionBlock> blocks = [.. Engine.LevelForts.SelectMany(static fort => fort.Blocks)];
        if (blocks.SequenceEqual(_blocks)) return;
        _blocks = blocks;
        View.Hiding = [.. blocks.Select(static block => (block.Transform, block.Object.GetAllInChildren<MeshRenderer>()))
            .Where(static block => block.Item2.Count > 0)];
    }
}
