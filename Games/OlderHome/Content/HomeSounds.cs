/*
 * Compares the grid's item, cell and rotation with those of the last frame and plays at most one
 * sound: lifting goes before a new cell, and that before a turn. The state is stored afterwards,
 * so a change sounds once.
 */
namespace Quandrel.OlderHome;

using Quandrel.Art;
using Quandrel.Runtime;
using global::Home;

/// <summary>What is heard when an item is lifted, carried over the grid, or turned.</summary>
internal sealed class HomeSounds : Component
{
    private const float Quiet = .45f;

    private Item? held;
    private Cell? over;
    private int turns;

    public required GridManager Grid { get; init; }

    protected override void OnUpdate()
    {
        var source = Object.Require<SoundSource>();
        // An item that passes from itemToDrag to draggedItem stays the same reference, so it is
        // not heard as lifted twice.
        var now = Grid.itemToDrag != null ? Grid.itemToDrag : Grid.draggedItem;
        if (now != held && now != null) source.Play(SoundBook.PickUp);
        else if (now != null && Grid.lastDraggedCell != over && Grid.lastDraggedCell != null) source.Play(SoundBook.Tick, Quiet);
        else if (now != null && now.rotationIndex != turns) source.Play(SoundBook.Whoosh, Quiet);
        (held, over) = (now, Grid.lastDraggedCell);
        turns = now == null ? 0 : now.rotationIndex;
    }
}
