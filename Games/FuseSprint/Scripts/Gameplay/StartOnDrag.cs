namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Runtime;

/// <summary>Takes the drags of its element from whatever lies behind it.</summary>
public sealed class StartOnDrag : Component, IDragBeginHandler, IDragHandler
{
    public void OnDragBegin(PointerEvent e) { }

    public void OnDrag(PointerEvent e) { }
}
