namespace Quandrel.HamletCraft;

using Quandrel.Application.Hats;
using Quandrel.HamletCraft.SaveState;
using Quandrel.Utils;
using R3;

/// <summary>The village, as whoever runs the game sees it.</summary>
public interface IHamletCraftEngine
{
    /// <summary>Builds what is stored, and begins the level.</summary>
    /// <param name="hideTutorial">The first steps are not shown.</param>
    void SetUp(Option<IHamletCraftSaveState> saveState, bool hideTutorial);

    HamletCraftGameSettings GetGameSettings();

    HamletCraftLevelData GetCurrentLevel();

    /// <summary>A tap has built or removed something, or found its place taken.</summary>
    event Action? BlockPlaced;

    /// <summary>The last task is done.</summary>
    event Action? LevelComplete;

    event Action? GoToNextLevel;

    event Action? LightHapticsFeedBack;

    /// <summary>With the number of the task and what it counted.</summary>
    event Action<int, HamletCraftLevelData.TaskType>? TaskComplete;

    /// <summary>Coins from villagers and fields have arrived.</summary>
    event Action<int>? CoinsAdded;

    /// <summary>In the order in which they were built. Goes on changing.</summary>
    List<Block> LevelBlocks { get; }

    int Coins { get; }

    /// <summary>The task to be stored: the next one, as soon as one is done.</summary>
    int CurentTask { get; }

    /// <summary>The share of the tasks that are done.</summary>
    ReadOnlyReactiveProperty<float> LevelProgress { get; }

    /// <summary>The first villager wears it.</summary>
    Task InitializeHats(IHatConfig hatConfig, CancellationToken ct);
}
