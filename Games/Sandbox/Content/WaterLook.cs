/*
 * Puts a glint on top of a water block and falls at two of its sides, and hides them again as its
 * neighbours change. Each time the grid raises Settled, Dress looks at the cells around the block
 * and hands its decisions to Show, which builds a part on first need. The subscription lasts from
 * enabling to disabling.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Dresses a block of water once all is at rest: light plays on it where it lies open, and where it ends over lower water it falls down there.
/// </summary>
public sealed class WaterLook : Component
{
    private static readonly (Vector3Int Way, float Turn)[] Sides = [(new(0, -1, 0), 0), (new(-1, 0, 0), 90)];

    private readonly SceneObject?[] falls = new SceneObject?[Sides.Length];
    private SceneObject? glint;

    public required Block Block { get; init; }

    protected override void OnEnabled()
    {
        if (!GridManager.Exists(out var grid)) return;
        grid.Settled += Dress;
    }

    protected override void OnDisabled()
    {
        if (GridManager.Exists(out var grid)) grid.Settled -= Dress;
    }

    private void Dress()
    {
        if (Block.List is null || !GridManager.Exists(out var grid)) return;
        var cell = Block.coordinates;
        bool isOpen = grid.GetBlock(cell + new Vector3Int(0, 0, 1)) == null;
        // One open cell in three along a row glints, shifted by one from row to row: x = 0, 3
        // where y = 0, but x = 1, 4 where y = 1, as 1 + 2 = 3.
        Show(ref glint, isOpen && (cell.X + cell.Y * 2) % 3 == 0,
            () => new("Glint", new Vector3(0, SandBlocks.WaterTop - .495f, 0), new(0, cell.X * 8 - 32, 0)) { SandBlocks.Glint.Airy() });
        for (int i = 0; i < Sides.Length; i++)
        {
            var (way, turn) = Sides[i];
            var below = grid.GetBlock(cell + way - new Vector3Int(0, 0, 1));
            bool falls = grid.GetBlock(cell + way) == null && below != null && below.liquid;
            Show(ref this.falls[i], falls, () => new("Fall", new Vector3(0, -.5f, 0), new(0, turn, 0)) { SandBlocks.Fall.Airy() });
        }
    }

    private void Show(ref SceneObject? part, bool isShown, Func<SceneObject> build)
    {
        // Hidden parts are kept, so build runs at most once for each.
        if (isShown && part == null) Object.Add(part = build());
        if (part != null) part.SetActive(isShown);
    }
}
