namespace Quandrel.Application.Shop;

using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.IAP;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <content>
/// Buys, grants and shows. What can fail before the payment comes before it, and what was paid is granted and struck off in one write:
/// whatever breaks, the player has either not paid, or has the goods, or will have them at the next visit home.
/// </content>
public sealed partial class ShopController
{
    /// <summary>A purchase runs to its end, also when the screen that began it is gone.</summary>
    public async Task<PurchaseResult> TryPurchaseProduct(IIAPProduct product, CancellationToken ct)
    {
        PurchaseResult result;
        try { result = await PurchaseFlow(product, cancellationToken); }
        finally { UpdateHasPurchasedDoublePremiumCurrency(); }

        ct.ThrowIfCancellationRequested();
        return result;
    }

    public Task<PurchaseResult> OnPurchase(IIAPProduct product, CancellationToken ct) => TryPurchaseProduct(product, ct);

    public Task PurchaseStatusUpdated(PurchaseResult result, CancellationToken ct) =>
        uiController.ShowUI(new PurchaseStatusInfoUIHandle(result), cancellationToken);

    /// <summary>One payment that cannot be granted now stays due, and keeps none of the others waiting.</summary>
    public async Task ProcessUnhandledPurchases(CancellationToken ct)
    {
        var known = await GetAllProducts(ct);
        foreach (string id in iapController.GetUnhandledPurchaseProductIds())
        {
            if (known.Find(product => product.ProductId == id) is not { } product) continue;
            try
            {
                foreach (var handler in await LoadRewardHandler(product, ct))
                {
                    using (handler)
                    {
                        // Somebody else may have granted it while this one was loading.
                        if (!iapController.GetUnhandledPurchaseProductIds().Contains(id)) continue;
                        if (TryGrant(product, handler)) await Present(product, handler, ct);
                    }
                }
            }
            catch (Exception error) when (error is not OperationCanceledException) { Log.Error(error, $"The purchase of {id}"); }
            finally { UpdateHasPurchasedDoublePremiumCurrency(); }
        }
    }

    private async Task<PurchaseResult> PurchaseFlow(IIAPProduct product, CancellationToken ct)
    {
        using var block = uiBlockerController.AddUIBlock(UIBlockType.Overlay);
        if (iapController.HasPurchasedNonConsumable(product)) return PurchaseResult.Failed;       // nobody pays twice for what there is once
        foreach (var handler in await LoadRewardHandler(product, ct))
        {
            using (handler)
            {
                var result = await iapController.PurchaseItem(product, ct);
                _hasPurchasedAnything = result is PurchaseResult.Success or PurchaseResult.Deferred;
                if (result == PurchaseResult.Success && !TryGrant(product, handler)) result = PurchaseResult.Deferred;
                if (result == PurchaseResult.Success) await Present(product, handler, ct);
                else if (result == PurchaseResult.Deferred) await uiController.ShowUI(new PendingPurchasePopupUIHandle(), ct);
                return result;
            }
        }

        return PurchaseResult.Failed;
    }

    private Task<Option<IRewardHandler>> LoadRewardHandler(IIAPProduct product, CancellationToken ct)
    {
        if (_handlers.Find(handler => handler.HandlesProduct(product)) is { } found) return found.Handle(product, ct);
        Log.Warning($"No product config was found for {product.ProductId}");
        return Task.FromResult<Option<IRewardHandler>>(default);
    }

    /// <summary>Grants the goods and strikes off the payment. Without the goods it stays due.</summary>
    private bool TryGrant(IIAPProduct product, IRewardHandler handler)
    {
        if (handler.TryClaim(product.ProductId, saveStateController, Conclude)) return true;
        Log.Error($"The purchase of {product.ProductId} brought nothing; it stays due");
        return false;

        void Conclude()
        {
            try { TellExtensions(product); }
            finally { iapController.ConcludeUnhandledPurchase(product); }
        }
    }

    /// <summary>What they store of the purchase belongs to the same write.</summary>
    private void TellExtensions(IIAPProduct product)
    {
        foreach (var extension in _extensions.ToArray()) extension.OnPurchaseSuccess(product);
    }

    private async Task Present(IIAPProduct product, IRewardHandler handler, CancellationToken ct)
    {
        if (product is IChestShopProductConfig chest) await ShowChest(chest, handler, ct);
        else
        {
            if (product is INonConsumableRewardShopProductConfig && handler is IRewardHandlerWithPremiumEffect festive)
                festive.SetPremiumEffect(true);
            await handler.Show(ct);
        }
    }

    /// <summary>The reward comes up while the chest is on its way out. Its experience is stored before, and shown at the end.</summary>
    private async Task ShowChest(IChestShopProductConfig product, IRewardHandler handler, CancellationToken ct)
    {
        var config = await shopConfigProvider.Get(ct);
        IEnumerable<ExperienceAdditionStep> steps = [];
        foreach (var faucet in await faucetConfigProvider.Get(ct))
        {
            foreach (var shopConfig in config)
                steps = experienceUIController.AddExperience(faucet.ObtainNormalItem, GetChestExperienceSource(shopConfig, product));
        }

        foreach (var shopConfig in config)
        {
            var chest = new ChestPurchaseUIHandle(GetChestAnimationType(shopConfig, product));
            uiController.ShowUI(chest, ct).Forget();
            await chest.WaitUntilHide(ct);
        }

        await handler.Show(ct);
        await experienceUIController.ShowUI(steps, ct);
    }

    private static ChestPurchaseUIHandle.ChestAnimationType GetChestAnimationType(IShopConfig config, IShopProductConfig product) =>
        ReferenceEquals(product, config.EpicChestProduct) ? ChestPurchaseUIHandle.ChestAnimationType.Epic
        : ReferenceEquals(product, config.LegendaryChestProduct) ? ChestPurchaseUIHandle.ChestAnimationType.Legendary
        : ChestPurchaseUIHandle.ChestAnimationType.Common;

    private static string GetChestExperienceSource(IShopConfig config, IShopProductConfig product) =>
        ReferenceEquals(product, config.EpicChestProduct) ? ExperienceSource.SHOP_CHEST_EPIC
        : ReferenceEquals(product, config.LegendaryChestProduct) ? ExperienceSource.SHOP_CHEST_LEGENDARY
        : ExperienceSource.SHOP_CHEST_COMMON;

    private async Task<List<IIAPProduct>> GetAllProducts(CancellationToken ct)
    {
        var offers = _extensions.Select(extension => extension.GetProducts(ct)).ToArray();
        var config = shopConfigProvider.Get(ct);
        await Wait.All([.. offers, config]);
        var products = new List<IIAPProduct>();
        foreach (var offer in offers) products.AddRange(await offer);
        foreach (var shopConfig in await config)
        {
            products.AddRange(
            [
                .. shopConfig.NonConsumableRewardProducts,
                shopConfig.CommonChestProduct, shopConfig.EpicChestProduct, shopConfig.LegendaryChestProduct,
                shopConfig.SmallPremiumCurrencyProduct, shopConfig.MediumPremiumCurrencyProduct, shopConfig.LargePremiumCurrencyProduct,
            ]);
        }

        return products;
    }
}
