namespace Quandrel.Home.Pets;

using Quandrel.Runtime;

/// <summary>A place on a thing where a pet settles down.</summary>
public sealed class PetSpot : Component
{
    /// <summary>Who holds it.</summary>
    public PetBehaviour? MyPet;

    public void TakeSpot(PetBehaviour pet) => MyPet = pet;

    public void FreeSpot() => MyPet = null;

    /// <summary>The thing was lifted or put down.</summary>
    public void SpotDisturbed()
    {
        if (MyPet != null) MyPet.ExitSpot();
    }
}
