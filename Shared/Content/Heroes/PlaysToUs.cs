namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// <see cref="GlancesBack"/> for whatever has no joints to turn, as animals have none: belongs on what it stands in. When it faces away from us, it
/// is seen from the side all the same, and looks round if it can.
/// </summary>
public sealed class PlaysToUs : Component
{
    /// <summary>From so many degrees between where he looks and us it is as near the other way round.</summary>
    private const float Behind = 150;

    /// <summary>Once his body has turned by so many degrees, his head has turned as far as it can.</summary>
    private const float Turned = 25;

    private const float MostUp = 12, PerSecond = 9;

    /// <summary>Who rests turns round altogether, after so many seconds; slower than this he doesn't walk.</summary>
    private const float Rests = .15f, Still = .3f, Quarter = 30, Round = 180, InProfile = 84;

    private Transform? neck;
    private float aside, restsFor;
    private Vector3 place;

    /// <summary>Degrees between where he looks and us: from here on he turns.</summary>
    public float Profile { get; set; } = 108;

    /// <summary>Degrees that his body turns at most.</summary>
    public float MostAside { get; init; } = 34;

    /// <summary>Degrees that he turns his head at most; none for whoever turns so far that he faces us already.</summary>
    public float MostHead { get; init; } = 50;

    /// <summary>An animal that keeps somebody company: it never shows us only its back, and faces us whenever it stands.</summary>
    public bool TurnsAtRestOnly { get; init; }

    protected override void OnStarted() => neck = MostHead > 0 ? Object.FindDeep("Neck")?.Transform : null;

    protected override void OnLateUpdate()
    {
        float away = Angles3.Difference(HeadingOf(Transform.Parent!.Forward), HeadingOf(-Stage.Current.Camera.Forward));
        if (MathF.Abs(away) > Behind && aside != 0) away = MathF.CopySign(away, aside);
        var (least, most) = !TurnsAtRestOnly ? (Profile, MostAside) : IsResting() ? (Quarter, Round) : (InProfile, InProfile);
        aside = aside.Nearing(GlancesBack.IsShownAlready ? 0 : MathF.CopySign(MathF.Max(0, MathF.Abs(away) - least), away), PerSecond);
        Transform.LocalAngles = Transform.LocalAngles with { Y = Math.Clamp(aside, -most, most) };
        if (neck == null) return;
        float left = MathF.Min(MostHead, MathF.Max(0, MathF.Abs(away) - MathF.Abs(aside)));       // to us, and not past us
        float head = Math.Clamp(aside * MostHead / Turned, -left, left);
        neck.LocalAngles = new(-MostUp * MathF.Abs(head) / MostHead, head, 0);
    }

    private bool IsResting()
    {
        var now = Transform.Parent!.Position;
        restsFor = Vector3.Distance(place, now) > Still * Clock.Delta ? 0 : restsFor + Clock.Delta;
        place = now;
        return restsFor > Rests;
    }

    private static float HeadingOf(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
