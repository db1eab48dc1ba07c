namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.WoodLogs;

/// <summary>
/// However a log has tumbled: on the ground it comes to lie along with the others, and on a back it lies straight. In the air it is small, as it may
/// fly before a face.
/// </summary>
public sealed class LogRest : Component
{
    private const float Lying = 0.12f, Seconds = 0.14f, Small = 0.35f, Tumbling = 0.5f, Flight = 0.3f;

    /// <summary>How all of them lie, in degrees, and how much one may lie across: a heap of spilled wood would be all that one sees.</summary>
    private const float Along = 24, Astray = 9;

    private Vector3 full;

    public required Transform Look { get; init; }
    public required ContactShade Shade { get; init; }

    protected override void OnCreated()
    {
        full = Look.LocalScale;
        Look.LocalScale = full * Tumbling;
        var log = Object.Require<WoodLogBehaviour>();
        log.Landed += Settle;
        log.Taken += Straighten;
    }

    private void Settle()
    {
        float heading = Along + Transform.Right.X * Astray;
        Look.Object.Require<MeshRenderer>().CastsShadow = false;        // hundreds may lie about, and each has its contact shade
        Look.TweenScale(full, Seconds);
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
        Look.LocalScale = full * Small;     // it grows again on his back
        Look.TweenScale(full, Flight).Ease(Ease.InCubic);
    }
}
