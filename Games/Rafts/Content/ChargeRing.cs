namespace Quandrel.Rafts.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A ring over a cannon that fills with its charge: yellow over the player's, red where a shot will come from.</summary>
internal sealed class ChargeRing : Component
{
    public required Cannon Cannon { get; init; }
    public required Transform Meter { get; init; }
    public required Image Filling { get; init; }

    protected override void OnUpdate()
    {
        var tone = Cannon.MyRaft is var raft && raft != null && raft.PlayerRaft ? Theme.Treat : Theme.Stop;
        (Filling.Colour, Filling.Bottom, Filling.FillAmount) = (tone.Top, tone.Bottom, Meter.LocalScale.Y);
    }
}
