/*
 * Registers a builder for a popup card that scrolls one wrapped text. Title and text are plain
 * labels whose references go to the root component, which can fill them later.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Links;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A page on a card, to be scrolled.</summary>
public sealed class PageContent : Content
{
    private const float Width = 940, Height = 1240, Edge = 56;

    public override void Register() => Assets.Register("Application/PageUI", Build);

    private static SceneObject Build()
    {
        var text = new Label("", Theme.Plain(42, TextAlign.Left) with { Wrap = true });
        var list = Widgets.List(RectTransform.Fill(Edge, 236, Edge, 84), out var column);
        // The width stays at 940 - 2 * 56 = 828, while the height starts at 0 and is left to
        // FittedSize.
        column.Add(new SceneObject("Text", RectTransform.At(Anchor.Top, 0, 0, Width - 2 * Edge, 0)) { text, new FittedSize { FitWidth = false } });
        var close = Widgets.Key(RectTransform.Across(0, 46, 156, 60, 60), "Close", Theme.Go, size: 66, main: true).Closing();
        var card = Widgets.Popup("Page", Width, Height, Theme.Way, null, list, close);
        // Takes the first label in the card's last child, so adding another child to the card
        // before this line would pick the wrong one.
        var title = card.Children[^1].GetInChildren<Label>(includeInactive: true)!;
        return ScreenParts.Screen("PageUI", new PageUIRoot { _titleText = title, _text = text, _closeButton = close.Require<Button>() },
            Widgets.Dimmer(), card)
            .OverLoadingScreen();
    }
}
