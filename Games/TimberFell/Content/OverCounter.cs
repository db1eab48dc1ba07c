namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Shows whoever stands close behind the mill a step farther off, where he is seen over its counter. Belongs on what is seen of him: he himself stays
/// where he is.
/// </summary>
internal sealed class OverCounter : Component
{
    /// <summary>From the middle of the mill: where its corner is, and where he is whole beside it; and how far behind it he is seen.</summary>
    private const float Corner = .9f, Beside = 1.2f, Behind = 1.5f;

    private const float PerSecond = 10;

    private MillFeel? mill;
    private float step;

    protected override void OnStarted() => mill = Scenes.Find<MillFeel>();

    protected override void OnLateUpdate()
    {
        var place = Transform.Parent!.Position;
        step = step.Nearing(mill == null ? 0 : Missing(place - mill.Transform.Position), PerSecond);
        Transform.Position = place + new Vector3(0, 0, step);
    }

    private static float Missing(Vector3 way) =>
        way.Z < 0 ? 0 : MathF.Max(0, Behind - way.Z) * Math.Clamp((Beside - MathF.Abs(way.X)) / (Beside - Corner), 0, 1);
}
