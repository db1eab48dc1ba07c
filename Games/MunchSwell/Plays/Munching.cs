/*
 * Plays rounds of the game as a trade until twenty are done. Begin sets the count to zero, and
 * PlayRound raises it once the prize is on the screen, whether the round was won or lost.
 */
namespace Quandrel.Playtest;

using Quandrel.MunchSwell.Content;

/// <summary>Eats for a living.</summary>
internal sealed class Munching() : Trade("Munch Swell", "MunchSwell")
{
    private const int Fights = 20;

    private int fights;

    public override string Record => """{"Level":5,"TotalBossFights":10}""";

    /// <summary>Once he knows all tables he can afford the skins.</summary>
    public override IEnumerable<string> Sights => MunchSwellContent.LevelNames.Concat(MunchSwellContent.SkinNames);

    /// <summary>He is paid for every tenth fight.</summary>
    public override float Minutes => 60;

    public override bool IsDone => fights >= Fights;

    public override void Begin(Player player) => fights = 0;

    protected override bool CanBegin => Glutton.IsReady;

    public override async Task PlayRound(Player player, bool wins)
    {
        // A round that is to be lost is played by wandering about.
        var glutton = new Glutton(player) { IsListless = !wins };
        await glutton.Start();
        await glutton.Eat();
        await glutton.GoOn();
        // Levels without a boss are finished by now, and Feed would wait in vain for one.
        if (!Glutton.HasFinished) await glutton.Feed();
        await player.Until(static () => Glutton.HasFinished, "the prize");
        fights++;
        await player.Press("Continue");
        await player.Until(static () => !Glutton.HasFinished, "the way on");
    }
}
