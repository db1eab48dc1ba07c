namespace Quandrel.Application.Pets.SaveState;

using Quandrel.Application.SaveState.Pets;

/// <summary>Stores whether there are pets at all for this player.</summary>
public sealed class SetPetsUnlocked(bool unlocked) : PetsSaveStateCommand
{
    protected override void Execute(PetsSaveState record) => record.IsUnlocked = unlocked;
}
