namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs on a figure. Whoever runs shows us his side, up all stairs as well, and looks over to us; whoever stands turns half to us.
/// </summary>
internal sealed class ShowsItsFace : Component
{
    /// <summary>Degrees between us and its chest, and how soon it turns. Beyond the first the head turns back to us.</summary>
    private const float Standing = 34, Running = 66, PerSecond = 9;

    /// <summary>Straight behind it both ways to us are as long, and straight before it none is needed: it keeps to its side.</summary>
    private const float Ahead = 12, Behind = 150;

    private Transform neck = null!;
    private float cheek, side = 1;

    public required Efforts Efforts { get; init; }

    protected override void OnStarted() => neck = Object.FindDeep("Neck")!.Transform;

    protected override void OnLateUpdate()
    {
        var toUs = Transform.Parent!.ToLocalDirection(Stage.Current.Camera.Position - Transform.Position);
        float aside = MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI;
        if (MathF.Abs(aside) is > Ahead and < Behind) side = aside < 0 ? -1 : 1;
        cheek = cheek.Nearing(-side * (Efforts.IsStill ? Standing : Math.Clamp(MathF.Abs(aside), Standing, Running)), PerSecond);
        Transform.LocalRotation = Angles3.ToRotation(0, aside + cheek, 0);
        neck.LocalRotation = Angles3.ToRotation(0, Math.Clamp(cheek, -Standing, Standing) - cheek, 0);
    }
}
