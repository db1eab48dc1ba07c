namespace Quandrel.Home.Animals;

/// <summary>The scene side of the birds.</summary>
public interface IBirdEngine
{
    void ScanForBirdSpots();
}
