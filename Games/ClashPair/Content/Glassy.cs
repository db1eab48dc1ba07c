namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>Lets one see the cells behind somebody tall when a line comes there; else he is as solid as anybody.</summary>
public sealed class Glassy : Component
{
    private const float Glass = .6f, Soft = 12, Beside = 1.2f, Behind = 1.6f;

    public required Coat Coat { get; init; }

    protected override void OnUpdate() => Coat.Opacity = Coat.Opacity.Nearing(IsInTheWay() ? Glass : 1, Soft);

    private bool IsInTheWay()
    {
        var grid = GridManager.instance;
        if (grid == null || grid.gameState == GridManager.State.play || grid.Line.Count < 2) return false;
        var way = grid.Line[^1].Transform.Position - Transform.Position;
        return MathF.Abs(way.X) < Beside && way.Z is > .5f and < Behind;
    }
}
