namespace Quandrel.OlderHome;

using global::Home;
using Quandrel.Runtime;

/// <summary>Fades the prices in the garden while the drawer is open: nothing is bought then, and they would lie among its things.</summary>
internal sealed class AwayWhileFurnishing : Component
{
    private readonly CanvasGroup group = new();

    protected override void OnCreated() => Object.Add(group);

    protected override void OnUpdate()
    {
        bool isOpen = ItemInventoryMenu.Exists(out var menu) && menu.IsOpen;
        group.Alpha = group.Alpha.Blinking(!isOpen);
        group.BlocksTouches = !isOpen;
    }
}
