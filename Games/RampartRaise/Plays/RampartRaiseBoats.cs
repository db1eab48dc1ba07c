namespace Quandrel.Playtest;

/// <summary>The war in the harbour.</summary>
public sealed class RampartRaiseBoats : Campaign
{
    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await OnBoats(player);
    }
}
