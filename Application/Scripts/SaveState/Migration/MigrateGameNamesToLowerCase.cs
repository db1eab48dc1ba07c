/*
 * Renames the keys of the games' records inside GameSaveStates, and acts only while the old key
 * "Home" is there. A record stays under its old key if it is empty or the new key is taken.
 */
namespace Quandrel.Application.SaveState.Migration;

using System.Text.Json.Nodes;
using Quandrel.Application.GameInitialization;

/// <summary>Files the games' records under the plain text of their identifiers.</summary>
public sealed class MigrateGameNamesToLowerCase : BaseMigration
{
    private static readonly string[] GAMES = ["Home", "TimberFell", "FuseSprint", "SplashChute", "PileDelve"];

    public override void Migrate(JsonObject root)
    {
        if (!root.ContainsKey("SessionCount") || root["GameSaveStates"] is not JsonObject games || !games.ContainsKey("Home")) return;
        foreach (string game in GAMES) Move(games, game, games, new GameId(game).ToString());
    }
}
