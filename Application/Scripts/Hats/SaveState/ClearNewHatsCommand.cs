namespace Quandrel.Application.Hats.SaveState;

using Quandrel.Application.SaveState.Hats;

/// <summary>Stores that all hats have been seen.</summary>
public sealed class ClearNewHatsCommand : HatsSaveStateCommand
{
    protected override void Execute(HatsSaveState record) => record.NewHatItems?.Clear();
}
