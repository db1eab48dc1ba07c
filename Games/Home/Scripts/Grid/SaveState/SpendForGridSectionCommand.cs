namespace Quandrel.Home.Grid.SaveState.Commands;

using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Home.SaveState;
using Quandrel.Home.SaveState.Commands;

/// <summary>Coins went into a section.</summary>
public sealed class SpendForGridSectionCommand(IGridSectionConfig gridSectionConfig, int amount) : HomeGridSaveStateCommand,
ISaveStateCommandWithFollowUpCommands
{
    private readonly IGridSectionConfig _gridSectionConfig = gridSectionConfig;
    private readonly int _amount = amount;

    public IEnumerable<ISaveStateCommand> FollowUpCommands => [new SetSpentSoftCurrencyOnAnyGridSectionCommand()];

    protected override void Execute(GridSaveState grid)
    {
        var spent = grid.SpentSoftCurrencyPerSection ??= [];
        spent[_gridSectionConfig.Id] = spent.GetValueOrDefault(_gridSectionConfig.Id) + _amount;
    }
}
