namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Village;

/// <summary>
/// The board: who lies where, and how it begins. Its other files: merging, containers, the file, houses and levels, villagers, touches, the lessons,
/// and the island that is built with taps before all that.
/// </summary>
public sealed partial class VillageFuseEngine : Component
{
    public static readonly Vector3Int Up = new(0, 1, 0), Down = new(0, -1, 0);

    /// <summary>This is the island of the beginning: every tap builds, and nothing is kept.</summary>
    public bool _tapToBuildMode;
    public bool _enableSaving;
    public required CellGrid _grid;
    public required Template _housePlacementEffect, _levelUpEffect, _houseAppearEffect, _disappearEffect, _disappearEffectSmall, _waterSplashEffect;
    public required Template<VillageFuseItemInfoBar> InfoBarTemplate;

    /// <summary>How the pieces of a file are made, by their ID.</summary>
    public Template<VillageFuseBlock>[] _blockTemplates = [];

    /// <summary>Everything on the board, in the order in which it came. Merging keeps to it.</summary>
    public List<VillageFuseBlock> Blocks = [];

    private VillageFuseGameUI? _gameUI;
    private bool _isReady;

    /// <summary>What the scene brought along, and where: a house among it comes up with its land. One that the player put over the water does not
    /// wait.</summary>
    private HashSet<(string, Vector3Int)> _laid = [];

    /// <summary>Told of whatever happens on the board, and to which piece.</summary>
    public event Action<BoardMoment, VillageFuseBlock>? Happened;

    public VillageFuseGameUI GameUI => _gameUI!;

    internal void Tell(BoardMoment moment, VillageFuseBlock block) => Happened?.Invoke(moment, block);

    // ---- cells -----------------------------------------------------------------------------------------------------

    /// <summary>The first block of a cell.</summary>
    /// <param name="onlyActive">Answers none if that one is hidden or sunken.</param>
    public VillageFuseBlock? GetBlock(Vector3Int coordinates, bool onlyActive)
    {
        foreach (var block in Blocks)
            if (block.Coordinates == coordinates) return onlyActive && (!block.Object.IsActive || block.Sunken) ? null : block;
        return null;
    }

    /// <summary>The highest one of an unbroken column.</summary>
    public VillageFuseBlock? GetTopmostBlock(Vector3Int coordinates)
    {
        var top = GetBlock(coordinates, false);
        while (top != null && GetBlock(top.Coordinates + Up, false) is { } above) top = above;
        return top;
    }

    /// <summary>The first cell without a block, from here upwards.</summary>
    public Vector3Int GetFreeVerticalPosition(Vector3Int coordinates)
    {
        while (GetBlock(coordinates, false) != null) coordinates += Up;
        return coordinates;
    }

    public VillageFuseBlockHouse? GetHouseBlock(Vector3Int coordinates)
    {
        foreach (var block in Blocks)
            if (block.House != null && block.Coordinates == coordinates) return block.House;
        return null;
    }

    /// <summary>Land above the water with nothing on it. Where a piece has just left for another one, it may come back.</summary>
    public VillageFuseBlock? GetNearestFreeGroundBlock(Vector3Int coordinates)
    {
        VillageFuseBlock? nearest = null;
        float best = float.MaxValue;
        foreach (var block in Blocks)
        {
            if (!block.Ground || block.Sunken) continue;
            float distance = Vector3.DistanceSquared(block.Coordinates, coordinates);
            var above = block.Coordinates + Up;
            if (distance >= best || GetBlock(above, false) != null || IsHomeOfFlying(above)) continue;
            (nearest, best) = (block, distance);
        }

        return nearest;
    }

    public int GetUnsunkenGroundAmouunt()
    {
        int count = 0;
        foreach (var block in Blocks)
            if (block.Ground && !block.Sunken) count++;
        return count;
    }

    public Vector3 PlaceOf(Vector3Int coordinates) => _grid.CentreOf(coordinates);

    // ---- pieces ----------------------------------------------------------------------------------------------------

