namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones.UI;
using Quandrel.TimberFell.WoodLogs;

/// <summary>
/// The camera of the game. It steps back from a high stack, so that its top stays in the picture, looks lower while the card of the workbench
/// covers the ground, and leans to what the woodcutter is at: the tree that he fells, the mill or the bench.
/// </summary>
public sealed class View : Component
{
    public const float Height = 39, Distance = 23.6f;

    private const float PerLog = 0.07f, FreeLogs = 24, Pull = 2.5f, BehindCard = 1.5f;

    /// <summary>So much of the way to what he is at it goes.</summary>
    private const float ToTree = .4f, ToStation = .5f;

    /// <summary>How far mill and bench may be from him to be in the picture with him, and how much room there is for them before his feet.</summary>
    private const float Aside = 2.6f, Before = -3.2f, Beyond = 2.4f, RoomBefore = .9f;

    /// <summary>From whom it follows to the middle of the picture: more is seen of the wood beyond him than of what lies before him.</summary>
    private static readonly Vector3 Ahead = new(0, 0.75f, 2.3f);

    public required VirtualCamera Shot { get; init; }
    public required WoodLogCollectionStack Stack { get; init; }

    private float away, lower;
    private Vector3 lean;
    private Facing? woodcutter;
    private Places? places;

    /// <summary>From what a camera follows to its own place.</summary>
    public static Vector3 Offset(float distance = Distance) =>
        Ahead - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(Height, 0, 0)) * distance;

    public static SceneObject Build(SceneObject body, WoodLogCollectionStack stack)
    {
        var shot = new VirtualCamera { Follow = body.Transform, FollowOffset = Offset(), FieldOfView = 27, Damping = 0.35f };
        return new("View", Offset(), new(Height, 0, 0)) { shot, new View { Shot = shot, Stack = stack } };
    }

    protected override void OnStarted() => (woodcutter, places) = (Scenes.Find<Facing>(), Scenes.Find<Places>());

    protected override void OnUpdate()
    {
        float wanted = MathF.Max(0, Stack.Count.CurrentValue - FreeLogs) * PerLog;
        away = away.Nearing(wanted, Pull);
        lower = lower.Nearing(Scenes.Find<UpgradeUIRoot>() != null ? BehindCard : 0, Pull);
        lean = lean.Nearing(Lean(), Pull);
        Shot.FollowOffset = Offset(Distance + away) - new Vector3(0, lower, 0) + lean;
    }

    private Vector3 Lean()
    {
        if (woodcutter == null) return default;
        var at = woodcutter.Transform.Position;
        if (woodcutter.Tree is { } tree) return new((tree.X - at.X) * ToTree, 0, 0);
        if (places == null) return default;
        foreach (var station in (ReadOnlySpan<Transform>)[places.Mill, places.Bench])
        {
            var way = station.Position - at;
            if (MathF.Abs(way.X) > Aside || way.Z is < Before or > Beyond) continue;
            return new(way.X * ToStation, 0, MathF.Min(0, way.Z + RoomBefore));
        }

        return default;
    }
}
