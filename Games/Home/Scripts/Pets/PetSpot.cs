namespace Quandrel.Home.Pets;

using Quandrel.Runtime;

/// <summary>A place on a thing where a pet settles down.</summary>
public sealed class PetSpot : Component
{
    private const float RestSeconds = 3;

    /// <summary>Who holds it.</summary>
    public PetBehaviour? MyPet;

    /// <summary>Its last pet has been gone for a while.</summary>
    public bool Available;

    public void TakeSpot(PetBehaviour pet) => MyPet = pet;

    public void FreeSpot()
    {
        MyPet = null;
        ActivateAfterDelay(DestroyToken).Forget();
    }

    /// <summary>The thing was lifted or put down.</summary>
    public void SpotDisturbed()
    {
        if (MyPet != null) MyPet.ExitSpot();
    }

    private async Task ActivateAfterDelay(CancellationToken ct)
    {
        await Wait.Seconds(RestSeconds, ct);
        Available = true;
    }
}
