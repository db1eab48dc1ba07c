/*
 * Registers a console page under Title; Build makes the coins key first, because the same object
 * lends its Button to the page's component and is then laid out in the row.
 */
namespace Quandrel.FuseSprint.Content;

using Quandrel.Application.Content;
using Quandrel.FuseSprint.Cheats;
using Quandrel.Runtime;

/// <summary>The game's page of the console.</summary>
public sealed class FuseSprintPage : Content
{
    private const string Title = "Fuse Sprint";

    public override void Register() => CheatsParts.Register(Title, Build);

    private static SceneObject Build()
    {
        var coins = CheatsParts.Key("1000 coins");
        return CheatsParts.Page(Title, new FuseSprintCheatsPageUI { _addCoinsButton = coins.Require<Button>() }, CheatsParts.Row(coins));
    }
}
