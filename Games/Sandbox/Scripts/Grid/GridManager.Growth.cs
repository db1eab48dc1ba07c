namespace SandBox;

using Quandrel.Runtime;

/// <content>What follows once the blocks are at rest: grass on open soil, and new ground for those who walk by themselves.</content>
public sealed partial class GridManager
{
    /// <summary>Where creatures walk; made anew when the blocks have settled.</summary>
    public WalkGround? surface;

    /// <summary>Seconds from the request to the new ground, and from there until the next request is heard.</summary>
    public float delayBeforeNavMeshBuild = 4, delayAfterNavmeshBuild = 6;

    private bool navmeshRequested, isOutdated;

    /// <summary>Creatures may find other ways from now on.</summary>
    public event Action? GroundChanged;

    /// <summary>Grass grows on soil unless something lies on it that keeps the light away.</summary>
    /// <param name="speed">A third of the seconds that it takes.</param>
    public void CheckGrowth(Block block, float speed, bool instant)
    {
        if (!block.soil) return;
        var above = GetBlock(block.coordinates + new Vector3Int(0, 0, block.size.Z));
        if (above == null || !above.blockGrassGrowth) block.GrowGreen(speed);
        else block.RemoveGreen(instant);
    }

    /// <summary>Once nothing moves any more.</summary>
    public async Task CheckGrowthWithDelay(Block block)
    {
        if (!block.soil) return;
        await Wait.Until(() => !busy, DestroyToken);
        if (block != null) CheckGrowth(block, 1, instant: false);
    }

    /// <summary>All that took part in the last pass.</summary>
    private void GrowAll()
    {
        for (int i = 0; i < arrayCount; i++)
            if (blockArray[i] is var block && block != null && block.soil) CheckGrowth(block, 1, instant: false);
        Array.Clear(blockArray);
        arrayCount = 0;
    }

    /// <summary>Now and then, however often it is asked; what changes in between is seen the next time.</summary>
    private async Task RequestNavmeshRebuild()
    {
        isOutdated = true;
        if (navmeshRequested) return;
        navmeshRequested = true;
        while (isOutdated)
        {
            await Wait.Seconds(delayBeforeNavMeshBuild, DestroyToken);
            isOutdated = false;
            if (surface != null) await surface.BuildAside(DestroyToken);
            GroundChanged?.Invoke();
            await Wait.Seconds(delayAfterNavmeshBuild, DestroyToken);
        }

        navmeshRequested = false;
    }
}
