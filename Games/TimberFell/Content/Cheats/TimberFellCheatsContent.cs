/*
 * Puts this game's page on the cheats console. Register passes on the title and Build as a method,
 * without calling it here. Build makes the fields and keys, then uses each of them twice: its
 * component is wired into the page's behaviour, and the object itself is laid out in a row.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.Cheats;
using static Quandrel.Application.Content.CheatsParts;

/// <summary>The console's page for this game.</summary>
public sealed class TimberFellCheatsContent : Content
{
    private const string Title = "Timber Fell";

    public override void Register() => CheatsParts.Register(Title, Build);

    private static SceneObject Build()
    {
        SceneObject level = Field("0"), coins = Field("0"), strength = Field("0"), capacity = Field("0");
        SceneObject apply = Key("Apply", Theme.Go), skip = Key("Skip the level"), reset = Key("Reset the level"),
            forget = Key("Forget all progress", Theme.Stop);
        SceneObject boost = Key("Speed for a token"), token = Key("Free token");
        // A new control needs both steps: the assignment lets the behaviour reach it, the row puts
        // it on the page. Some labels differ from the names behind them: "Bills" is _coinsAmount
        // and "Load" is _capacityLevelIndex.
        return Page(Title, new TimberFellCheatsPageUI
        {
            _skipLevelButton = skip.Require<Button>(), _currentLevelIndex = level.Require<TextField>(), _coinsAmount = coins.Require<TextField>(),
            _strengthLevelIndex = strength.Require<TextField>(), _capacityLevelIndex = capacity.Require<TextField>(),
            _applyValuesButton = apply.Require<Button>(),
            _resetLevelButton = reset.Require<Button>(), _resetProgressButton = forget.Require<Button>(), _speedBoostButton = boost.Require<Button>(),
            _boostTokenTutorialButton = token.Require<Button>(),
        },
            Row(Text("Levels done"), level, Text("Bills"), coins), Row(Text("Strength"), strength, Text("Load"), capacity), Row(apply),
            Row(skip, reset), Row(boost, token), Row(forget), Row(Text("The key C begins the level anew at any time.")));
    }
}
