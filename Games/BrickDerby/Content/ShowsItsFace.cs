namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>Belongs on a figure: wherever it runs, and up all stairs, one sees its face from half in front.</summary>
internal sealed class ShowsItsFace : Component
{
    /// <summary>Degrees between its nose and us at most, and how soon it turns.</summary>
    private const float Most = 34, PerSecond = 9;

    private const float Behind = 150;

    private float cheek, side = 1;

    protected override void OnLateUpdate()
    {
        var toUs = Transform.Parent!.ToLocalDirection(Stage.Current.Camera.Position - Transform.Position);
        float aside = MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI;
        if (MathF.Abs(aside) < Behind) side = aside < 0 ? -1 : 1;      // straight behind it both ways are as long
        cheek = cheek.Nearing(-side * MathF.Min(MathF.Abs(aside), Most), PerSecond);
        Transform.LocalRotation = Angles3.ToRotation(0, aside + cheek, 0);
    }
}
