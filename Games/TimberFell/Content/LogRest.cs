namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.WoodLogs;

/// <summary>However a log has tumbled: on the ground it rolls onto its side, and on a back it lies straight.</summary>
public sealed class LogRest : Component
{
    private const float Lying = 0.12f, Seconds = 0.14f, Small = 0.35f, Flight = 0.3f;

    public required Transform Look { get; init; }
    public required ContactShade Shade { get; init; }

    protected override void OnCreated()
    {
        var log = Object.Require<WoodLogBehaviour>();
        log.Landed += Settle;
        log.Taken += Straighten;
    }

    private void Settle()
    {
        var along = Transform.Right;
        float heading = MathF.Atan2(-along.Z, along.X) * (180 / MathF.PI);
        Look.Object.Require<MeshRenderer>().CastsShadow = false;        // hundreds may lie about, and each has its contact shade
        Look.TweenRotate(new Vector3(0, heading, 0), Seconds).Ease(Ease.InQuad);
        Look.TweenMove(Transform.Position with { Y = Lying }, Seconds).Ease(Ease.InQuad);
    }

    private void Straighten()
    {
        Shade.Enabled = false;
        Look.Object.Require<MeshRenderer>().CastsShadow = true;
        Look.KillTweens();
        Look.TweenLocalRotate(Vector3.Zero, Seconds);
        Look.TweenLocalMove(Vector3.Zero, Seconds);
        var size = Look.LocalScale;     // it flies past his face, and grows again on his back
        Look.LocalScale = size * Small;
        Look.TweenScale(size, Flight).Ease(Ease.InCubic);
    }
}
