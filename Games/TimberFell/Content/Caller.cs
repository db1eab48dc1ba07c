namespace Quandrel.TimberFell.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.TriggerZones;
using R3;

/// <summary>Tells whoever carries wood where it is wanted, until he has brought some.</summary>
public sealed class Caller : Component
{
    private const float PerSecond = 9;

    private MillFeel? mill;
    private WaypointGuideTarget? bench;
    private bool hasSome, isFull;

    private bool IsLedToBench => bench != null && bench.IsActive.CurrentValue;

    private bool IsCalling => mill != null && !hasSome && mill.Stack.Count.CurrentValue > 0;

    public static SceneObject Build()
    {
        var group = new CanvasGroup { BlocksTouches = false };
        return new("Call", new(0, 0.95f, 0), scale: 0)
        {
            new Caller(), new WorldPanel { Nearness = 2 }, new BelowCounters { Group = group },
            new SceneObject("Bubble", RectTransform.At(Anchor.Centre, Anchor.Bottom, 0, 0, 178, 104))
            {
                group, new BubbleFace { Radius = 28 }, Widgets.Text(RectTransform.Fill(8, 10, 8, 8), "Bring me\nwood!", Theme.Plain(36)),
            },
        };
    }

    /// <summary>
    /// The same for who cannot see the mill from where he is. With a full load an arrow leads there, and while one leads to the workbench nothing
    /// is said: there is one way at a time.
    /// </summary>
    public static SceneObject FromAfar() =>
        HintLine.While(static () => Scenes.Find<Caller>() is { IsCalling: true, isFull: false, IsLedToBench: false } ? "To the saw mill!" : "");

    protected override void OnStarted()
    {
        mill = Scenes.Find<MillFeel>();
        bench = Scenes.Find<TriggerZonesEngine>()?._upgradeZoneWaypointGuideTarget;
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
