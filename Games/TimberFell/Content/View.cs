namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones.UI;
using Quandrel.TimberFell.WoodLogs;

/// <summary>
/// The camera of the game. It steps back from a high stack, so that its top stays in the picture, looks lower while the card of the workbench
/// covers the ground, and leans to what the woodcutter is at: the tree that he fells, or the mill beside or before him.
/// </summary>
public sealed class View : Component
{
    public const float Height = 31, Distance = 15.5f;

    private const float PerLog = 0.07f, FreeLogs = 24, Pull = 2.5f, BehindCard = 1.1f;

    /// <summary>So far to the tree it goes, and at most.</summary>
    private const float ToTree = .5f, MostToTree = .45f;

    /// <summary>How far the mill may be from him, and how far the camera goes so that both are whole in the picture.</summary>
    private const float MillAside = 2.1f, MillBefore = -3.2f, MillBeyond = 1.6f, MostToMill = 1.15f;

    /// <summary>To either side of him, and before his feet, there is so much room for the middle of the mill.</summary>
    private const float RoomAside = .75f, RoomBefore = .9f;

    /// <summary>From whom it follows to the middle of the picture: before him is only grass, the wood is behind him.</summary>
    private static readonly Vector3 Ahead = new(0, 0.75f, 2.7f);

    public required VirtualCamera Shot { get; init; }
    public required WoodLogCollectionStack Stack { get; init; }

    private float away, lower;
    private Vector3 lean;
    private Facing? woodcutter;
    private MillFeel? mill;

    /// <summary>From what a camera follows to its own place.</summary>
    public static Vector3 Offset(float distance = Distance) =>
        Ahead - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(Height, 0, 0)) * distance;

    public static SceneObject Build(SceneObject body, WoodLogCollectionStack stack)
    {
        var shot = new VirtualCamera { Follow = body.Transform, FollowOffset = Offset(), FieldOfView = 27, Damping = 0.35f };
        return new("View", Offset(), new(Height, 0, 0)) { shot, new View { Shot = shot, Stack = stack } };
    }

    protected override void OnStarted() => (woodcutter, mill) = (Scenes.Find<Facing>(), Scenes.Find<MillFeel>());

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
        if (woodcutter != null && woodcutter.Felling is { } tree) return new(Math.Clamp(tree.X * ToTree, -MostToTree, MostToTree), 0, 0);
        if (mill == null) return default;
        var way = mill.Transform.Position - Shot.Follow!.Position;
        if (MathF.Abs(way.X) > MillAside || way.Z is < MillBefore or > MillBeyond) return default;
        float aside = Math.Clamp(MathF.Abs(way.X) - RoomAside, 0, MostToMill);
        return new(MathF.CopySign(aside, way.X), 0, MathF.Min(0, way.Z + RoomBefore));
    }
}
