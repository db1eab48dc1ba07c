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

    private const float MostUp = 12, PerSecond = 6;

    /// <summary>Degrees between where he looks and us: from here on he turns.</summary>
    public float Profile { get; set; } = 108;

    /// <summary>Degrees that his body turns at most.</summary>
    public float MostAside { get; init; } = 34;

    /// <summary>Who rests turns round altogether, after so many seconds; slower than this he doesn't walk.</summary>
    private const float Rests = .5f, Still = .3f, Quarter = 30, Round = 180;

    /// <summary>An animal that keeps somebody company: it goes where it looks, and faces us whenever it stands.</summary>
    public bool TurnsAtRestOnly { get; init; }

    /// <summary>Degrees that he turns his head at most; none for whoever turns so far that he faces us already.</summary>
    public float MostHead { get; init; } = 50;

    private Transform? neck;
    private float aside, restsFor;
    private Vector3 place;

    protected override void OnStarted() => neck = MostHead > 0 ? Object.FindDeep("Neck")?.Transform : null;

    protected override void OnLateUpdate()
    {
        float away = Angles3.Difference(HeadingOf(Transform.Parent!.Forward), HeadingOf(-Stage.Current.Camera.Forward));
        if (MathF.Abs(away) > Behind && aside != 0) away = MathF.CopySign(away, aside);
        var picture = OutputCamera.Main;
        bool isShownAlready = picture != null && picture.Aside is not null;
        float least = TurnsAtRestOnly ? IsResting() ? Quarter : Round : Profile, most = TurnsAtRestOnly ? Round : MostAside;
        aside = aside.Nearing(isShownAlready ? 0 : MathF.CopySign(MathF.Max(0, MathF.Abs(away) - least), away), PerSecond);
        Transform.LocalAngles = Transform.LocalAngles with { Y = Math.Clamp(aside, -most, most) };
        if (neck == null) return;
        float head = Math.Clamp(aside * MostHead / 25, -MostHead, MostHead);
        neck.LocalAngles = new(-MostUp * MathF.Abs(head) / MostHead, head, 0);
    }

    private bool IsResting()
    {
        restsFor = Vector3.Distance(place, Transform.Parent!.Position) > Still * Clock.Delta ? 0 : restsFor + Clock.Delta;
        place = Transform.Parent!.Position;
        return restsFor > Rests;
    }

    private static float HeadingOf(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
