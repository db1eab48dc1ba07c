namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.TriggerZones;
using Quandrel.TimberFell.UI;
using Quandrel.TimberFell.WoodLogs;
using R3;

/// <summary>Tells whoever carries wood where it is wanted, until he has brought some.</summary>
public sealed class Caller : Component
{
    /// <summary>What shows the way to the mill.</summary>
    public const string Way = "Way To The Mill";

    private const float PerSecond = 9;

    /// <summary>Whoever has logs so near picks them up first.</summary>
    private const float Around = 2.5f;

    private MillFeel? mill;
    private TriggerZonesEngine? zones;
    private GateFeel? gate;
    private WoodLogsEngine? logs;
    private bool hasSome, isFull;

    private bool IsLedToBench => zones != null && zones._upgradeZoneWaypointGuideTarget.IsActive.CurrentValue;

    private bool IsCalling => mill != null && !hasSome && !mill.IsSelling && mill.Stack.Count.CurrentValue > 0;

    /// <summary>Some is sold, no arrow leads anywhere, and the gate is still shut.</summary>
    private bool WantsMore => hasSome && !isFull && mill != null && !mill.IsSelling && gate != null && !gate.IsPassed && !IsLedToBench
        && zones != null && zones.LevelProgress < 1;

    public static SceneObject Build()
    {
        var group = new CanvasGroup { BlocksTouches = false };
        return new("Call", new(0, 0.95f, 0), scale: 0)
        {
            new Caller(), new WorldPanel { Nearness = 2 }, new BelowCounters { Group = group, Half = .12f },
            new SceneObject("Bubble", RectTransform.At(Anchor.Centre, Anchor.Bottom, 0, 0, 212, 96))
            {
                group, new BubbleFace { Radius = 28 }, Widgets.Icon(RectTransform.At(Anchor.Left, 6, 2, 78, 78), "Log"),
                Widgets.Icon(RectTransform.At(Anchor.Centre, 1, 0, 36, 36), "Next"),
                Widgets.Icon(RectTransform.At(Anchor.Right, -6, 2, 78, 78), "Bill"),
            },
        };
    }

    /// <summary>
    /// The same for who cannot see the mill from where he is. With a full load an arrow leads there, and while one leads to the workbench nothing
    /// is said: there is one way at a time. After his first sale he is told what it was good for, and led to where it is done; whoever goes on
    /// felling has understood.
    /// </summary>
    public static IEnumerable<SceneObject> FromAfar(Transform walker)
    {
        const string more = "Sawn wood opens the gate!";
        Caller? caller = null;
        yield return HintLine.While(() => Place() is null ? "" : "To the saw mill!");
        yield return new SceneObject(Way)
        {
            new WayOut { Walker = walker, Place = () => Place() ?? (IsToldMore() ? Mill() : null), IsThere = IsWhole, Size = .75f, Away = 2 },
        };
        yield return HintLine.While(() =>
        {
            if (!IsToldMore()) return "";
            if (Scenes.Find<Facing>() is { IsChopping: true }) Told.Note(more);
            return more;
        });

        // until then its bubble doesn't show, either
        static bool IsWhole(Vector3 mill) => WayOut.IsSeen(mill - Vector3.UnitX) && WayOut.IsSeen(mill + Vector3.UnitX);

        // each level brings its own
        Caller? Here()
        {
            if (caller == null) caller = Scenes.Find<Caller>();
            return caller;
        }

        Vector3? Place() => Here() is { IsCalling: true, isFull: false, IsLedToBench: false } here && !here.IsLying(walker.Position) ? Mill() : null;

        Vector3? Mill() => Here() is { mill: { } mill } ? mill.Transform.Position : null;

        bool IsToldMore() => !Told.Knows(more) && Here() is { WantsMore: true } && Scenes.Find<LevelRewardsUIRoot>() == null
            && Scenes.Find<Facing>() is { IsRiding: false };
    }

    private bool IsLying(Vector3 around) => logs != null && LyingWood.IsAmong(logs.Object.Children, around, Around);

    protected override void OnStarted()
    {
        logs = Scenes.Find<WoodLogsEngine>();
        mill = Scenes.Find<MillFeel>();
        zones = Scenes.Find<TriggerZonesEngine>();
        gate = Scenes.Find<GateFeel>();
        if (mill != null) mill.Stack.IsFull.Subscribe(now => isFull = now).RegisterTo(DestroyToken);
    }

    protected override void OnUpdate()
    {
        if (mill == null) return;
        hasSome |= mill.IsSelling;
        float wanted = IsCalling ? 1 : 0;
        Transform.LocalScale = new(Transform.LocalScale.X.Nearing(wanted, PerSecond));
    }
}
