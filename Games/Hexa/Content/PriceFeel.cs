namespace Quandrel.HexIsland;

using Hexa;
using Quandrel.Runtime;

/// <summary>The price of the place before one's feet is large, the others wait in the distance.</summary>
public sealed class PriceFeel : Component
{
    private const float Far = .5f, Near = 1.05f, NearAt = 1.2f, FarAt = 2.7f, Soft = 9;

    public required CellUI Price { get; init; }

    private float size;

    protected override void OnUpdate()
    {
        if (!GameManager.Exists(out var game)) return;
        float away = game.DistanceFromPlayer(Price.cell.depositPoint.Position);
        float goal = float.Lerp(Near, Far, Math.Clamp((away - NearAt) / (FarAt - NearAt), 0, 1));
        size = size.Nearing(goal, Soft);
        Transform.LocalScale = new(size);
    }
}
