/*
 * Creates GameSaveStates and moves each game record that has content from the root into it, under
 * the text of the game's identifier. Before that it reads the grid of the home record, to lift the
 * section price to the root and to set the first-time flags. A save that already has
 * GameSaveStates, or lacks SessionCount, is left as it is.
 */
namespace Quandrel.Application.SaveState.Migration;

using System.Text.Json.Nodes;
using Quandrel.Application.GameInitialization;

/// <summary>Gathers the games' records, which once stood side by side with everything else, and derives the first steps at home.</summary>
public sealed class MigrateToGameSaveStates : BaseMigration
{
    private static readonly string[] GAMES = ["TimberFell", "FuseSprint", "SplashChute", "PileDelve"];

    public override void Migrate(JsonObject root)
    {
        if (!root.ContainsKey("SessionCount") || root.ContainsKey("GameSaveStates")) return;
        var games = new JsonObject();
        root["GameSaveStates"] = games;

        if (root["HomeSaveState"] is JsonObject { Count: > 0 } home)
        {
            var grid = home["GridSaveState"] as JsonObject;
            if (grid is not null) MovePrice(root, grid);
            DeriveFirstSteps(root, grid);
        }

        Move(root, "HomeSaveState", games, CommonGameIds.HOME.ToString());
        foreach (string game in GAMES) Move(root, game + "SaveState", games, new GameId(game).ToString());
    }

    private static void MovePrice(JsonObject root, JsonObject grid)
    {
        // A price already at the root wins, and the one in the grid then stays. Otherwise Remove
        // also detaches the node, which must have no parent before it can join the root.
        if (root.ContainsKey("PriceOfCheapestHomeGridSection") || !grid.Remove("PriceOfCheapestGrid", out var price)) return;
        root["PriceOfCheapestHomeGridSection"] = price;
    }

    private static void DeriveFirstSteps(JsonObject root, JsonObject? grid)
    {
        if (root["FirstTimeUserExperienceSaveState"] is not JsonObject steps) root["FirstTimeUserExperienceSaveState"] = steps = [];
        if (HasContent(grid?["SpentSoftCurrencyPerSection"])) steps["HasSpentSoftCurrencyOnAnyGridSection"] = true;
        if (grid?["UnlockedSectionIds"] is not JsonArray sections) return;
        // Two unlocked sections, for example, set the first two flags to true and the third to
        // false.
        steps["HasBuiltAnyGridSectionAtHome"] = sections.Count > 0;
        steps["HasBuiltEnoughGridSectionAtHomeToAccessGames"] = sections.Count > 1;
        steps["HasBuiltEnoughGridSectionAtHomeToAccessTheHouse"] = sections.Count > 2;
    }
}
