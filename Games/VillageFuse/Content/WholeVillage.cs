namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Steps back while the first village grows, so that each of its houses is whole in the picture.</summary>
internal sealed class WholeVillage : Component
{
    private const float Eaves = .78f, Roof = 1.3f, Pace = 1.4f, BetweenLooks = .25f, Farthest = 2.6f;

    /// <summary>When the storm has taken every house, the picture is about who is left.</summary>
    private const float Bereft = .74f, Gone = .5f;

    /// <summary>The farther it stands back, the farther up it looks: above the village there is more to see than water.</summary>
    private const float LooksUp = 4;

    private Vector3 near, ahead;
    private float nextLook, wanted = 1, zoom = 1;

    public required VillageFuseEngine Engine { get; init; }
    public required VirtualCamera Camera { get; init; }
    public required Mood Air { get; init; }

    protected override void OnStarted() => (near, ahead) = (Camera.FollowOffset, (-Camera.FollowOffset with { Y = 0 }).Direction() * LooksUp);

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + BetweenLooks;
            float way = near.Length(), nearer = Vector3.Dot(ahead, -near) / way;
            float distance = FindDistance();
            wanted = distance == 0 && Engine.HouseCount > 0 ? Bereft : Math.Clamp((distance - nearer) / (way - nearer), 1, Farthest);
        }

        zoom = zoom.Nearing(wanted, Pace);
        (Camera.FollowOffset, Air.Scale) = (near * zoom + ahead * (zoom - 1), zoom);
    }

    /// <summary>From where the outermost house is seen up to its eaves, and the highest one up to its roof.</summary>
    private float FindDistance()
    {
        var turn = Camera.Transform.Rotation;
        Vector3 right = Vector3.Transform(Vector3.UnitX, turn), up = Vector3.Transform(Vector3.UnitY, turn),
            forward = Vector3.Transform(Vector3.UnitZ, turn);
        float steep = MathF.Tan(Camera.FieldOfView / 2 * MathF.PI / 180), slope = steep * GameView.Size.X / GameView.Size.Y, distance = 0;
        foreach (var block in Engine.Blocks)
        {
            if (block.House == null || block.Transform.LocalScale.X < Gone) continue;
            var way = block.Transform.Position - Camera.Follow!.Position;
            float room = MathF.Max((MathF.Abs(Vector3.Dot(way, right)) + Eaves) / slope, (Vector3.Dot(way, up) + Roof) / steep);
            distance = MathF.Max(distance, room - Vector3.Dot(way, forward));
        }

        return distance;
    }
}
