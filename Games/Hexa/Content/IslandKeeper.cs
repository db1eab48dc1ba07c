namespace Quandrel.HexIsland;

using Hexa;
using Quandrel.Runtime;

/// <summary>Stores the island a moment after it has grown or something was paid, and when the player leaves it.</summary>
public sealed class IslandKeeper : Component
{
    private const float Delay = 2;

    private float left;
    private int paid;

    public required GridManager Grid { get; init; }

    protected override void OnStarted() => Grid.Filled += _ => Note();

    protected override void OnUpdate()
    {
        int now = GameManager.Exists(out var game) && game.activeCell != null ? game.activeCell.requiredResources[0].filled : 0;
        if (now != paid) Note();
        paid = now;
        if (left > 0 && left <= Clock.Delta) Save();
        left -= Clock.Delta;
    }

    protected override void OnDisabled()
    {
        if (left > 0) Save();
    }

    /// <summary>Who builds without a pause does not put it off.</summary>
    private void Note() => left = left > 0 ? left : Delay;

    private void Save()
    {
        left = 0;
        try { Grid.SaveLevel(IslandScene.LEVEL, progress: true); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error(error, "The hex island cannot be stored"); }
    }
}
