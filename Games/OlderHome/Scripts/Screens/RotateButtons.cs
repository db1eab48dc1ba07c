/*
 * Shows one of two groups of keys at an item. Activate lets the object follow the item and fades
 * one group in, with the other switched off; Deactivate fades out what is active and then switches
 * off the whole object. The keys pass only a direction to GridManager.RotateItem, not targetItem.
 */
namespace Home;

using Quandrel.Runtime;

/// <summary>Two keys that turn an item: close to it while it is held, farther away beside its bubble.</summary>
public sealed class RotateButtons : Component
{
    private const float AppearSeconds = .5f, FadeSeconds = .3f;

    public Item? targetItem;
    public required CanvasGroup buttonsNear, buttonsFar;

    public void Activate(Item item, bool far)
    {
        targetItem = item;
        Object.SetActive(true);
        if (Get<StickTo>() is { } place) place.Target = item.Transform;
        var (shown, hidden) = far ? (buttonsFar, buttonsNear) : (buttonsNear, buttonsFar);
        hidden.Object.SetActive(false);
        shown.Object.SetActive(true);
        // A fade left over from Deactivate would work against this one, and switch off the whole
        // object at its end.
        shown.KillTweens();
        shown.Alpha = 0;
        shown.TweenFade(1, AppearSeconds);
    }

    public void Deactivate()
    {
        if (!Object.IsActive) return;
        foreach (var variant in (CanvasGroup[])[buttonsNear, buttonsFar])
        {
            if (!variant.Object.IsActive) continue;
            variant.KillTweens();
            variant.TweenFade(0, FadeSeconds).OnComplete(() => Object.SetActive(false));
        }
    }

    public void ButtonRotateRight() => Turn(counterClockwise: false);

    public void ButtonRotateLeft() => Turn(counterClockwise: true);

    private static void Turn(bool counterClockwise)
    {
        if (GridManager.Exists(out var grid)) grid.RotateItem(counterClockwise);
    }
}
