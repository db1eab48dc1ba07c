namespace Quandrel.Playtest;

using Quandrel.SplashChute.Content;

/// <summary>Races for a living. Nobody is paid for a crash, but the last one in the pool is.</summary>
internal sealed class Racing() : Trade("Splash Chute", "SplashChute")
{
    public override string Record => """{"TotalWonLevelsCount":4,"HasShownTutorial":true}""";

    public override IEnumerable<string> Sights => Tracks.All.SelectMany(static world => world).Select(static track => track.Name);

    protected override bool CanBegin => Sight.FindButton("Start") is not null;

    public override async Task PlayRound(Player player, bool wins)
    {
        await player.Press("Start");
        await ChuteHand.Race(player, () => new() { IsClumsy = !wins });
        await player.Until(static () => Sight.FindButton("Continue") is not null || Sight.FindButton("Try again") is not null, "the result", 60);
        if (Sight.FindButton("Try again") is not null) await player.Press("Try again");
    }
}
