namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Whoever is hurled off his wall reels through the air with crosses for eyes, and always shows us his face.</summary>
internal sealed class Hurled : Component
{
    private const float Reeling = 32, Period = .55f;

    private float since;

    public required MeshRenderer Look { get; init; }
    public required MeshRecipe Beaten { get; init; }

    /// <summary>What he sits on goes with the wall.</summary>
    private bool Flies => Transform.Parent is { Parent: null };

    protected override void OnLateUpdate()
    {
        if (!Flies) return;
        if (since == 0) Look.Mesh = Beaten.Mesh;
        since += Clock.Delta;
        var toUs = Stage.Current.Camera.Position - Transform.Position;
        Transform.Rotation = Angles3.ToRotation(0, MathF.Atan2(-toUs.X, -toUs.Z) * 180 / MathF.PI, Reeling * MathF.Sin(since / Period * MathF.Tau));
    }
}
