/*
 * Plays one lost and one won level from a prepared save, then compares the new save with what the
 * run should have earned. Lose, TakeFreeUpgrades, the boosts and Win build on each other: the
 * upgrades are free after the defeat, and the boosts are bought in the menu before the level that
 * is to be won. A Glutton does the eating and feeding, while the methods here press the keys
 * between and take the pictures. The coins of the defeat are read from the screen and carried
 * through to Check, as they have no fixed amount here.
 */
namespace Quandrel.Playtest;

using System.Text.Json.Nodes;
using Quandrel.Application.Ads.SDK;
using Quandrel.MunchSwell.Level;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;

/// <summary>
/// Munch Swell from its second level on: somebody borrows a skin and keeps it for a video, loses, takes the free upgrades, uses every boost
/// that there is, wins, and finishes his task with it. At the end the save holds exactly that.
/// </summary>
public sealed class MunchSwell : Playthrough
{
    /// <summary>
    /// Coins and Tokens go into the save at the start, the others are what the run is expected to
    /// bring. A changed reward in the game has to be changed here as well.
    /// </summary>
    private const int Coins = 10, CoinBoost = 100, Victory = 100, TaskCoins = 160, TaskExperience = 210, Tokens = 2;

    protected override string Save => $$"""
        {
            "SessionCount": 1, "UnlockedGames": ["munchswell"], "BoostTokens": { "HasReceivedFreeTutorialTokens": true, "TokenCount": {{Tokens}} },
            "FirstTimeUserExperienceSaveState":
                { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true },
            "GameSaveStates": { "munchswell": { "Level": 2, "TotalBossFights": 3, "Coins": {{Coins}} } }
        }
        """;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Munch Swell");
        int consolation = await Lose(player);

        await TakeFreeUpgrades(player);
        // Two boosts for tokens use up the two tokens in the save. Speed comes again below, that
        // time for a video.
        foreach (string boost in (string[])["Size", "Speed"]) await player.Press(() => Boost(forToken: true, boost), $"the token's boost {boost}");
        foreach (string boost in (string[])["Coins", "Speed"])
        {
            await player.Rest(2);       // until the last one is over
            NextVideo.Current.ComeIn(TimeSpan.Zero);      // nobody waits three minutes before a full table
            await player.Press(() => Boost(forToken: false, boost), $"the video's boost {boost}");
        }

        await player.Rest(1.5);
        await player.Picture("munchswell-04-boosted");
        await Win(player);

