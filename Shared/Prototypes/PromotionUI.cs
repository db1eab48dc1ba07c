using Quandrel.Application.Platform;
using Quandrel.Runtime;

/// <summary>Tells players of a prototype that there is a whole game to it.</summary>
public sealed class PromotionUI : Component
{
    /// <summary>The full game's own page. Inside the full game there is none, and nothing to open.</summary>
    public string _storePage = "";
    public ILinkOpener _linkOpener = new DesktopLinkOpener();

    public void OnPromotionClick()
    {
        if (_storePage.Length > 0) _linkOpener.Open(_storePage).Forget();
    }

    public void OnCloseClick() => Object.SetActive(false);
}
