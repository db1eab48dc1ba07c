/*
 * Measures how long a frame of the last Timber Fell level takes when it is crowded with logs. It
 * builds the level once to count its trees, writes a save with logs for each of them, and plays
 * into that save before measuring. The label counts what is really in the scene by then.
 */
namespace Quandrel.Benchmarks;

using System.Text.Json.Nodes;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.TimberFell.Content;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.WoodLogs;

/// <summary>The thickest wood, with more logs on the ground than anybody leaves.</summary>
internal sealed class Woods : GameBenchmark
{
    private const int Logs = 200;

    public override void Measure(Table table)
    {
        Worker.RunsAtOnce = true;
        int level = LevelList.Plans.Length - 1, trees = LevelBuilder.Build(LevelList.Plans[level]).GetAllInChildren<TreeBehaviour>(true).Count();
        using (var house = new PlayedHouse(Save(level, trees)))
        {
            house.Drive(house.Player.PickGame("Timber Fell"));
            house.Drive(Woodcutter.Arrive(house.Player, LevelList.Plans[level].Region.Name));
            house.Drive(house.Player.Rest(3));
            int standing = Scenes.FindAll<TreeBehaviour>().Count, lying = Scenes.FindAll<WoodLogBehaviour>().Count;
            table.Add($"A frame among {standing} trees and {lying} logs without drawing", house.MeasureFrame(), 1, "ms");
        }

        Worker.RunsAtOnce = false;
    }

    /// <summary>
    /// The division rounds down and one is added, so the total never falls below Logs: 30 trees get
    /// 7 each, 210 in all.
    /// </summary>
    private static string Save(int level, int trees)
    {
        var worked = new JsonArray();
        for (int i = 0; i < trees; i++)
            worked.Add(new JsonObject { ["TreeId"] = i, ["RemainingHealth"] = 20, ["Logs"] = new JsonObject { ["Amount"] = Logs / trees + 1 } });
        var record = new JsonObject { ["CompletedLevelCount"] = level, ["Trees"] = worked };
        return new JsonObject { ["SessionCount"] = 3, ["GameSaveStates"] = new JsonObject { ["timberfell"] = record } }.ToJsonString();
    }
}
