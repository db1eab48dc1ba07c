namespace Quandrel.Home.SaveState.Commands;

/// <summary>The base of all changes of what stands in the home, and of its sections.</summary>
public abstract class HomeGridSaveStateCommand : HomeSaveStateCommand
{
    protected sealed override void Execute(HomeSaveState saveState) => Execute(saveState.GridSaveState ??= new());

    protected abstract void Execute(GridSaveState grid);
}
