/*
 * Builds the root objects of the scene as an iterator. The parts that need each other are made
 * before the first yield: the lumberjack gives out his body and log stack, which the camera, the
 * places and the hints then use, and one sound generator serves both him and the places. The hint
 * lines read the live state through lambdas, and FirstStep decides about the first of them.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.Environment;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.TriggerZones;
using Quandrel.TimberFell.UI;
using Quandrel.TimberFell.WoodLogs;

/// <summary>What all levels share: the lumberjack, the places to stand on, the car. A level brings its land and its trees.</summary>
public static class TimberScene
{
    private const int ChestEveryLevels = 4;

    public static IEnumerable<SceneObject> Build()
    {
        var sounds = new SoundGeneratorBehaviour();
        var firstTrees = PlayerCharacterParts.Waypoint("First Trees", Vector3.Zero);
        var trees = new TreeEngine { _treeConfigList = TreeKind.Configs, _firstTreesTarget = firstTrees.Require<WaypointGuideTarget>() };
        var lumberjack = Lumberjack.Build(trees, sounds, out var body, out var stack);
        var places = Places.Build(stack, sounds, firstTrees.Transform);
        var facing = body.GetInChildren<Facing>()!;
        var levels = new SceneObject("Levels");
        var powerUps = new SceneObject("Power-ups") { new PowerUpEngine { _powerUpConfig = new(), _powerUpTemplates = PowerUpParts.Templates } };
        // Starts inactive. The same object is given to EnvironmentEngine and placed beside it
        // under Surroundings, so the engine holds a reference to what stands in the scene.
        var portal = new SceneObject("Home Portal", active: false) { Landmarks.Portal.Drawn() };

        yield return SceneCamera.Build(View.Build(body, stack));
        yield return new SceneObject("Sounds") { sounds };
        yield return lumberjack;
        yield return new SceneObject("Trees") { trees, firstTrees };
        yield return new SceneObject("Logs") { new WoodLogsEngine { _woodLogTemplates = TreeKind.LogTemplates, _logSpawnRadius = 2.2f } };
        yield return places;
        // The first advice needs a level progress of exactly 0 or less; the gate hint below needs
        // at least 1, no power-up waiting and no rewards screen. Between the two, neither speaks.
        yield return HintLine.While(() =>
            facing.IsRiding || places.Require<TriggerZonesEngine>().LevelProgress > 0 ? "" : FirstStep(levels, facing, stack));
        foreach (var call in Caller.FromAfar(body.Transform)) yield return call;
        yield return HintLine.While(() => facing.IsRiding ? "" : PowerUpParts.News(powerUps, body.Transform));
        yield return HintLine.While(() => !facing.IsRiding && places.Require<TriggerZonesEngine>().LevelProgress >= 1
            && PowerUpParts.Waiting(powerUps, body.Transform) is null && Scenes.Find<LevelRewardsUIRoot>() == null ? "Through the gate!" : "");
        yield return Ride.Build(places.Require<Places>());
        yield return new SceneObject("Economy") { new EconomyEngine { _economyConfig = Prices } };
        yield return powerUps;
        yield return new SceneObject("Surroundings") { new EnvironmentEngine { _homePortal = portal }, portal };
        yield return levels;
        // This runs only when the caller asks for more after it has taken levels, so the engine
        // joins an object already handed over. A caller that stops at levels would get no
        // LevelEngine.
        levels.Add(new LevelEngine
        {
            _levelCollectionConfig = LevelList.Levels, _levelContainer = levels.Transform, _rewardsEveryLevels = ChestEveryLevels,
        });
    }

    /// <summary>Whoever stands beside a tree fells it: nobody has to press anything. Who comes back with wood on his back knows.</summary>
    private static string FirstStep(SceneObject levels, Facing lumberjack, WoodLogCollectionStack wood)
    {
        const string advice = "Walk up to a tree!";
        // The checks run from known advice or wood on his back to the level: no level yet, or a
        // plan other than the first, gives no text. While he chops, the advice is noted as told
        // but still returned this once.
        if (Told.Knows(advice) || wood.Count.CurrentValue > 0) return "";
        if (levels.GetInChildren<LevelSetting>() is not { } level || level.Plan != LevelList.Plans[0]) return "";
        if (lumberjack.IsChopping) Told.Note(advice);
        return advice;
    }

    private static readonly EconomyConfig Prices = new()
    {
        _strengthUpgradeCosts = [18, 45, 90, 150, 240, 360, 520, 750], _capacityUpgradeCosts = [12, 30, 65, 120, 200, 320, 480, 700],
        _costMultiplierPerLateUpgrade = 1.35f,
    };
}
