/*
 * Puts an imp on the water where the ground of its cell has gone. The grid's Killed event notes
 * the cell and the kind of imp in swimming. OnUpdate moves an entry on to sitting, with a figure
 * from Climb, once the cell has no block, and destroys that figure as soon as the cell has a block
 * or a prop again. BoardLoaded empties both lists.
 */
namespace Quandrel.ClashPair.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Whoever lost his ground to a walk sits on a leaf in the lake and gapes, until new ground comes up or a star needs the place.</summary>
internal sealed class Castaways : Component
{
    private const float Size = .78f, ClimbSeconds = .35f, SplashSeconds = .4f;

    private readonly List<(Cell Cell, Block.Type Kind)> swimming = [];
    private readonly List<(Cell Cell, SceneObject Look)> sitting = [];

    public required GridManager Grid { get; init; }

    protected override void OnCreated()
    {
        Grid.Happened += (what, place) =>
        {
            if (what != GridManager.Happening.Killed) return;
            // The kind is noted at once, since the prop may be gone by the time the block is.
            foreach (var cell in Grid.cells)
                if (cell.Transform.Position == place && cell.prop != null) swimming.Add((cell, cell.prop.type));
        };
        Grid.BoardLoaded += _ =>
        {
            swimming.Clear();
            foreach (var (_, look) in sitting) look.Destroy();
            sitting.Clear();
        };
    }

    protected override void OnUpdate()
    {
        if (Grid.gameState != GridManager.State.play) swimming.Clear();        // where the walk has ended the ground stays
        // Runs backwards, so that RemoveAt doesn't shift the entries still to be looked at.
        for (int i = swimming.Count - 1; i >= 0; i--)
        {
            var (cell, kind) = swimming[i];
            if (cell.block != null) continue;
            swimming.RemoveAt(i);
            sitting.Add((cell, Climb(cell, kind)));
        }

        for (int i = sitting.Count - 1; i >= 0; i--)
        {
            var (cell, look) = sitting[i];
            if (cell.block == null && cell.prop == null) continue;
            sitting.RemoveAt(i);
            look.Destroy();
        }
    }

    private SceneObject Climb(Cell cell, Block.Type kind)
    {
        var body = kind switch { Block.Type.groundA => Imps.Sprout, Block.Type.groundB => Imps.Mouse, _ => Imps.Drop };
        var look = new SceneObject("Castaway", cell.Transform.Position with { Y = -LanternLake.Deck }, scale: 0) { body.Drawn(), Imps.Scared.Airy() };
        Object.Add(look);
        // Scale 0 hides the figure during the delay of .4 s; it then grows for .35 s and has its
        // full size after .75 s.
        look.Transform.TweenScale(Size, ClimbSeconds).Ease(Ease.OutBack).Delay(SplashSeconds);
        return look;
    }
}
