namespace Quandrel.Rafts.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A ring over a cannon that fills with its charge: yellow over the player's, red where a shot will come from. It is away while it would lie on the
/// hat of whoever sits before the cannon.
/// </summary>
internal sealed class ChargeRing : Component
{
    private static readonly Vector3Int OneRow = new(0, 0, 1);

    public required Cannon Cannon { get; init; }
    public required Transform Meter { get; init; }
    public required Image Filling { get; init; }
    public required CanvasGroup Look { get; init; }

    protected override void OnUpdate()
    {
        var tone = Cannon.MyRaft is var raft && raft != null && raft.PlayerRaft ? Theme.Treat : Theme.Stop;
        (Filling.Colour, Filling.Bottom, Filling.FillAmount) = (tone.Top, tone.Bottom, Meter.LocalScale.Y);
        Look.Alpha = raft != null && IsBehindSomebody(raft) ? 0 : 1;
    }

    private bool IsBehindSomebody(Raft raft)
    {
        for (int own = 0; own < raft.Blocks.Count; own++)
            for (int other = 0; other < raft.Blocks.Count && raft.Blocks[own].MyCannon == Cannon; other++)
                if (raft.Blocks[other].MyCharacter != null && raft.Blocks[other].Coordinates == raft.Blocks[own].Coordinates - OneRow) return true;

        return false;
    }
}
