namespace Quandrel.VillageFuse;

using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>Houses know their neighbours; experience raises the player's level, and that the land.</summary>
public sealed partial class VillageFuseEngine
{
    private const float LEVEL_UP_DELAY = .5f;

    public int PlayerLevel;

    /// <summary>By player level; the last one holds for all later levels.</summary>
    public int[] _levelXPRequirements = [10];

    /// <summary>Tells of a larger game; inside of it there is nothing to tell.</summary>
    public SceneObject? _tumblewickPromotion;
    public SceneObject? _tumblewickButton;

    private int _xpCount;

    /// <summary>Lets all houses look at each other.</summary>
    public void CheckHouseBlocks()
    {
        var houses = Blocks.FindAll(static block => block.House != null);
        foreach (var block in houses)
        {
            var house = block.House!;
            house.Coordinates = block.Coordinates;
            for (int i = 0; i < BlockDirections.COUNT; i++)
                house.SurroundingBlocks[i] = GetHouseBlock(block.Coordinates + BlockDirections.BlockDirectionByIndex(i).ToVector3Int());
        }

        foreach (var block in houses) block.House!.SetBlockProps();
    }

    public int GetLevelXPRequirement() => _levelXPRequirements[Math.Min(PlayerLevel, _levelXPRequirements.Length - 1)];

    public void AddXP(int amount)
    {
        _xpCount += amount;
        GameUI.UpdateXPUI(PlayerLevel, _xpCount, GetLevelXPRequirement());
        if (_xpCount >= GetLevelXPRequirement()) LevelUp(LEVEL_UP_DELAY, DestroyToken).Forget();
    }

    public async Task LevelUp(float delay, CancellationToken ct)
    {
        _xpCount = Math.Max(_xpCount - GetLevelXPRequirement(), 0);
        PlayerLevel++;
        await Wait.Seconds(delay, ct);
        UpdateBlockVisuals();
        GameUI.ShowLevelUpNotification();
        GameUI.UpdateXPUI(PlayerLevel, _xpCount, GetLevelXPRequirement());
    }

    public void OpenPromotionPopup() => Show(_tumblewickPromotion, true);

    /// <summary>For those who build the game.</summary>
    private void SkipLevel()
    {
        LevelUp(0, DestroyToken).Forget();
        foreach (var block in Blocks.ToArray())
            if (block.Ground && block.Sunken && block.UnlockLevel + 1 <= PlayerLevel) block.RaiseBlock();
    }

    private void ShowPromotion(bool show)
    {
        Show(_tumblewickPromotion, show);
        Show(_tumblewickButton, show || PlayerLevel > 7);
    }

    private static void Show(SceneObject? thing, bool show)
    {
        if (thing != null) thing.SetActive(show);
    }
}
