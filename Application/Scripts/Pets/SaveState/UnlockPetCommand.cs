namespace Quandrel.Application.Pets.SaveState;

using Quandrel.Application.SaveState.Pets;

/// <summary>Gives the player a pet; one that is owned already stays as it is.</summary>
public sealed class UnlockPetCommand(PetId petId, bool isNew) : PetsSaveStateCommand
{
    private readonly PetId _petId = petId;
    private readonly bool _isNew = isNew;

    protected override void Execute(PetsSaveState record)
    {
        record.UnlockedPets ??= [];
        record.NewPets ??= [];
        foreach (string id in _petId.Value)
        {
            if (record.UnlockedPets.Contains(id)) return;
            record.UnlockedPets.Add(id);
            if (_isNew) record.NewPets.Add(id);
        }
    }
}
