namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Actors don't turn their backs on those who watch. Belongs on what a puppet stands in: when he faces away from us, he is seen from the side all the
/// same, and looks round.
/// </summary>
public sealed class PlaysToUs : Component
{
    /// <summary>Degrees between where he looks and us: from here on he turns, and from here on it is as near the other way round.</summary>
    private const float Profile = 108, Behind = 150;

    private const float MostAside = 34, MostUp = 12, PerSecond = 6;

    /// <summary>Degrees that he turns his head at most.</summary>
    public float MostHead { get; init; } = 50;

    private Transform? neck;
    private float aside;

    protected override void OnStarted() => neck = Object.FindDeep("Neck")?.Transform;

    protected override void OnLateUpdate()
    {
        float away = Angles3.Difference(HeadingOf(Transform.Parent!.Forward), HeadingOf(-Stage.Current.Camera.Forward));
        if (MathF.Abs(away) > Behind && aside != 0) away = MathF.CopySign(away, aside);
        var picture = OutputCamera.Main;
        bool isShownAlready = picture != null && picture.Aside is not null;
        aside = aside.Nearing(isShownAlready ? 0 : MathF.CopySign(MathF.Max(0, MathF.Abs(away) - Profile), away), PerSecond);
        Transform.LocalAngles = new(0, Math.Clamp(aside, -MostAside, MostAside), 0);
        if (neck == null) return;
        float head = Math.Clamp(aside * MostHead / 25, -MostHead, MostHead);
        neck.LocalAngles = new(-MostUp * MathF.Abs(head) / MostHead, head, 0);
    }

    private static float HeadingOf(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
