namespace Quandrel.Home.Pets;

using Quandrel.Application.Pets;
using Quandrel.Application.UI;
using Quandrel.Utils;
using R3;

/// <summary>The screen on which the player chooses who lives in the home.</summary>
public sealed class PetSelectionUIHandle : UIHandle
{
    private readonly ReactiveProperty<Option<PetId>> _newSelectedPet = new();

    public PetSelectionUIHandle(
        IEnumerable<IPetConfig> availablePets, IEnumerable<PetId> newPets, Option<PetId> currentSelectedPet,
        out ReadOnlyReactiveProperty<Option<PetId>> newSelectedPet)
    {
        (AvailablePets, NewPets, CurrentSelectedPet) = (availablePets, newPets, currentSelectedPet);
        newSelectedPet = _newSelectedPet;
    }

    public override string AddressableKey => "Home/PetSelectionUI";
    public override bool IsBlockingLowerUI => true;

    public IEnumerable<IPetConfig> AvailablePets { get; }

    /// <summary>Those that the player has not seen yet.</summary>
    public IEnumerable<PetId> NewPets { get; }

    public Option<PetId> CurrentSelectedPet { get; }

    /// <summary>The choice on the screen; nothing until the screen is there.</summary>
    public ReactiveProperty<Option<PetId>> NewSelectedPet => _newSelectedPet;

    /// <summary>False when the screen could not be made: then nothing was chosen either.</summary>
    public bool WasShown { get; set; }
}
