namespace Quandrel.Playtest;

/// <summary>Both wars of the forts, one after the other.</summary>
public sealed class RampartRaise : Campaign
{
    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await OnIslands(player);
        await OnBoats(player);
    }
}
