namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>Stops a list from scrolling along with a block that is pulled out of it.</summary>
public sealed class RestsWhileHeld : Component
{
    protected override void OnUpdate()
    {
        if (GridManager.Exists(out var grid)) Object.Require<ScrollView>().Enabled = grid.draggedItem == null;
    }
}
