namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A ring on a cannon that fills with its charge: yellow on the player's, red where a shot will come from.</summary>
internal sealed class ChargeRing : Component
{
    /// <summary>Over the barrel: higher up it would lie on the face of whoever sits behind the cannon.</summary>
    private const float Above = .14f;

    public required Cannon Cannon { get; init; }
    public required Transform Meter { get; init; }
    public required Image Filling { get; init; }

    /// <summary>What it lies on.</summary>
    public required Transform Barrel { get; init; }

    protected override void OnUpdate()
    {
        var tone = Cannon.MyRaft is var raft && raft != null && raft.PlayerRaft ? Theme.Treat : Theme.Stop;
        (Filling.Colour, Filling.Bottom, Filling.FillAmount) = (tone.Top, tone.Bottom, Meter.LocalScale.Y);
        Transform.Position = Barrel.Position + Above * Vector3.UnitY;
    }
}
