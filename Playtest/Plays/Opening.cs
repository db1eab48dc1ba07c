namespace Quandrel.Playtest;

/// <summary>A new player's first minute: the loading screen, then whatever the game begins with.</summary>
public sealed class Opening : Playthrough
{
    public override async Task Play(Player player)
    {
        await player.Rest(1);
        await player.Picture("opening-1-loading");
        await player.Rest(10);
        await player.Picture("opening-2");
    }
}
