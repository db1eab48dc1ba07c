/*
 * Puts the title and text of its handle on the screen and idles until the close button is clicked.
 * The Android back button is turned into that click, so both ways of leaving are one.
 */
namespace Quandrel.Application.Links;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Shows a page until the player closes it.</summary>
public sealed class PageUIRoot : UIRoot<PageUIHandle>
{
    public required Label _titleText;
    public required Label _text;
    public required Button _closeButton;

    protected override void Init() => (_titleText.Text, _text.Text) = (UIHandle.Title, UIHandle.Text);

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _closeButton);

    protected override bool HandleAndroidBackButton()
    {
        _closeButton.Click();
        return true;
    }
}
