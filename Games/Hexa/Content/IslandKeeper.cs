namespace Quandrel.HexIsland;

using Hexa;
using Quandrel.Runtime;

/// <summary>Stores the island when the player leaves it, if it has grown.</summary>
public sealed class IslandKeeper : Component
{
    public required GridManager Grid { get; init; }

    private bool hasGrown;

    protected override void OnStarted() => Grid.Filled += _ => hasGrown = true;

    protected override void OnDisabled()
    {
        if (!hasGrown) return;
        hasGrown = false;
        try { Grid.SaveLevel(IslandScene.LEVEL, progress: true); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error(error, "The hex island cannot be stored"); }
    }
}
