/*
 * Registers Build as the "Titan Dash" page of the cheats console; Build wires four text fields and
 * two buttons into a TitanDashCheatsPageUI and lays them out in rows.
 */
namespace Quandrel.TitanDash.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TitanDash.Cheats;

/// <summary>The game's page of the console.</summary>
public sealed class TitanDashPage : Content
{
    public override void Register() => CheatsParts.Register("Titan Dash", Build);

    private static SceneObject Build()
    {
        // These are made ahead of the page because each is needed twice: its TextField or Button
        // goes into the component, the object itself into a row.
        SceneObject level = CheatsParts.Field("From 0"), coins = CheatsParts.Field("0"), kick = CheatsParts.Field("From 0"),
            distance = CheatsParts.Field("From 0");
        SceneObject apply = CheatsParts.Key("Apply"), reset = CheatsParts.Key("Begin anew", Theme.Stop);
        return CheatsParts.Page("Titan Dash", new TitanDashCheatsPageUI
        {
            _levelText = level.Require<TextField>(), _coinsText = coins.Require<TextField>(), _kickLevelText = kick.Require<TextField>(),
            _wallDistanceLevelText = distance.Require<TextField>(), _applyValuesButton = apply.Require<Button>(),
            _resetProgressButton = reset.Require<Button>(),
        }, Row("Level", level), Row("Coins", coins), Row("Kick", kick), Row("Distance", distance), CheatsParts.Row(apply, reset));

        static SceneObject Row(string name, SceneObject field) => CheatsParts.Row(CheatsParts.Text(name), field);
    }
}
