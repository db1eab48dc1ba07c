/*
 * Leaves a record in which each configured skin has a state, the first is unlocked and the worn
 * one exists.
 */
namespace Quandrel.MunchSwell.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.MunchSwell.Configs;

/// <summary>Mends a damaged record, and brings its skins in line with those that there are now.</summary>
public sealed class MunchSwellSkinMigrationCommand(GameId gameId, IMunchSwellConfig config) : MunchSwellSaveStateCommand(gameId)
{
    protected override void Execute(MunchSwellSaveState saveState)
    {
        saveState.Mend();
        var skins = config.SkinConfigs;
        // An empty list would make the test below true for each state and delete them all, and
        // skins[0] would throw.
        if (skins.Count == 0) return;
        var states = saveState.SkinStates.View().ToList();
        foreach (var (i, skin) in skins.Index())
            if (!states.Exists(state => state.ID == skin.ID)) states.Add(new(skin.ID, 0, i == 0 ? 1 : 0));
        states.RemoveAll(state => skins.All(skin => skin.ID != state.ID));
        saveState.SkinStates = states;
        string first = skins[0].ID;
        if (skins.All(skin => skin.ID != saveState.SelectedSkinId)) saveState.SelectedSkinId = first;
        // Found in any case: the loop above has added it if it was missing.
        var own = states.Find(state => state.ID == first)!;
        if (own.Level < 1) own.Level = 1;
    }
}
