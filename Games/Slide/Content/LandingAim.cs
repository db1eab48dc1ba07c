namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Slide;

/// <summary>A ring on the water where the flume will catch the player if he flies on as he does. Where there is none, he had better turn.</summary>
public sealed class LandingAim : Component
{
    private const float Step = .1f, Farthest = 4, LeastFlight = 1, CatchAbove = 1, CatchLength = 2, Size = 5.4f, Flat = .45f, Over = .2f, Soft = 14;

    /// <summary>So near to him it has shrunk to nothing, and so far away it has its full size.</summary>
    private const float Closed = 3, Open = 12;

    public required SlidePlayerController Rider { get; init; }

    private readonly SceneObject ring = new("Landing Ring", new Transform { LocalScale = default }) { Shining() };
    private float size;

    /// <summary>The flume will catch him as he flies.</summary>
    public bool HasFound { get; private set; }

    protected override void OnStarted() => Object.Scene!.Add(ring);

    protected override void OnUpdate()
    {
        HasFound = Rider.flying && Rider.active && !Rider.IsLost && Find(out var hit) && Place(hit);
        size = HasFound ? size.Nearing(Size * Near(), Soft) : 0;
        float swollen = size * (1 + .1f * MathF.Sin(Clock.Time * 9));
        ring.Transform.LocalScale = new(swollen, swollen * Flat, swollen);
    }

    /// <summary>It closes around him as he comes down, and never stands before him.</summary>
    private float Near() => Math.Clamp((Vector3.Distance(ring.Transform.Position, Rider.Transform.Position) - Closed) / (Open - Closed), 0, 1);

    private static MeshRenderer Shining()
    {
        var shown = Play.Ring.Airy(Palette.Yellow);
        shown.Material.Glow = .7f;
        return shown;
    }

    private bool Place(CastHit hit)
    {
        ring.Transform.Position = hit.Point + hit.Normal * Over;
        ring.Transform.Rotation = Angles3.Look(Vector3.Cross(Rider.Transform.Right, hit.Normal), hit.Normal);
        return true;
    }

    /// <summary>Goes ahead of him on his way, as he would himself.</summary>
    private bool Find(out CastHit hit)
    {
        var way = Rider.Transform.Forward * Rider.flySpeed - new Vector3(0, Rider.fallSpeed, 0);
        for (float t = MathF.Max(0, LeastFlight - Rider.time); t < Farthest; t += Step)
            if (Physics.Raycast(Rider.Transform.Position + way * t + new Vector3(0, CatchAbove, 0), -Vector3.UnitY, out hit, CatchLength,
                Rider.layerMask)) return true;
        hit = default;
        return false;
    }
}
