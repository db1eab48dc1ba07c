namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Opens the picture as far as it takes to show the player's raft whole, and the one that is near enough to fight it.</summary>
internal sealed class WideEnough : Component
{
    private const float Every = .2f, Widest = 42, PerSecond = 2.2f, Near = 6.5f, Half = .62f, Head = 1.5f, Degrees = 180 / MathF.PI;

    private static readonly Vector3 Up = Vector3.Cross(BargeScene.Forward, Vector3.UnitX);

    private float narrow, wanted, next;

    public required VirtualCamera Shot { get; init; }

    protected override void OnCreated() => wanted = narrow = Shot.FieldOfView;

    protected override void OnUpdate()
    {
        if (Clock.Time >= next) Measure();
        Shot.FieldOfView = Shot.FieldOfView.Nearing(wanted, PerSecond);
    }

    private void Measure()
    {
        next = Clock.Time + Every;
        var rafts = Scenes.FindAll<RaftBehaviour>();
        if (Shot.Follow is not { } followed || followed.Object == null || rafts.Find(static raft => raft.IsPlayerRaft) is not { } player) return;
        var eye = followed.Position + Shot.FollowOffset;
        float most = 0;
        foreach (var raft in rafts)
            if (raft == player || Vector3.Distance(raft.Transform.Position, player.Transform.Position) < Near)
                foreach (var piece in raft.Pieces) most = MathF.Max(most, Slope(piece.Transform.Position - eye));
        wanted = Math.Clamp(MathF.Atan(most) * 2 * Degrees, narrow, Widest);
    }

    /// <summary>How steeply one looks past it, as the picture's upper edge would.</summary>
    private static float Slope(Vector3 way)
    {
        float far = Vector3.Dot(way, BargeScene.Forward), aside = (MathF.Abs(way.X) + Half) * GameView.Height / GameView.Width;
        float up = Vector3.Dot(way, Up);
        return MathF.Max(aside, MathF.Max(-up + Half, up + Head)) / far;
    }
}
