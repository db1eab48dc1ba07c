namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Leads to whatever a building site still wants, one kind after the other, and with all of it to the site. Sand comes last: the press would eat
/// it while he fetches bricks.
/// </summary>
/// <param name="name">As in "Wood for the fountain".</param>
public sealed class Errand(Construction site, string name, Vector3 place, Transform walker)
{
    private const float LookEvery = .4f, High = 2.2f;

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
        foreach (var wanted in site.requirements.OrderBy(static wanted => wanted.blockID == Kinds.SAND))
        {
            int held = Held(wanted.blockID);
            if (held >= wanted.amount) continue;
            string text = $"{KindName.Of(wanted.blockID)} for the {name} {held}/{wanted.amount}";
            (string Text, Vector3? Place) next = wanted.blockID == Kinds.BRICK ? Press(text, wanted.amount - held) : (text, Find(wanted.blockID));
            if (next.Place == null) continue;
            return GameManager.Exists(out var game) && !game.mine ? ("Tap the green key to dig", null) : next;
        }

        return ($"Build the {name}", place);
    }

    private static int Held(string kind) => ItemInventoryMenu.Exists(out var bag) ? bag.GetBlockInvetoryButton(kind)?.amount ?? 0 : 0;

    /// <summary>Bricks come out of the press, once it has sand for all that are missing.</summary>
    private (string Text, Vector3? Place) Press(string text, int missing)
    {
        int lacking = missing - Scenes.FindAll<StorageArray>().Where(static pile => !pile.pack).Sum(static pile => pile.resourceCount);
        int sand = Held(Kinds.SAND);
        if (sand < lacking) return ($"Sand for the brick press {sand}/{lacking}", Find(Kinds.SAND));
        return (text, Above(lacking > 0 ? Workshop.In : Workshop.Out));
    }

    private static Vector3 Above(Vector3 place) => place + new Vector3(0, High, 0);

    /// <summary>The nearest one that can be dug.</summary>
    private Vector3? Find(string kind)
    {
        if (!GridManager.Exists(out var grid)) return null;
        Block? nearest = null;
        float least = float.MaxValue;
        foreach (var block in grid.blocks)
        {
            if (block.dead || block.indestructible || block.Object.Name != kind) continue;
            float far = Vector3.DistanceSquared(block.Transform.Position, walker.Position);
            if (far < least) (nearest, least) = (block, far);
        }

        return nearest == null ? null : Above(nearest.Transform.Position);
    }
}
