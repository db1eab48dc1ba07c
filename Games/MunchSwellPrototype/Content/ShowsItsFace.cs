namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets an eater who goes away from us look aside, so that one sees what he has between his teeth. He goes where he likes.</summary>
internal sealed class ShowsItsFace : Component
{
    /// <summary>How soon he turns.</summary>
    private const float PerSecond = 9;

    /// <summary>Degrees between his nose and us at most.</summary>
    public float Most { get; init; } = 30;

    private float cheek, side = 1;

    protected override void OnLateUpdate()
    {
        var toUs = Transform.Parent!.ToLocalDirection(Stage.Current.Camera.Position - Transform.Position);
        float aside = MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI;
        if (MathF.Abs(aside) < 150) side = aside < 0 ? -1 : 1;      // straight ahead he stays on the side on which he is
        cheek = cheek.Nearing(-side * MathF.Min(MathF.Abs(aside), Most), PerSecond);
        Transform.LocalRotation = Angles3.ToRotation(0, aside + cheek, 0);
    }
}
