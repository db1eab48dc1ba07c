/*
 * Registers, under the name "TopMenuUiRoot", a factory that builds the back key and hands its
 * button to a TopMenuUiRoot in the HUD band.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.GameSelection.UI;
using Quandrel.Runtime;

/// <summary>The way out of every prototype, where the other games have theirs.</summary>
public sealed class TopMenuContent : Runtime.Content
{
    private const float Key = 104, Row = -92;

    public override void Register() => Assets.Register("TopMenuUiRoot", static () =>
    {
        // Placed by its middle, so half of Key on top of the margin leaves the margin free beside
        // it.
        var back = Widgets.IconKey(RectTransform.At(Anchor.TopLeft, Anchor.Centre, Theme.Margin + Key / 2, Row, Key, Key), "Back", Theme.Way)
            .Tappable();
        return ScreenParts.Display("TopMenuUiRoot", new TopMenuUiRoot { _backButton = back.Require<Button>() }, CanvasBand.Hud, back);
    });
}
