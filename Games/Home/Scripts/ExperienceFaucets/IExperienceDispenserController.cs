namespace Quandrel.Home.ExperienceFaucets;

/// <summary>Gives experience for what the player does at home, and plays the levels that come of it.</summary>
public interface IExperienceDispenserController
{
    /// <summary>Plays every level that waits.</summary>
    Task HandleLevelUps(CancellationToken ct);

    void RegisterEvents();
}
