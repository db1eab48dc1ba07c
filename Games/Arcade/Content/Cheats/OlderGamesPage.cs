/*
 * Registers a builder for the "Older Games" page of the cheats. Build makes the keys first, gives
 * their Buttons to the page's component and then lays the same objects out in rows.
 */
namespace Quandrel.Arcade.Content;

using Quandrel.Application.Content;
using Quandrel.Arcade.Cheats;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The arcade's page of the console.</summary>
public sealed class OlderGamesPage : Content
{
    public override void Register() => CheatsParts.Register("Older Games", Build);

    private static SceneObject Build()
    {
        SceneObject gems = CheatsParts.Key("100 gems", Theme.Go), prop = CheatsParts.Key("Next hat"), figure = CheatsParts.Key("Next figure"),
            pet = CheatsParts.Key("A pet"), again = CheatsParts.Key("Begin scene anew", Theme.Stop);
        var version = CheatsParts.Text();
        version.Add(new VersionDisplayText());
        // Made before the page, because the page's component holds a reference to it; the same
        // instance is added to the page below, so both work with one object.
        var tools = new DebugButtons();
        var page = CheatsParts.Page("Older Games", new OlderGamesCheatsPageUI
        {
            _debugButtons = tools, _gems = gems.Require<Button>(), _nextProp = prop.Require<Button>(), _nextCharacter = figure.Require<Button>(),
            _pet = pet.Require<Button>(), _again = again.Require<Button>(),
        }, CheatsParts.Row(gems, pet), CheatsParts.Row(prop, figure), CheatsParts.Row(again), CheatsParts.Row(version));
        page.Add(tools);
        return page;
    }
}