        await player.See("Send home");
        await player.Rest(1.5);
        await player.Picture("munchswell-07-task");
        await player.Press("Send home");
        await player.Until(static () => Glutton.IsReady, "the next level");
        await player.Rest(2);
        await player.Press("Return Home Button");
        await player.See("Choose a game");
        Check(ReadSave(), consolation);
    }

    /// <summary>
    /// Looks the button up by the name of its boost. Both callers pass this as a function, so the
    /// search happens when Press asks for the button and not before. A name without a button ends
    /// in a null reference.
    /// </summary>
    private static Control Boost(bool forToken, string name) => forToken
        ? Scenes.FindAll<BoostTokenBoostMenuButton>().Find(boost => boost.BoostType.ToString() == name)!.Button
        : Scenes.FindAll<AdBoostMenuButton>().Find(boost => boost.BoostType.ToString() == name)!.Button;

    /// <summary>Becomes somebody else, eats too little, and keeps the new skin at least.</summary>
    /// <returns>What the attempt was worth.</returns>
    private static async Task<int> Lose(Player player)
    {
        var glutton = new Glutton(player) { IsListless = true };
        await player.Until(static () => Glutton.IsReady, "a level to begin");
        await player.Rest(2);
        await player.Picture("munchswell-01-menu");
        await glutton.Start();
        // The gift has to be reached before the eating starts, since the listless eater follows a
        // fixed curve and does not look for it.
        await player.Walk(Glutton.Body, Scenes.Find<SkinGift>()!.Transform.Position, .5f);
        await player.Until(static () => Scenes.Find<SkinGift>() == null, "the skin to fit");
        await player.Rest(.3);
        await player.Picture("munchswell-02-borrowed");
        // Returns as soon as a question is on the screen. The first one is refused, and the offer
        // to keep the borrowed skin comes after it, so the two answers cannot change places.
        await glutton.Eat();
        await player.Press("No, thanks");
        await player.See("It suits you!");
        await player.Rest(1);
        await player.Picture("munchswell-03-gift");
        await player.Press("Keep it");
        await glutton.Feed();
        await player.Rest(3);
        await player.Picture("munchswell-03-beaten");
        await player.Until(static () => Glutton.HasFinished, "the end of the fight");
        return await Claim(player, "munchswell-03-lost");
    }

    private static async Task TakeFreeUpgrades(Player player)
    {
        await player.Until(static () => Glutton.IsReady, "the lesson");
        foreach (string stat in (string[])["Size", "Time", "Exp"])
        {
            var key = Scenes.FindAll<MunchSwellUpgradeButtonVisual>().Find(key => key.UpgradeType.ToString() == stat)!;
            // Waits for the price to read Free and for the button to be within reach, and after
            // the press for the level to read Lv.2. Thus one upgrade has taken effect before the
            // next is tried.
            await player.Until(() => key._key._levelCostText.Text == "Free" && Sight.CanReach(key.Button), $"{stat} to be free");
            await player.Press(() => key.Button, stat);
            await player.Until(() => key._key._levelText.Text == "Lv.2", $"{stat} to rise");
        }
    }

    private static async Task Win(Player player)
    {
        var glutton = new Glutton(player);
        await glutton.Start();
        float begin = Clock.Time;
        // Stops after twenty seconds of play for a picture in the middle of the meal; the next
        // call eats on with the same list of food.
        await glutton.Eat(() => Clock.Time > begin + 20);
        await player.Picture("munchswell-05-meal");
        await glutton.Eat();
        // Eat also returns when the time is up and a question appears. Had the offer of more time
        // come, its text would still be there and this would fail before the wait for the boss.
        Player.Expect(true, Sight.Find("Time's up!") is null, "No offer of a video when there is none");
        await glutton.Feed();
        await player.Rest(1.5);
        await player.Picture("munchswell-06-fed");
        await player.Until(static () => Glutton.HasFinished, "the end of the fight");
        // The reward on the screen is 100 without the 100 of the coin boost, which Check adds on
        // its own.
        Player.Expect(Victory, await Claim(player, "munchswell-06-won"), "The coins of a victory");
    }

    private static async Task<int> Claim(Player player, string picture)
    {
        await player.Rest(3);
        await player.Picture(picture);
        // Read before Continue is pressed, because that leaves the screen which holds the text.
        // The text must be a bare whole number: a separator for thousands or a unit would make the
        // parsing throw.
        int coins = int.Parse(Scenes.Find<MunchSwellLevelCompleteUiRoot>()!._coinsRewardText.Text);
        await player.Press("Continue");
        return coins;
    }

    private static void Check(JsonNode save, int consolation)
    {
        Player.Expect(TaskCoins, (int)save["SoftCurrency"]!, "Coins");
        Player.Expect(TaskExperience, (int)save["ExperienceSaveState"]!["CurrentExperienceTowardsNextLevel"]!, "Experience");
        Player.Expect(0, (int)save["ChestProgressions"]![0]!["ProgressPermilles"]!, "The chest bar, filled once and empty again");
        // Compared as text, so the order of the fields and the lack of spaces count too. Level
        // goes from 2 to 3 for the one victory, TotalBossFights from 3 to 5 for both fights. The
        // upgrades are stored from zero: what the menu shows as Lv.2 is 1 here.
        Player.Expect($$"""
            {"Level":3,"LevelAttempts":0,"GivenFreeUpgradesForThisLevel":false,"AvailableFreeUpgrades":[],"LevelBossFights":0,"TotalBossFights":5,"Coins":{{Coins + consolation + CoinBoost + Victory}},"SizeLevel":1,"TimeLevel":1,"SelectedSkinId":"sharky","ExpLevel":1,"SkinStates":[{"AdsWatched":0,"Level":1,"ID":"muncher"},{"AdsWatched":0,"Level":1,"ID":"sharky"},{"AdsWatched":0,"Level":0,"ID":"bubbles"},{"AdsWatched":0,"Level":0,"ID":"blaze"},{"AdsWatched":0,"Level":0,"ID":"peep"}]}
            """, save["GameSaveStates"]!["munchswell"]!.ToJsonString(), "The game's record");
    }
}
