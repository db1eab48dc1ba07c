/*
 * Builds the log page: a scrolling list with a "Copy" key above it. The page's component gets the
 * empty container of the list and a template made from Message, so that one row can be built for
 * each entry. A row has a message, a stack trace, a key to unfold it, and five marks of which each
 * has its own field in ConsoleCheatsPageMessage.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Cheats.Console;
using Quandrel.Art;
using Quandrel.Runtime;
using static CheatsParts;

/// <summary>The console's page that shows the log.</summary>
public sealed class ConsolePage : Content
{
    /// <summary>
    /// Keeps a strip of 52 + 18 = 70 free at both sides of the text, for the mark on the left and
    /// the unfolding key on the right: 940 - 2 * 70 = 800.
    /// </summary>
    private const float IconSize = 52, DotSize = 26, TextWidth = RowWidth - 2 * (IconSize + 18);

    public override void Register() => CheatsParts.Register("Log", Build);

    private static SceneObject Build()
    {
        // The list stays 128 below the top: 112 for the key that lies there and 16 between them.
        var list = Widgets.List(RectTransform.Fill(0, 0, 0, RowHeight + 16), out var messages, spacing: 10, fade: 12);
        var copy = Widgets.Key(RectTransform.Across(1, 0, RowHeight), "Copy", Theme.Way, size: 42);
        return new SceneObject("Log", RectTransform.Fill())
        {
            new ConsoleCheatsPageUI
            {
                // Message is passed as a method and not called, so no row exists yet when the page
                // is built.
                _messageTemplate = new(Message), _messages = messages, _list = list.Require<ScrollView>(), _copyButton = copy.Require<Button>(),
            },
            list, copy,
        };
    }

    private static SceneObject Message()
    {
        SceneObject text = Wrapped(Theme.Plain(30, TextAlign.Left)), trace = Wrapped(Theme.Soft(24, TextAlign.Left));
        var unfold = Widgets.IconKey(RectTransform.At(Anchor.TopRight, 0, 0, IconSize, IconSize), "Plus", Theme.Way);
        // The row is a column that stacks its children and grows with them. What is ignored by it
        // keeps its own place in a corner; without this the key would take a line of its own, as
        // would the marks from Dot and Sign.
        unfold.Add(new LayoutItem { Ignored = true });
        // The five marks lie on one spot at the top left, so a row is readable with one of them in
        // sight.
        SceneObject info = Dot(Theme.Way), warning = Dot(Theme.Treat), error = Dot(Theme.Stop), exception = Sign("Fire"), assert = Sign("Missing");
        return new SceneObject("Message", RectTransform.At(Anchor.Top, 0, 0, RowWidth, IconSize))
        {
            new Column { FitHeight = true, Spacing = 8, Padding = new(IconSize + 18, 6, 0, 6) },
            new ConsoleCheatsPageMessage
            {
                _message = text.Require<Label>(), _stackTraceButton = unfold.Require<Button>(), _stackTrace = trace.Require<Label>(),
                _info = info.Require<Image>(), _warning = warning.Require<Image>(), _error = error.Require<Image>(),
                _exception = exception.Require<Image>(), _assert = assert.Require<Image>(),
            },
            text, trace, unfold, info, warning, error, exception, assert,
        };
    }

    /// <summary>
    /// The width stays at TextWidth and the height follows the wrapped text, which the column then
    /// adds up to the height of the row.
    /// </summary>
    private static SceneObject Wrapped(TextStyle style) => new("Text", RectTransform.At(Anchor.TopLeft, 0, 0, TextWidth, 40))
    {
        new Label("", style with { Wrap = true }), new FittedSize { FitWidth = false },
    };

    /// <summary>
    /// Half the size as radius makes the square a circle. The offset centres it on about the same
    /// point as the bigger signs: 14 + 26 / 2 = 27 across, where a sign has 52 / 2 = 26.
    /// </summary>
    private static SceneObject Dot(in Tone tone) => new("Dot", RectTransform.At(Anchor.TopLeft, 14, -12, DotSize, DotSize))
    {
        new Image { Colour = tone.Top, Bottom = tone.Bottom, Radius = DotSize / 2 }, new LayoutItem { Ignored = true },
    };

    private static SceneObject Sign(string icon) => new(icon, RectTransform.At(Anchor.TopLeft, 0, 0, IconSize, IconSize))
    {
        new Image { Sprite = icon }, new LayoutItem { Ignored = true },
    };
}
