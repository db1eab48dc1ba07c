namespace Quandrel.Application.Pets.SaveState;

using Quandrel.Application.SaveState.Pets;
using Quandrel.Utils;

/// <summary>Stores which pet walks with the player, if any.</summary>
public sealed class SetPrimaryPetCommand(Option<PetId> petId) : PetsSaveStateCommand
{
    protected override void Execute(PetsSaveState record) => record.CurrentPrimaryPet = petId.FlatMap(static pet => pet.Value).GetOrElse(null);
}
