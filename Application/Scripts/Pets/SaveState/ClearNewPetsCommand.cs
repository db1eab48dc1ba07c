namespace Quandrel.Application.Pets.SaveState;

using Quandrel.Application.SaveState.Pets;

/// <summary>Stores that all pets have been seen.</summary>
public sealed class ClearNewPetsCommand : PetsSaveStateCommand
{
    protected override void Execute(PetsSaveState record) => record.NewPets?.Clear();
}
