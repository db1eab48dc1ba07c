/*
 * Registers a console page for the game, with a builder instead of a finished page. Build makes
 * three number texts and lays them out in rows with their captions.
 */
namespace Quandrel.SplashChute.Content;

using Quandrel.Application.Content;
using Quandrel.Runtime;
using Quandrel.SplashChute.Cheats;

/// <summary>The game's page of the console.</summary>
public sealed class SplashChutePage : Content
{
    public override void Register() => CheatsParts.Register("Splash Chute", Build);

    private static SceneObject Build()
    {
        // Each text goes both into its row and, as its Label, to the page's UI component, so what
        // is written there shows in the row.
        SceneObject world = CheatsParts.Text("0"), track = CheatsParts.Text("0"), races = CheatsParts.Text("0");
        return CheatsParts.Page("Splash Chute", new SplashChuteCheatsPageUI
        {
            _worldNumberLabel = world.Require<Label>(), _trackNumberLabel = track.Require<Label>(), _totalLevelNumberLabel = races.Require<Label>(),
        }, CheatsParts.Row(CheatsParts.Text("World"), world), CheatsParts.Row(CheatsParts.Text("Track"), track),
        CheatsParts.Row(CheatsParts.Text("Races finished"), races), CheatsParts.Row(CheatsParts.Text("R leaves, F hurries")));
    }
}
