namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>Says what the chosen way of taking turns means.</summary>
public sealed class ModeMeaning : Component
{
    public required GridManager Grid { get; init; }
    public required Label Text { get; init; }

    protected override void OnUpdate() => Text.Text = Grid.simultaneousMode ? "Both draw, then both go" : "Two players: Red, then Violet";
}
