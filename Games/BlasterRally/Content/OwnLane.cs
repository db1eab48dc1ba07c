namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// What the camera follows: it runs along the middle of the player's lane, so that the racers beside him stay whole, and waits a little for those who
/// are behind him, or for balls that he has left there. At the start it looks ahead to the first pins; behind him there is nothing yet.
/// </summary>
internal sealed class OwnLane : Component
{
    private const float Ahead = 1, Aside = .25f, Until = 11;

    /// <summary>So far behind him a rival is still whole in the picture, by so much it waits for him at most, and how soon.</summary>
    private const float Whole = 2.5f, MostBack = 3, Soft = 2;

    private Transform[] racers = [];
    private float back;

    public required Transform Racer { get; init; }

    /// <summary>Where he is sent just now; it may lie behind him.</summary>
    public required Func<Vector3?> Sought { get; init; }

    protected override void OnStarted() => racers = [.. Racers.All()];

    protected override void OnUpdate()
    {
        float place = Racer.Position.Z, way = Math.Clamp(place / Until, 0, 1), share = 1 - way * way * (3 - 2 * way), last = place;
        foreach (var racer in racers) last = MathF.Min(last, racer.Position.Z);
        if (Sought() is { } goal) last = MathF.Min(last, goal.Z);
        back = back.Nearing(Math.Clamp(place - last - Whole, 0, MostBack), Soft);
        Transform.Position = new(Lanes.XOf(Lanes.Own) + Aside * share, 0, place + Ahead * share - back);
    }
}
