namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>Lets one see the cells behind somebody tall while a line is drawn.</summary>
public sealed class Glassy : Component
{
    private const float Glass = .72f, Soft = 12;

    public required Coat Coat { get; init; }

    protected override void OnUpdate()
    {
        var grid = GridManager.instance;
        bool isDrawing = grid != null && grid.gameState != GridManager.State.play && grid.Line.Count > 0;
        Coat.Opacity = Coat.Opacity.Nearing(isDrawing ? Glass : 1, Soft);
    }
}
