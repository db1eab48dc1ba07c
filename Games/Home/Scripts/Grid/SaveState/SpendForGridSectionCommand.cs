/*
 * Adds an amount to what was already spent on a section, counting from 0 if the save has no entry:
 * 30 and then 20 make 50. The follow-up command is handed out whatever the amount.
 */
namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;

/// <summary>Coins went into a section.</summary>
public sealed class SpendForGridSectionCommand(IGridSectionConfig gridSectionConfig, int amount) : HomeGridSaveStateCommand,
ISaveStateCommandWithFollowUpCommands
{
    public IEnumerable<ISaveStateCommand> FollowUpCommands => [new SetSpentSoftCurrencyOnAnyGridSectionCommand()];

    protected override void Execute(GridSaveState grid)
    {
        var spent = grid.SpentSoftCurrencyPerSection ??= [];
        spent[gridSectionConfig.Id] = spent.GetValueOrDefault(gridSectionConfig.Id) + amount;
    }
}
