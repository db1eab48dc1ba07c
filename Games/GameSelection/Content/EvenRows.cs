namespace Quandrel.GameSelection.Content;

using Quandrel.GameSelection.UI;
using Quandrel.Runtime;

/// <summary>Two or four games stand in pairs of wide cards, so that no row is left half empty.</summary>
internal sealed class EvenRows : Component
{
    private const int InPairs = 2, InThrees = 3;

    private int seen = -1;

    public required float Narrow { get; init; }
    public required float Wide { get; init; }

    protected override void OnUpdate()
    {
        if (seen == Object.Children.Count) return;
        seen = Object.Children.Count;
        int cards = Object.Children.Count(static card => card.Get<GameCard>() != null);
        var grid = Object.Require<GridLayout>();
        bool isPaired = cards is InPairs or InPairs * 2;
        grid.Columns = isPaired ? InPairs : InThrees;
        grid.CellSize = grid.CellSize with { X = isPaired ? Wide : Narrow };
    }
}
