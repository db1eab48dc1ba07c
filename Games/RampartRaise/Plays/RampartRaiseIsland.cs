namespace Quandrel.Playtest;

/// <summary>The war for the atoll.</summary>
public sealed class RampartRaiseIsland : Campaign
{
    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await OnIslands(player);
    }
}
