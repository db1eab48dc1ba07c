/*
 * Builds a page with an amount of bills to apply and two keys that unlock things, and registers it
 * under the game's title. Register hands over Build itself, not a finished page.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.GrillRush.Cheats;
using Quandrel.Runtime;
using static Quandrel.Application.Content.CheatsParts;

/// <summary>The console's page for this game.</summary>
public sealed class GrillRushCheatsContent : Quandrel.Runtime.Content
{
    private const string Title = "Grill Rush";

    public override void Register() => CheatsParts.Register(Title, Build);

    private static SceneObject Build()
    {
        // Each control is used twice below: its component goes to the page's script, the object
        // itself into a row. The key for the second table goes to _unlockCleaning2.
        SceneObject coins = Field("0"), apply = Key("Apply", Theme.Go), cleaning = Key("Cleaning is known"), cashier = Key("Second table for sale");
        return Page(Title, new GrillRushCheatsPageUI
        {
            _coinsAmount = coins.Require<TextField>(), _applyButton = apply.Require<Button>(), _unlockCleaning1 = cleaning.Require<Button>(),
            _unlockCleaning2 = cashier.Require<Button>(),
        },
            Row(Text("Bills"), coins, apply), Row(cleaning, cashier));
    }
}
