namespace Quandrel.Jumping;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Shows the height of the meter as a bar.</summary>
public sealed class ChargeBar : Component
{
    public required Transform Meter { get; init; }
    public required BarFace Bar { get; init; }

    protected override void OnLateUpdate() => Bar.Share = Meter.LocalScale.Y;
}
