/*
 * Registers the console pages for both currencies and for the shop. Each builder makes its keys,
 * passes their buttons to the page's component and groups the same keys into rows; keys in one row
 * share its width, and a key alone in a row gets all of it.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.PremiumCurrency.Cheats;
using Quandrel.Application.Shop.Cheats;
using Quandrel.Application.SoftCurrency.Cheats;
using Quandrel.Art;
using Quandrel.Runtime;
using static CheatsParts;

/// <summary>The console's pages for coins, gems and the shop.</summary>
public sealed class EconomyPages : Content
{
    public override void Register()
    {
        CheatsParts.Register("Coins", Coins);
        CheatsParts.Register("Gems", Gems);
        CheatsParts.Register("Shop", Shop);
    }

    private static SceneObject Coins()
    {
        // A caption is mere text and is not passed on to the component. It must be kept in step by
        // hand with the field its button goes into: "+10,000" belongs to _addTenThousandButton.
        SceneObject ten = Key("+10"), hundred = Key("+100"), many = Key("+10,000"), none = Key("Take all coins", Theme.Stop);
        return Page("Coins", new SoftCurrencyCheatsPageUI
        {
            _addTenButton = ten.Require<Button>(), _addHundredButton = hundred.Require<Button>(), _addTenThousandButton = many.Require<Button>(),
            _removeAllButton = none.Require<Button>(),
        }, Row(ten, hundred, many), Row(none), Row(Text("The key 1 gives 1,000 coins at any time.")));
    }

    private static SceneObject Gems()
    {
        SceneObject ten = Key("+10"), hundred = Key("+100"), many = Key("+10,000"), none = Key("Take all gems", Theme.Stop),
            again = Key("Double the next pack");
        // Every button is found with Require on the key made above, and the same keys are then
        // laid out in rows; a key left out of the rows would be wired but not on the page.
        return Page("Gems", new PremiumCurrencyCheatsPageUI
        {
            _addTenButton = ten.Require<Button>(), _addHundredButton = hundred.Require<Button>(), _addTenThousandButton = many.Require<Button>(),
            _removeAllButton = none.Require<Button>(), _resetDoublePurchaseButton = again.Require<Button>(),
        }, Row(ten, hundred, many), Row(none), Row(again));
    }

    private static SceneObject Shop()
    {
        // The two keys get a row each, as the first caption is too long to share one.
        SceneObject reset = Key("Forget offers and single purchases", Theme.Stop), force = Key("Make the offer");
        return Page("Shop", new ShopCheatsPageUI { _resetUpsellButton = reset.Require<Button>(), _forceUpsellButton = force.Require<Button>() },
            Row(reset), Row(force));
    }
}
