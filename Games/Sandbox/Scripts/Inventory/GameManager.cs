namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>Counts what the player has dug up, and lets him dig or climb.</summary>
public sealed class GameManager : SingletonBehaviour<GameManager>
{
    /// <summary>What he can step onto with the axe in his hand.</summary>
    private const float DiggingStep = .1f;

    private const int Gift = 10;

    public required GridManager gridManager;

    /// <summary>He digs; else he climbs.</summary>
    public bool mine = true;

    /// <summary>On the player's back; there may be none.</summary>
    public StorageArray? backPack;

    /// <summary>Ever collected, by the place of the kind in the palette.</summary>
    public List<int> blockInventory { get; } = [];

    public float originalMaxStepHeight { get; private set; }

    /// <summary>The pack gets one thing to show, however many were found at once.</summary>
    public void AddBlockToInventory(string name, Vector3 startPosition, Quaternion startRotation, int amount)
    {
        var kinds = gridManager.pallette.Blocks;
        for (int i = 0; i < kinds.Length && i < blockInventory.Count; i++)
        {
            if (kinds[i].Inert.Object.Name != name) continue;
            blockInventory[i] += amount;
            if (backPack != null) backPack.AddDefinedResource(kinds[i].Inert, startPosition, startRotation);
        }

        if (UIManager.Exists(out var bar)) bar.UpdateAmounts();
        if (ItemInventoryMenu.Exists(out var menu)) menu.AddItem(name, AddFirstInList: false);
    }

    /// <summary>Fills the bag for developers; nothing counts as found.</summary>
    public void AddAllBlocksToInventory(int amount)
    {
        if (!ItemInventoryMenu.Exists(out var menu)) return;
        foreach (var kind in gridManager.pallette.Blocks)
            for (int i = 0; i < amount; i++) menu.AddItem(kind.Inert.Object.Name, AddFirstInList: false);
    }

    public bool InvetoryHasBlock(int index) => index >= 0 && index < blockInventory.Count && blockInventory[index] > 0;

    public void ToggleMining()
    {
        mine = !mine;
        SetMining();
    }

    public void SetMining()
    {
        if (Digger.Exists(out var digger)) digger.active = mine;
        if (PlayerGroundDetection.Exists(out var feet)) feet.m_maxStepHeight = mine ? DiggingStep : originalMaxStepHeight;
        if (!mine && digger != null) digger.Rest();
        if (UIManager.Exists(out var bar) && bar.miningActiveIndicator != null) bar.miningActiveIndicator.SetActive(mine);
    }

    protected override void OnStarted()
    {
        foreach (var _ in gridManager.pallette.Blocks) blockInventory.Add(0);
        if (PlayerGroundDetection.Exists(out var feet)) originalMaxStepHeight = feet.m_maxStepHeight;
        SetMining();
    }

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.D1)) AddAllBlocksToInventory(Gift);
        if (DeveloperKeys.IsPressed(Key.F)) ToggleMining();
        if (DeveloperKeys.IsPressed(Key.C)) gridManager.Simulate(0).Forget();
        if (DeveloperKeys.IsPressed(Key.E)) gridManager.DeleteBlockUnderCursor();
        if (DeveloperKeys.IsPressed(Key.G)) gridManager.CheckIfBlocksInSameCoordinates();
    }
}
