namespace Quandrel.Application.Pets.SaveState;

using Quandrel.Application.SaveState.Pets;

/// <summary>Gives the player a pet; one that is owned already stays as it is.</summary>
public sealed class UnlockPetCommand(PetId petId, bool isNew) : PetsSaveStateCommand
{
    protected override void Execute(PetsSaveState record)
    {
        record.UnlockedPets ??= [];
        record.NewPets ??= [];
        foreach (string id in petId.Value)
        {
            if (record.UnlockedPets.Contains(id)) return;
            record.UnlockedPets.Add(id);
            if (isNew) record.NewPets.Add(id);
        }
    }
}
