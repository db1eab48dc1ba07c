namespace Quandrel.GrillRush.Content;

using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;

/// <summary>Lets the ground at which one pays glow as long as the player stands on it: his own body hides from him where its edge is.</summary>
internal sealed class Underfoot : Component
{
    private const float PerSecond = 14;

    private float share;

    public required UnlockUIBehaviour Spot { get; init; }
    public required MeshRenderer Ground { get; init; }
    public required Rgba Usual { get; init; }
    public required Rgba Entered { get; init; }

    protected override void OnUpdate()
    {
        share = share.Nearing(Spot.IsEntered ? 1 : 0, PerSecond);
        Ground.Colour = Rgba.Lerp(Usual, Entered, share);
    }
}
