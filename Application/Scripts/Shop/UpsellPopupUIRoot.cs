namespace Quandrel.Application.Shop;

using Quandrel.Application.IAP;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Closes when the player closes it or has ordered the item; after a purchase that failed it can be tried again.</summary>
public sealed class UpsellPopupUIRoot : UIRoot<UpsellPopupUIHandle>
{
    public required Button _closeButton;
    public required Button _premiumRewardPurchaseButton;
    public required Label _premiumRewardPrice;
    public string _defaultPriceString = "Buy";

    private readonly TaskCompletionSource _closeWindow = new();

    protected override void Init()
    {
        _premiumRewardPurchaseButton.Clicked += Buy;
        _premiumRewardPrice.Text = UIHandle.PremiumReward.Price.GetOrElse(_defaultPriceString)!;
        _closeButton.Clicked += Close;
    }

    protected override async Task Idle(CancellationToken ct)
    {
        using var registration = ct.Register(() => _closeWindow.TrySetCanceled(ct));
        await _closeWindow.Task;
    }

    protected override bool HandleAndroidBackButton()
    {
        _closeButton.Click();
        return true;
    }

    private void Close() => _closeWindow.TrySetResult();

    private void Buy()
    {
        foreach (var product in UIHandle.PremiumReward.Product)
        {
            UIHandle.Callbacks.OnStartUpsellPurchase();
            Purchase(product).Forget();
        }
    }

    private async Task Purchase(IIAPProduct product)
    {
        var result = await UIHandle.Callbacks.OnPurchase(product, DestroyToken);
        UIHandle.Callbacks.PurchaseStatusUpdated(result, DestroyToken).Forget();
        if (result is PurchaseResult.Success or PurchaseResult.Deferred) Close();
    }
}
