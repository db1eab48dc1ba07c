namespace Quandrel.BlasterRally.Content;

using Quandrel.Runtime;

/// <summary>
/// What the camera follows: it runs along the middle of the player's lane, so that the racers beside him stay whole. At the start it looks ahead to
/// the first pins; behind him there is nothing yet.
/// </summary>
internal sealed class OwnLane : Component
{
    private const float Ahead = 1, Aside = .25f, Until = 11;

    public required Transform Racer { get; init; }

    protected override void OnUpdate()
    {
        float place = Racer.Position.Z, way = Math.Clamp(place / Until, 0, 1), share = 1 - way * way * (3 - 2 * way);
        Transform.Position = new(Lanes.XOf(Lanes.Own) + Aside * share, 0, place + Ahead * share);
    }
}
