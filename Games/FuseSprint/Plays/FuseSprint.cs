/*
 * Plays the game through its interface from a prepared save and checks the save it leaves. Play
 * buys the upgrades, loses one run on purpose, wins two through Win, goes home and compares coins,
 * experience, chest bar and the game's record. Run steers a single attempt and adds the coins
 * earned on the way to the money field, which the final record is then measured against.
 */
namespace Quandrel.Playtest;

using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>
/// The row of runners, second and third level: one upgrade is paid, the other one is a gift for a video, the first run ends at a block, and
/// the next two lead through every kind of gate and fill the chest bar. At the end the save holds exactly that.
/// </summary>
public sealed class FuseSprint : Playthrough
{
    /// <summary>
    /// After the paid upgrade 10 of the 60 are left, too little for another at 50; the second one
    /// can therefore only come as the gift.
    /// </summary>
    private const int Money = 60, UpgradePrice = 50, FirstReward = 60, SecondReward = 70, Prize = 60, ExperienceWon = 75, ExperienceLost = 10;

    /// <summary>
    /// Starts at 10, what is left after the purchase. Run adds what the row grants; the two level
    /// rewards are added only when the record is put together.
    /// </summary>
    private int money = Money - UpgradePrice;

    /// <summary>
    /// With three dollar signs only triple braces insert a value, so the single and double braces
    /// of the JSON stay as they are.
    /// </summary>
    protected override string Save => $$$"""
        {
            "SessionCount": 1, "UnlockedGames": ["fusesprint"],
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "fusesprint": { "FuseSprintData": { "LevelIndex": 1, "IngameCurrency": {{{Money}}} } } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Fuse Sprint");
        await player.See("Make every shot count!");
        await player.Rest(1.5);
        await player.Picture("fusesprint-01-lesson");
        await player.Press("Fire Power");
        await player.See("Free");
        await player.Rest(.6);
        await player.Picture("fusesprint-02-upgrades");
        await player.Press("Fire Rate");
        await player.Miss("Fire Rate");       // neither money nor another video is left for it

        await Run(player, new Sprinter(player) { IsReckless = true }, "03");
        Player.Expect(true, Sprinter.HasLost, "A crash");
        await player.Press("Try again");

        // Both winning runs share this sprinter, because Chosen is checked once, after the second,
        // for the gates of both.
        var careful = new Sprinter(player);
        await Win(player, careful, "04");
        await player.Press("Play again");
        await Win(player, careful, "05");
        Player.Expect("Fire Rate +4, Fire Rate x 3, Multiplier+", careful.Chosen, "The gates");
        await player.Press("Send home");
        await player.Press("Go home");
        await player.See("Choose a game");

        var save = ReadSave();
        Player.Expect(Prize * 2, (int)save["SoftCurrency"]!, "Coins");
        // One lost run and two won ones: 10 + 2 * 75 = 160.
        Player.Expect(
            ExperienceLost + ExperienceWon * 2, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "Experience");
        Player.Expect(0, (int)save["ChestProgressions"]![0]!["ProgressPermilles"]!, "The chest bar, filled once and empty again");
        // Compared as text, so the order of the properties counts as much as their values. Three
        // runs were started and two completed, which takes LevelIndex from 1 to 3. The currency is
        // at least 10 + 60 + 70 = 140, plus whatever the row granted.
        string record = $$$"""
            {"FuseSprintData":{"BaseAttributes":{"DamageLevel":1,"FireRateLevel":1},"LevelIndex":3,"IngameCurrency":{{{money + FirstReward + SecondReward}}},"StartedRuns":3,"CurrentLevelAttempts":0,"CompletedRuns":2,"Vars":[],"IsFirstStart":false,"IsFirstRun":false}}
            """;
        Player.Expect(record, save["GameSaveStates"]!["fusesprint"]!.ToJsonString(), "The game's record");
    }

    private async Task Win(Player player, Sprinter sprinter, string number)
    {
        await Run(player, sprinter, number);
        Player.Expect(true, Sprinter.HasWon, "A victory");
        await player.Rest(1.8);
        await player.Picture($"fusesprint-{number}-d-won");
        await player.Press("Continue");
    }

    /// <summary>Counts what the row earns on its way.</summary>
    private async Task Run(Player player, Sprinter sprinter, string number)
    {
        await player.See("Drag to run!");
        await player.Rest(1);
        var row = Scenes.Find<CharacterEngine>()!;
        // Must be attached before the sprinter sets off, or the first coins would be missing from
        // the expected record. It is never detached, so the sum relies on every run having a
        // CharacterEngine of its own.
        row.GrantGameResource += coins => money += coins;
        float begin = Clock.Time;
        // Each wait also ends with a loss, since a crashed runner would never reach the finish
        // line and the reckless run would hang here.
        await sprinter.Run(() => Clock.Time > begin + 9 || Sprinter.HasLost, "a part of the way");
        await player.Picture($"fusesprint-{number}-a-run");
        await sprinter.Run(() => row.IsFinalRun || Sprinter.HasLost, "the finish line");
        await player.Rest(3);
        await player.Picture($"fusesprint-{number}-b-walls");
        await player.Until(static () => Sprinter.HasWon || Sprinter.HasLost, "the end of the run");
    }
}
