/*
 * Goes through the raft's blocks in order, one for each sailor and then one for each gun, so the
 * raft must have at least Crew + Cannons of them when this starts.
 */
namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;

/// <summary>Brings the first crew and cannons aboard as soon as there is something to stand on.</summary>
internal sealed class Manning : Component
{
    public required Raft Raft { get; init; }
    public required int Crew { get; init; }
    public required int Cannons { get; init; }

    protected override void OnStarted()
    {
        for (int i = 0; i < Crew; i++)
        {
            var template = Raft.PlayerRaft && i == 0 ? Flotsam.Captain : Flotsam.Sailor;
            Raft.TryPickupCharacter(template.Create(Raft.Blocks[i].Transform.Position, System.Numerics.Quaternion.Identity));
        }

        // With a crew of 2 and one cannon, the gun goes to block 2.
        for (int i = 0; i < Cannons; i++)
            Raft.TryPickupCannon(Flotsam.Gun.Create(Raft.Blocks[Crew + i].Transform.Position, System.Numerics.Quaternion.Identity),
                Raft.Blocks[Crew + i]);
    }
}
