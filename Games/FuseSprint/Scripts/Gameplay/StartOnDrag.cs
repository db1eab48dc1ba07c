namespace Quandrel.FuseSprint.Gameplay;

using Quandrel.Runtime;

/// <summary>Takes the drags of its element from whatever lies behind it.</summary>
public sealed class StartOnDrag : Component, IDragBeginHandler, IDragHandler
{
    /// <summary>The screens of an older scene; drags don't need them.</summary>
    public UIManager? _manager;

    public void OnDragBegin(PointerEvent e) { }

    public void OnDrag(PointerEvent e) { }
}
