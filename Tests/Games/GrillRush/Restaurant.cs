/*
 * Opens Grill Rush on a save made to order and lets tests play in it and read its record. The
 * constructor turns the purse and the purchases into JSON, starts a Visit with it and enters the
 * game, so scripts given to Play begin inside the restaurant. The Visit is owned here and ends
 * with Dispose.
 */
namespace Quandrel.Tests.Games.GrillRush;

using System.Text.Json;
using Quandrel.GrillRush;
using Quandrel.GrillRush.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;

/// <summary>A visit to a restaurant whose lessons are over, with a purse and with things that were bought before.</summary>
internal sealed class Restaurant : IDisposable
{
    /// <summary>
    /// Lessons that are over are stored like purchases, as unlocks of level 1, and go before the
    /// bought items.
    /// </summary>
    private static readonly string[] Learnt = [GrillRusherConsts.FIRST_CLEANING_FLAG_ID, GrillRusherConsts.CASHIER_UNLOCK_ID];

    private readonly Visit visit;

    public Restaurant(int money, params (string Item, int Level)[] bought)
    {
        var unlocks = Learnt.Select(static flag => (flag, 1)).Concat(bought).Select(static item => new UnlockAndLevel { Name = item.Item1, UpgradeLevel = item.Item2 });
        // The serializer leaves out public fields unless it is told to include them.
        string json = JsonSerializer.Serialize(unlocks, new JsonSerializerOptions { IncludeFields = true });
        // With two dollar signs, single braces are plain JSON and only double ones insert a value.
        visit = new($$"""
            {
                "SessionCount": 5, "UnlockedGames": ["grillrush"], "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
                "GameSaveStates": { "grillrush": { "LastLevel": "Zuzaveduvu", "MilestoneLevel": 90, "Levels": [{
                    "Name": "Zuzaveduvu", "GameCurrency": {{money}}, "HasBeenGivenInitialMoney": true, "HasSoldBurgerBox": true, "Later": "kept", "Unlocks": {{json}}
                }] } }
            }
            """);
        visit.Play(static player => player.Press("Grill Rush"));
        // Waits for a button of the game's own screen, so the constructor does not return while
        // the game is still loading.
        visit.Play(static player => player.See("Return Home Button", 60));
    }

    public GrillRushLevel Record
    {
        get
        {
            // Both loops open an optional value: they run once if it is there and not at all if it
            // is missing, which leads to the exception. The save is asked at each call, so hold no
            // record across a Play and expect it to be current. Index 0 is the one level that the
            // constructor wrote.
            foreach (var game in visit.Save[GrillRushGameIdConstant.GAME_ID])
                foreach (var record in game.As<GrillRushSaveState, GrillRushSaveState>()) return record.Levels![0];
            throw new InvalidOperationException("There is no record");
        }
    }

    /// <summary>
    /// Null when the record has no unlock of that name.
    /// </summary>
    public UnlockAndLevel? Find(string item) => Record.Unlocks!.Find(unlock => unlock.Name == item);

    public void Play(Func<Waiter, Player, Task> script) => visit.Play(player => script(new(player), player));

    public string Close() => visit.Close();

    public void Dispose() => visit.Dispose();
}
