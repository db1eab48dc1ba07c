namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones.UI;
using Quandrel.TimberFell.WoodLogs;

/// <summary>
/// The camera of the game. It steps back from a high stack, so that its top stays in the picture, and looks lower while the card of the workbench
/// covers the ground.
/// </summary>
public sealed class View : Component
{
    public const float Height = 31, Distance = 15.5f;

    private const float PerLog = 0.07f, FreeLogs = 24, Pull = 2.5f, BehindCard = 2.3f;

    /// <summary>From whom it follows to the middle of the picture: before him is only grass, the wood is behind him.</summary>
    private static readonly Vector3 Ahead = new(0, 0.75f, 2.7f);

    public required VirtualCamera Shot { get; init; }
    public required WoodLogCollectionStack Stack { get; init; }

    private float away, lower;

    /// <summary>From what a camera follows to its own place.</summary>
    public static Vector3 Offset(float distance = Distance) =>
        Ahead - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(Height, 0, 0)) * distance;

    public static SceneObject Build(SceneObject body, WoodLogCollectionStack stack)
    {
        var shot = new VirtualCamera { Follow = body.Transform, FollowOffset = Offset(), FieldOfView = 27, Damping = 0.35f };
        return new("View", Offset(), new(Height, 0, 0)) { shot, new View { Shot = shot, Stack = stack } };
    }

    protected override void OnUpdate()
    {
        float wanted = MathF.Max(0, Stack.Count.CurrentValue - FreeLogs) * PerLog;
        away = away.Nearing(wanted, Pull);
        lower = lower.Nearing(Scenes.Find<UpgradeUIRoot>() != null ? BehindCard : 0, Pull);
        Shot.FollowOffset = Offset(Distance + away) - new Vector3(0, lower, 0);
    }
}
