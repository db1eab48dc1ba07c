namespace Quandrel.Home.Animals;

/// <summary>Lets birds visit the home.</summary>
public interface IBirdController
{
    /// <summary>Offers a bird to every free spot.</summary>
    void ScanForBirdSpots();

    void SetupFromCurrentScene();
}
