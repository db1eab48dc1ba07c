/*
 * Records a section as unlocked, drops the entry of what was spent on it, and keeps the new count.
 * FollowUpCommands chooses by that count, so it must be read after Execute; before, the count is 0
 * and it yields nothing.
 */
namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;

/// <summary>A section was bought. The first ones open more than floor.</summary>
public sealed class UnlockGridSectionCommand(IGridSectionConfig gridSectionConfig) : HomeGridSaveStateCommand, ISaveStateCommandWithFollowUpCommands
{
    private int _unlockedSectionsAfter;

    public IEnumerable<ISaveStateCommand> FollowUpCommands
    {
        get
        {
            // The steps add up: a count of 2 yields the first two commands, and 3 or more yields
            // all three, again at each later unlock.
            if (_unlockedSectionsAfter >= 1) yield return new SetBuiltAnyGridSectionAtHomeCommand();
            if (_unlockedSectionsAfter >= 2) yield return new SetBuiltEnoughGridSectionAtHomeToAccessGamesCommand();
            if (_unlockedSectionsAfter >= 3) yield return new SetBuiltEnoughGridSectionAtHomeToAccessTheHouseCommand();
        }
    }

    protected override void Execute(GridSaveState grid)
    {
        var unlocked = grid.UnlockedSectionIds ??= [];
        unlocked.Add(gridSectionConfig.Id);
        (grid.SpentSoftCurrencyPerSection ??= []).Remove(gridSectionConfig.Id);
        _unlockedSectionsAfter = unlocked.Count;
    }
}
