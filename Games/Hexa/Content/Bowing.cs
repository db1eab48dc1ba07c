namespace Quandrel.HexIsland;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Keeps something tall small while it stands between us and the player, or the land around him: he and what he builds are to be seen, not crowns.
/// </summary>
public sealed class Bowing : Component
{
    private const float Before = .3f;

    private const float Pace = 7, Close = .01f;

    private Transform? player;
    private float size = 1;

    /// <summary>All that is drawn of it.</summary>
    public required Transform Look { get; init; }

    /// <summary>How much of it is left then.</summary>
    public float Small { get; init; } = .52f;

    /// <summary>Farther before him or beside him it hides nothing that matters.</summary>
    public float Farthest { get; init; } = 8;

    public float Aside { get; init; } = 4.2f;

    protected override void OnStarted() => player = Scenes.FindTagged("Player")?.Transform;

    protected override void OnUpdate()
    {
        if (player == null) return;
        float wanted = IsInTheWay(player.Position - Transform.Position) ? Small : 1;
        if (size == wanted) return;
        size = MathF.Abs(size - wanted) < Close ? wanted : size.Nearing(wanted, Pace);
        Look.LocalScale = new(size);
    }

    private bool IsInTheWay(Vector3 way) => way.Z > Before && MathF.Abs(way.X) < Aside && new Vector2(way.X, way.Z).Length() < Farthest;
}
