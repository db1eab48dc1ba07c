namespace Quandrel.Application.Experience;

using Quandrel.Application.SaveState.Experience;

/// <summary>Stores how far levels go at present.</summary>
public sealed class SetMaximumPlayerLevel(int maximumLevel) : ExperienceSaveStateCommand
{
    protected override void Execute(ExperienceSaveState record) => record.MaximumLevel = maximumLevel;
}
