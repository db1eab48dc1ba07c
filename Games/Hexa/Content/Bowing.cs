namespace Quandrel.HexIsland;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Keeps a tree small while it stands between us and the land around the player: what he builds is to be seen, not crowns.</summary>
public sealed class Bowing : Component
{
    /// <summary>So near he is about to harvest it, and it stands upright; and so far before him and beside him it is in the way.</summary>
    private const float Beside = 1.7f, Before = .6f, Farthest = 8, Aside = 4.2f;

    private const float Small = .52f, Pace = 5, Close = .01f;

    private Transform? player;
    private float size = 1;

    /// <summary>All that is drawn of it.</summary>
    public required Transform Look { get; init; }

    protected override void OnStarted() => player = Scenes.FindTagged("Player")?.Transform;

    protected override void OnUpdate()
    {
        if (player == null) return;
        float wanted = IsInTheWay(player.Position - Transform.Position) ? Small : 1;
        if (size == wanted) return;
        size = MathF.Abs(size - wanted) < Close ? wanted : size.Nearing(wanted, Pace);
        Look.LocalScale = new(size);
    }

    private static bool IsInTheWay(Vector3 way) =>
        way.Z is > Before and < Farthest && MathF.Abs(way.X) < Aside && new Vector2(way.X, way.Z).Length() > Beside;
}
