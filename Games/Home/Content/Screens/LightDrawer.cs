namespace Quandrel.Home.Content;

using Quandrel.Art;
using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Runtime;

/// <summary>
/// A drawer with a single row needs no tray: its things float before the home, which is seen around them. An empty one shows where to put them.
/// While it is open, the key that opens it is away; the tick closes it.
/// </summary>
internal sealed class LightDrawer : Component
{
    public required ItemInventoryUIRoot Drawer { get; init; }
    public required OneRow Row { get; init; }
    public required PanelFace Face { get; init; }
    public required CanvasGroup Key { get; init; }

    protected override void OnLateUpdate()
    {
        Face.Alpha = Face.Alpha.Blinking(!(Row.Drop > 0 && Drawer.ThingCount > 0));
        Key.Alpha = Key.Alpha.Blinking(!Drawer.IsOpen);
        Key.BlocksTouches = !Drawer.IsOpen;
    }
}
