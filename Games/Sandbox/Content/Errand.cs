namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Leads to whatever a building site still wants, one kind after the other, and with all of it to the site.</summary>
/// <param name="name">As in "Wood for the fountain".</param>
public sealed class Errand(Construction site, string name, Vector3 place, Transform walker)
{
    private const float LookEvery = .4f, Above = 2.2f;

    private float nextLook = -1;
    private (string Text, Vector3? Place) now;

    public (string Text, Vector3? Place) Now()
    {
        if (Clock.Time < nextLook) return now;
        nextLook = Clock.Time + LookEvery;
        return now = Look();
    }

    private (string Text, Vector3? Place) Look()
    {
        foreach (var wanted in site.requirements)
        {
            int held = ItemInventoryMenu.Exists(out var bag) ? bag.GetBlockInvetoryButton(wanted.blockID)?.amount ?? 0 : 0;
            if (held >= wanted.amount || Find(wanted.blockID) is not { } source) continue;
            if (GameManager.Exists(out var game) && !game.mine) return ("Take the axe out to dig", null);
            return ($"{KindName.Of(wanted.blockID)} for the {name} {held}/{wanted.amount}", source);
        }

        return ($"Build the {name}", place);
    }

    /// <summary>The nearest one that can be dug; bricks come out of the press.</summary>
    private Vector3? Find(string kind)
    {
        if (kind == Kinds.BRICK)
        {
            bool isReady = Scenes.FindAll<StorageArray>().Exists(
                static pile => !pile.pack && pile.resourceID == Kinds.BRICK && pile.resourceCount > 0);
            return (isReady ? Workshop.Out : Workshop.In) + new Vector3(0, 3, 0);
        }

        if (!GridManager.Exists(out var grid)) return null;
        Block? nearest = null;
        float least = float.MaxValue;
        foreach (var block in grid.blocks)
        {
            if (block.dead || block.indestructible || block.Object.Name != kind) continue;
            float far = Vector3.DistanceSquared(block.Transform.Position, walker.Position);
            if (far < least) (nearest, least) = (block, far);
        }

        return nearest == null ? null : nearest.Transform.Position + new Vector3(0, Above, 0);
    }
}
