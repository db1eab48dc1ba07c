namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Holds the player's name before the feet of whoever leads his raft: over his head it would lie on the one who sits behind him.</summary>
internal sealed class BeforeCaptain : Component
{
    /// <summary>He sits in the first row, so that this is before the raft's edge.</summary>
    private static readonly Vector3 Place = new(0, .2f, -.72f);

    public required Raft Raft { get; init; }

    protected override void OnUpdate()
    {
        if (Raft.Crew.Count == 0) return;
        var captain = Raft.Crew[0].Transform.Position;
        Transform.Position = captain with { Y = Raft.Transform.Position.Y } + Place;
    }
}
