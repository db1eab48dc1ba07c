namespace Quandrel.Application.Chests;

using R3;

/// <summary>The chest bar that all games fill together, and the chests gained by it.</summary>
public interface IChestController
{
    ReadOnlyReactiveProperty<Permille> GetChestProgression();

    /// <summary>The new value, which may lie beyond the whole. No chest is gained by this alone.</summary>
    Permille IncreaseChestProgressionForGames(Permille increase);

    /// <summary>Makes and stores a chest.</summary>
    RewardChest GainChest();

    bool RemoveChest(ChestId chestId);

    void SetProgressForGamesTo(Permille progress);

    /// <summary>Makes a chest for immediate opening; it is not stored.</summary>
    RewardChest OpenHiddenChest();
}