    public VillageFuseBlock CreateNewBlock(Template<VillageFuseBlock> template, Vector3 startPosition, Vector3Int endCoordinates, int level)
    {
        var block = template.Create(startPosition, Quaternion.Identity, Object);
        (block.Engine, block.Level, block.Coordinates) = (this, level, endCoordinates);
        Blocks.Add(block);
        block.UpdateVisuals();
        block.Flash();
        block.Move(PlaceOf(endCoordinates), jump: false);
        CheckIfNewDiscovery(block, showAsNew: true);
        return block;
    }

    public void RemoveBlock(VillageFuseBlock block)
    {
        Blocks.Remove(block);
        block.Object.Destroy();
    }

    public void UpdateBlockVisuals()
    {
        foreach (var block in Blocks.ToArray()) block.UpdateVisuals();
    }

    /// <summary>What lies on sunken land is not seen before it rises.</summary>
    public void CheckHiddenBlocks()
    {
        foreach (var block in Blocks)
            if (block.Ground && block.Sunken && GetBlock(block.Coordinates + Up, false) is { } above
                && (above.House == null || _laid.Contains((above.ID, above.Coordinates)))) above.Object.SetActive(false);
    }

    public void ShowUnlockLevelNumbers()
    {
        foreach (var block in Scenes.FindAll<VillageFuseBlock>())
            if (block.Ground) block.ShowUnlockLevelNumbers();
    }

    public void HideUnlockLevelNumbers()
    {
        foreach (var block in Scenes.FindAll<VillageFuseBlock>()) block.HideUnlockLevelNumbers();
    }

    protected override void OnStarted()
    {
        if (_tapToBuildMode)
        {
            if (_enableSaving && FreeSaveSystem.LoadVillageFuseData() is not null) SavedBoardFound?.Invoke();
            CreateBuildingMaterialsToSlots();
        }

        Blocks = Scenes.FindAll<VillageFuseBlock>();
        foreach (var block in Blocks) block.Coordinates = _grid.CellAt(block.Transform.Position);
        _laid = [.. Blocks.Where(static block => !block.Ground).Select(static block => (block.ID, block.Coordinates))];
        if (_enableSaving && !_tapToBuildMode) LoadSaveData();
        ShowPromotion(false);
        _containerSlotCoordinates = [.. _containerSlots.Select(slot => _grid.CellAt(slot.Position))];
        foreach (var block in Blocks.ToArray()) SetUp(block);
        CheckHiddenBlocks();
        CheckHouseBlocks();
        foreach (var block in Blocks.ToArray())
            if (block.Object.IsActive) CheckIfNewDiscovery(block, showAsNew: false);
        _gameUI = Scenes.Find<VillageFuseGameUI>(includeInactive: true) ?? throw new InvalidOperationException("The board has no screen.");
        _gameUI.Initialize(this);
        _gameUI.UpdateXPUI(PlayerLevel, _xpCount, GetLevelXPRequirement());
        _isReady = true;
        foreach (var character in Characters.ToArray())
            if (character.TargetBlock != null && !character.TargetBlock.Sunken) CheckIfBlockIsTargetBlock(character.TargetBlock);
        CheckTutorialStep();
    }

    protected override void OnUpdate()
    {
        HandleFingers();
        CountDownToSave();
        if (DeveloperKeys.IsPressed(Key.L)) SkipLevel();
    }

    /// <summary>Nothing is lost when the player leaves, or closes the window in the middle of a merge.</summary>
    protected override void OnDisabled()
    {
        if (_isReady && !_tapToBuildMode) SaveData();
    }

    private void SetUp(VillageFuseBlock block)
    {
        block.Coordinates = _grid.CellAt(block.Transform.Position);
        block.Transform.Position = PlaceOf(block.Coordinates);
        block.Engine = this;
        if (block.House != null) block.House.SetUp(this, generateCoins: true);
        block.UpdateVisuals();
        if (block.StackCount > 0) block.UpdateInfoBar();
    }
}
