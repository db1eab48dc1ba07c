namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Holds a name over the middle of the last row of a raft: anywhere else it would lie on the faces of those behind.</summary>
internal sealed class OverCrew : Component
{
    public required Raft Raft { get; init; }
    public required float Height { get; init; }

    protected override void OnUpdate()
    {
        if (Raft.Blocks.Count == 0) return;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var block in Raft.Blocks)
        {
            var place = block.Transform.Position;
            (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
        }

        Transform.Position = new((low.X + high.X) / 2, Raft.Transform.Position.Y + Height, high.Z);
    }
}
