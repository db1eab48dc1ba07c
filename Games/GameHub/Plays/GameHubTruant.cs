namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>
/// Somebody who closes the game or runs away whenever he is asked for something. He can finish the lesson all the same.
/// </summary>
public sealed class GameHubTruant : Playthrough, IReturning
{
    private int visit;

    public int Returns => 6;

    protected override string Save => """
        {
            "SessionCount": 2, "SoftCurrency": 300, "UnlockedGames": ["PileDelve", "GrillRush"],
            "ChestUnlocks": { "TutorialChestsGiven": 1, "ChestUnlockSlots": [ { "Data": { "Guid": "AAAAAAAAAAAAAAAAAAAAAQ==", "Config": "tutorial" } } ] }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await PlayAgain(player);
    }

    /// <summary>
    /// Each time he gets one step further, leaves through the door, comes back, and closes the window in the middle of the next step.
    /// </summary>
    public async Task PlayAgain(Player player)
    {
        (string Sight, string What)[] steps =
        [
            ("UNLOCK YOUR FIRST GAME ROOM", "the first pad"), ("Build!", "the first building"), ("Add a game", "the first game"),
            ("Play!", "the first round"),
            ("UNLOCK THE SECOND ROOM", "the second pad"), ("Build!", "the second building"), ("Let's play!", "the end"),
        ];
        var (sight, what) = steps[visit++];
        await Owner.Enter(player);
        await Owner.Learn(
            player, () => Sight.FindButton(sight) is not null || Sight.Find(sight) is not null || Sight.Find("Hold: your ball falls!") is not null, what,
            visit < 6 ? "Pile Delve" : "Grill Rush");
        if (visit == steps.Length)
        {
            await player.Press("Let's play!");
            await player.Rest(1);
            Player.Expect(true, (bool)ReadSave()["GameSaveStates"]!["gamehub"]!["HasSeenTutorialCompleteMessage"]!, "The lesson is over");
        }
        else if (Sight.FindButton("Back") is not null)
        {
            await player.Press("Back");
            await Owner.Enter(player);
            await player.Drag(Player.At(.5f, .2f), Player.At(.4f, .1f), 1);
        }
    }
}
