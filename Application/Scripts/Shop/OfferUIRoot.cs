namespace Quandrel.Application.Shop;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>An offer outside the shop's own screen. It stays until the player closes it, or a purchase does.</summary>
public abstract class OfferUIRoot<TUIHandle> : UIRoot<TUIHandle> where TUIHandle : UIHandle
{
    public required Button _closeButton;
    public string _defaultPriceString = "Buy";

    private readonly TaskCompletionSource _closeWindow = new();

    protected override void Init() => _closeButton.Clicked += Close;

    protected sealed override async Task Idle(CancellationToken ct)
    {
        using var registration = ct.Register(() => _closeWindow.TrySetCanceled(ct));
        await _closeWindow.Task;
    }

    protected sealed override bool HandleAndroidBackButton()
    {
        _closeButton.Click();
        return true;
    }

    protected void Close() => _closeWindow.TrySetResult();
}
