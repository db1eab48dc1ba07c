namespace Quandrel.HamletCraft;

using System.Numerics;
using Quandrel.Application.LoadingScreen;
using Quandrel.HamletCraft.SaveState;
using Quandrel.HamletCraft.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Village;
using Quandrel.Utils;
using R3;

/// <summary>
/// The village of one level: its blocks, what they cost, who lives there, and what is to be done. The screen of the game shows it.
/// </summary>
public sealed partial class HamletCraftEngine : Component, IHamletCraftEngine
{
    private const float RebuildPause = .03f, AfterRebuilding = .5f, FirstLook = 2;

    public required HamletCraftGameSettings Settings;
    public required CellGrid _grid;

    /// <summary>One for each kind of block.</summary>
    public required Template<Block>[] BlockTemplates;

    /// <summary>Shown where a block comes or goes.</summary>
    public required Template _createEffect;

    /// <summary>Where villagers walk.</summary>
    public required WalkGround _navMesh;

    public required Template<HamletCraftCharacter> _characterTemplate;
    public required Template<Farm> _farmTemplate;
    public required Template<Fish> _fishTemplate;
    public required BoxCollider _fishSpawnArea;
    public required ClipPlayer _levelEndAnimation;

    /// <summary>Shows under the finger what a tap would do.</summary>
    public required SceneObject _cursorParent, _addcursor, _erasecursor;

    /// <summary>Shows a new player where to build.</summary>
    public required SceneObject _ftueIndicator;

    private readonly ReactiveProperty<float> _levelProgress = new(0);
    private HamletCraftUI _ui = null!;
    private HamletCraftLevelData _currentLevel = new();
    private int _levelIndex, _coinCount, _nextBlockCost;

    private Phase _phase;

    /// <summary>The player has had a moment to look at the village.</summary>
    private bool _hasLookedAround;

    private bool _hideTutorial;

    private enum Phase
    {
        /// <summary>What was stored is set up again, block by block.</summary>
        Rebuilding,
        Playing,

        /// <summary>A task is done, and celebrated.</summary>
        Celebrating,
        Complete,
    }

    public event Action? BlockPlaced;

    public event Action? LevelComplete;

    public event Action? GoToNextLevel;

    public event Action? LightHapticsFeedBack;

    public event Action<int, HamletCraftLevelData.TaskType>? TaskComplete;

    public event Action<int>? CoinsAdded;

    public List<Block> LevelBlocks => Blocks;

    public int Coins => _coinCount;

    public int LevelIndex => _levelIndex;

    public int NextBlockCost => _nextBlockCost;

    public ReadOnlyReactiveProperty<float> LevelProgress => _levelProgress;

    /// <summary>Nobody builds now. The first level lets one look around before it can be touched.</summary>
    public bool IsBusy => _phase != Phase.Playing || (_levelIndex < 1 && !_hasLookedAround);

    public bool IsCelebrating => _phase is Phase.Celebrating or Phase.Complete;

    public HamletCraftGameSettings GetGameSettings() => Settings;

    public HamletCraftLevelData GetCurrentLevel() => _currentLevel;

    public void SetUp(Option<IHamletCraftSaveState> saveState, bool hideTutorial)
    {
        _hideTutorial = hideTutorial;
        _ui = Scenes.Find<HamletCraftUI>() ?? throw new InvalidOperationException("The village needs the screen of its game.");
        Log.Info($"Found: {_ui}");
        _ui.SetUp(this);
        _ftueIndicator.SetActive(false);
        _ui.HideGameUI(instantly: true);
        foreach (var record in saveState)
        {
            _levelIndex = Math.Max(record.Level, 0);
            _currentLevel = ChooseLevel(_levelIndex);
            _coinCount = Math.Max(record.Coins, 0);
            _taskIndex = Math.Max(record.CurrentTask, 0);
            _ui.SetLevelNumber(_levelIndex);
            CreateLevelRoutine([.. record.Blocks], DestroyToken).Forget();
            return;
        }

        _currentLevel = ChooseLevel(0);
        _coinCount = Settings.StartingCoins;
        Initialize();
    }

    protected override void OnStarted()
    {
        ShowFirstSteps(DestroyToken).Forget();
        CreateFish(DestroyToken).Forget();
    }

    /// <summary>The same number always gives the same level, or a village that is left would find other tasks on its return.</summary>
    private HamletCraftLevelData ChooseLevel(int index)
    {
        if (index < Settings.Levels.Length) return Settings.Levels[index];
        return Settings.RandomLevelPool[new Random(index).Next(Math.Max(Settings.RandomLevelPool.Length - 1, 1))];
    }

    /// <summary>Sets up what was stored, block by block, as a sight and not as a wait: nobody is to miss it behind the loading screen.</summary>
    private async Task CreateLevelRoutine(IHamletCraftBlockSaveState[] blocks, CancellationToken ct)
    {
        await Wait.Until(static () => Scenes.Find<LoadingScreenBehaviour>() == null, ct);
        foreach (var saved in blocks)
        {
            var cell = new Vector3Int(saved.X, saved.Y, saved.Z);
            if (saved.TypeIndex < 0 || saved.TypeIndex >= BlockTemplates.Length || cell.Y < 0 || cell.Y > Settings.MaxBuildingHeight
                || !IsInReach(cell))
            {
                Log.Warning($"A stored block is of no known kind or has no place: {saved.TypeIndex} at {cell}");
                continue;
            }

            var block = CreateBlock(BlockTemplates[saved.TypeIndex], cell);
            if (block == null) continue;
            Welcome(block);
            CheckBlocks();
            await Wait.Seconds(RebuildPause, ct);
        }

        await Wait.Seconds(AfterRebuilding, ct);
        Initialize();
    }

    private void Initialize()
    {
        SetNextBlockCost();
        UpdateUI();
        _phase = Phase.Playing;
        _ui.ShowGameUI();
        SetNewTask();       // the last one may have been done before the player left
        _ui.CreateBlockButtons(_levelIndex);
        if (_levelIndex < 1) _ui.HideEraseButton();
    }

    private async Task ShowFirstSteps(CancellationToken ct)
    {
        await Wait.Seconds(FirstLook, ct);
        if (_phase == Phase.Rebuilding) await Wait.Until(() => _phase != Phase.Rebuilding, ct);
        _hasLookedAround = true;
        CheckFtueStep();
    }

    private void UpdateUI()
    {
        if (_ui != null) _ui.UpdateUI(_coinCount, _characterCount, _nextBlockCost);
    }
}
