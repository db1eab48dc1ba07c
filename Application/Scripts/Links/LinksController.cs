/*
 * Tries to open a link outside of the game and, when the opener reports failure, shows what
 * PageText makes of it. Open returns without waiting for either.
 */
namespace Quandrel.Application.Links;

using Quandrel.Application.Platform;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <inheritdoc/>
public sealed class LinksController(ILinkOpener linkOpener, IUIController uiController, CancellationToken cancellationToken) : ILinksController
{
    public void Open(string link) => OpenOrShow(link).Forget();

    private async Task OpenOrShow(string link)
    {
        if (await linkOpener.Open(link)) return;
        var (title, text) = PageText.Read(link);
        await uiController.ShowUI(new PageUIHandle(title, text), cancellationToken);
    }
}
