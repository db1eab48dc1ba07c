namespace Quandrel.BargeBrawl.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A ring over a cannon that fills with its charge: yellow over the player's, red where a shot will come from.</summary>
internal sealed class ChargeDial : Component
{
    private const float LeastCharge = .02f, PopSpeed = 9;

    public required Cannon Cannon { get; init; }

    /// <summary>As high as the cannon is charged.</summary>
    public required Transform Meter { get; init; }

    public required Image Filling { get; init; }

    /// <summary>Wears the colour of the crew.</summary>
    public required MeshRenderer Carriage { get; init; }

    protected override void OnStarted()
    {
        var tone = Cannon.IsOnPlayerRaft ? Theme.Treat : Theme.Stop;
        (Filling.Colour, Filling.Bottom) = (tone.Top, tone.Bottom);
        if (Object.GetInParents<IRaft>() is { } raft) Carriage.Colour = raft.CharacterMaterial.Colour;
        Transform.LocalScale = default;
    }

    protected override void OnUpdate()
    {
        float charge = Meter.LocalScale.Y, size = Transform.LocalScale.X, wanted = charge > LeastCharge && !Cannon.IsDying ? 1 : 0;
        Filling.FillAmount = charge;
        Transform.LocalScale = new(size + (wanted - size) * Clock.Share(PopSpeed));
    }
}
