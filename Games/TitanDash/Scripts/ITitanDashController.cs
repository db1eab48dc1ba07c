namespace Quandrel.TitanDash;

/// <summary>What the game's own services ask of it.</summary>
public interface ITitanDashController
{
    bool IsRageModeOn { get; }

    /// <summary>False once the player is on his way out.</summary>
    bool IsGameRunning { get; }

    /// <summary>Leaves the level as it is and builds the one that the record names.</summary>
    void ActivateMenuAndLoadCurrentLevel();
}
