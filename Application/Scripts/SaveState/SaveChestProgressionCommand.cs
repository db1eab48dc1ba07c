namespace Quandrel.Application.SaveState;

/// <summary>Stores how far a bar has come towards the next chest.</summary>
public sealed class SaveChestProgressionCommand(string id, Permille progress) : ApplicationSaveStateCommand
{
    protected override void Execute(ApplicationSaveState saveState)
    {
        var bars = saveState.ChestProgressions ??= [];
        var bar = bars.Find(bar => bar?.Id == id);
        if (bar is null) bars.Add(bar = new() { Id = id });
        bar.ProgressPermilles = progress.Permilles;
    }
}
