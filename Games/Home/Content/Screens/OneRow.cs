namespace Quandrel.Home.Content;

using Quandrel.Home.ItemInventoryUI.UI;
using Quandrel.Runtime;

/// <summary>
/// Pulls the drawer up only half as far if its first row has room for everything: there is a home to be seen behind it. Once it is open it only
/// grows, and for nothing less than a second row: its keys would jump away from under the hand.
/// </summary>
internal sealed class OneRow : Component
{
    private const int Places = 4;
    private const float PerSecond = 12, UntilUp = .4f;

    private float drop, openFor;
    private bool isShort;

    public required ItemInventoryUIRoot Drawer { get; init; }

    /// <summary>How high a row is.</summary>
    public required float Row { get; init; }

    /// <summary>What rises less, and what is cut to a single row.</summary>
    public required RectTransform[] Lower { get; init; }
    public required RectTransform[] Shorter { get; init; }

    /// <summary>Lies below the rows.</summary>
    public required RectTransform Hint { get; init; }

    /// <summary>By how much the drawer stands lower than a full one.</summary>
    public float Drop => isShort ? Row : 0;

    protected override void OnLateUpdate()
    {
        isShort = Drawer.ThingCount <= Places && (Drawer.IsOpen ? isShort : Drawer.ThingCount > 0);
        openFor = Drawer.IsOpen ? openFor + Clock.Delta : 0;
        if (drop == Drop || openFor is > 0 and < UntilUp) return;       // on its way up it has a goal already
        float next = openFor == 0 || MathF.Abs(Drop - drop) < 1 ? Drop : drop.Nearing(Drop, PerSecond), step = next - drop;
        drop = next;
        foreach (var part in Lower) part.AnchoredPosition -= new System.Numerics.Vector2(0, step);
        foreach (var part in Shorter) part.SizeDelta -= new System.Numerics.Vector2(0, step);
        Hint.AnchoredPosition += new System.Numerics.Vector2(0, step);
        if (!Drawer.IsOpen) return;
        Drawer._content.Position = Drawer._content.Position with { Y = Drawer._locationOpenInventoryTop.Position.Y };
        Drawer._closeButton.Rect.LocalPosition =
            Drawer._closeButton.Rect.LocalPosition with { Y = Drawer._locationShownCloseButton.LocalPosition.Y };
    }
}
