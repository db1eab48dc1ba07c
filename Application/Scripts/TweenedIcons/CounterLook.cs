/*
 * Walks two object trees in step and carries over texts, images, colours and the layout of the
 * children, so that the second tree looks like the first.
 */
namespace Quandrel.Application.TweenedIcons;

using Quandrel.Runtime;

/// <summary>Hands the present look of a counter to a copy that was built the same way.</summary>
internal static class CounterLook
{
    /// <summary>
    /// The layout and active state of the two roots are left alone; TweenedIconsUITarget.Clone sets
    /// them itself.
    /// </summary>
    public static void Copy(SceneObject from, SceneObject to)
    {
        if (from.Get<Label>() is { } label && to.Get<Label>() is { } otherLabel) (otherLabel.Text, otherLabel.Style) = (label.Text, label.Style);
        if (from.Get<Image>() is { } image && to.Get<Image>() is { } otherImage)
            (otherImage.Sprite, otherImage.Skin, otherImage.FillAmount) = (image.Sprite, image.Skin, image.FillAmount);
        if (from.Get<Graphic>() is { } graphic && to.Get<Graphic>() is { } otherGraphic) otherGraphic.Colour = graphic.Colour;
        // Children are paired by index and must also bear the same name. A pair that differs is
        // skipped with all below it, and surplus children on either side stay as they are.
        for (int i = 0; i < Math.Min(from.Children.Count, to.Children.Count); i++)
        {
            var (child, other) = (from.Children[i], to.Children[i]);
            if (child.Name != other.Name) continue;
            other.SetActive(child.ActiveSelf);
            if (child.Transform is RectTransform rect && other.Transform is RectTransform otherRect)
            {
                (otherRect.AnchorMin, otherRect.AnchorMax, otherRect.Pivot) = (rect.AnchorMin, rect.AnchorMax, rect.Pivot);
                (otherRect.SizeDelta, otherRect.AnchoredPosition, otherRect.LocalScale) = (rect.SizeDelta, rect.AnchoredPosition, rect.LocalScale);
            }

            Copy(child, other);
        }
    }
}
