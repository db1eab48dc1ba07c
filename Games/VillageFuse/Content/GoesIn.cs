namespace Quandrel.VillageFuse.Content;

using Quandrel.Runtime;

/// <summary>Whoever stands on a roof goes into his house while another one stands on it.</summary>
internal sealed class GoesIn : Component
{
    private const float Pace = 12, Least = .03f;

    private float share = 1;

    public required VillageFuseBlock Home { get; init; }

    protected override void OnLateUpdate()
    {
        bool isFree = Home.Engine == null || Home.Engine.GetBlock(Home.Coordinates + VillageFuseEngine.Up, onlyActive: false) == null;
        share = share.Nearing(isFree ? 1 : 0, Pace);
        Transform.LocalScale = new(share < Least ? 0 : share);
    }
}
