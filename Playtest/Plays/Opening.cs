namespace Quandrel.Playtest;

/// <summary>A new player's first minute: the loading screen, the question of consent, the selection.</summary>
public sealed class Opening : Playthrough
{
    public override async Task Play(Player player)
    {
        await player.Rest(.34);
        await player.Picture("opening-1-loading");
        await player.See("Welcome!");
        await player.Rest(1);
        await player.Picture("opening-2-consent");
        await player.Press("Accept all");
        await player.See("Choose a game");
        await player.Rest(3);
        await player.Picture("opening-3-selection");
    }
}
