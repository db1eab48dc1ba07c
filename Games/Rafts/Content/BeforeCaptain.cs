namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;

/// <summary>Holds the player's name over whoever leads his raft, however it has grown.</summary>
internal sealed class OverCaptain : Component
{
    public required Raft Raft { get; init; }
    public required float Height { get; init; }

    protected override void OnUpdate()
    {
        if (Raft.Crew.Count == 0) return;
        var captain = Raft.Crew[0].Transform.Position;
        Transform.Position = captain with { Y = Raft.Transform.Position.Y + Height };
    }
}
