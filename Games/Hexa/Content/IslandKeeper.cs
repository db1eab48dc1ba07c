namespace Quandrel.HexIsland;

using Hexa;
using Quandrel.Runtime;

/// <summary>Stores the island a moment after it has grown, and when the player leaves it.</summary>
public sealed class IslandKeeper : Component
{
    private const float Delay = 2;

    private float left;

    public required GridManager Grid { get; init; }

    /// <summary>Who builds without a pause does not put it off.</summary>
    protected override void OnStarted() => Grid.Filled += _ => left = left > 0 ? left : Delay;

    protected override void OnUpdate()
    {
        if (left > 0 && left <= Clock.Delta) Save();
        left -= Clock.Delta;
    }

    protected override void OnDisabled()
    {
        if (left > 0) Save();
    }

    private void Save()
    {
        left = 0;
        try { Grid.SaveLevel(IslandScene.LEVEL, progress: true); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error(error, "The hex island cannot be stored"); }
    }
}
