/*
 * Opens a played visit, walks into the restaurant and hands scripts a Waiter together with the
 * Player. A save comes either as text or from Describe, which builds one out of money and
 * purchases. Record, All and Find read what the visit has stored, and Close returns the save as
 * text, from which another Restaurant can be opened to continue the game.
 */
namespace Quandrel.Tests.Games.GrillRush;

using System.Text.Json;
using Quandrel.GrillRush;
using Quandrel.GrillRush.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;
using static Quandrel.GrillRush.GrillRusherConsts;

/// <summary>A visit to a restaurant whose lessons are over. Whatever is given there is taken.</summary>
internal sealed class Restaurant : IDisposable
{
    /// <summary>Of somebody who has never been there.</summary>
    public const string Empty = """
        {
            "SessionCount": 5, "UnlockedGames": ["grillrush"],
            "FirstTimeUserExperienceSaveState": { "HasBuiltEnoughGridSectionAtHomeToAccessGames": true, "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true }
        }
        """;

    /// <summary>So few that no milestone comes in between.</summary>
    public const int Stars = -10_000;

    private readonly Visit visit;

    public Restaurant(string save, int seed = 3)
    {
        visit = new(save, seed);
        visit.Play(static player => player.Press("Grill Rush"));
        visit.Play(static player => player.See("Return Home Button", 60));
        // The gifts are taken in a task that nobody awaits, so it goes on beside the scripts that
        // follow. It starts only when the button has shown that the restaurant is there.
        visit.Play(static player =>
        {
            Waiter.TakeGifts(player).Forget();
            return Task.CompletedTask;
        });
    }

    /// <summary>With a purse and with things that were bought before. Where there is an office for it, there are three employees.</summary>
    public Restaurant(int money, params (string Item, int Level)[] bought) : this(Describe(money, bought)) { }

    public GrillRushLevel Record => All.Levels![0];

    /// <summary>What is stored of the whole game.</summary>
    public GrillRushSaveState All
    {
        // The first record that can be read is returned; the exception is reached only if there is
        // none.
        get
        {
            foreach (var game in visit.Save[GrillRushGameIdConstant.GAME_ID])
                foreach (var record in game.As<GrillRushSaveState, GrillRushSaveState>()) return record;
            throw new InvalidOperationException("There is no record");
        }
    }

    /// <summary>
    /// Null if it was never bought.
    /// </summary>
    public UnlockAndLevel? Find(string item) => Record.Unlocks!.Find(unlock => unlock.Name == item);

    public void Play(Func<Waiter, Player, Task> script) => visit.Play(player => script(new(player), player));

    public string Close() => visit.Close();

    public void Dispose() => visit.Dispose();

    /// <summary>
    /// Who comes as a guest follows from the purchases: without the cashier counter nobody walks
    /// in, without the drive-thru counter nobody drives up. Tests replace pieces of the returned
    /// text, so its spacing and spelling matter to them.
    /// </summary>
    public static string Describe(int money, (string Item, int Level)[] bought)
    {
        var level = new GrillRushLevel
        {
            Name = "Zuzaveduvu", GameCurrency = money, HasBeenGivenInitialMoney = true, HasDoneFirstTrashUnlock = true, HasSoldBurgerBox = true,
            BurgersSold = 20, UnlockStars = Stars, HasUnlockedCustomers = Has(CASHIER_COUNTER_ID),
            HasUnlockedCarCustomers = Has(DRIVE_THRU_COUNTER_ID),
            Unlocks =
            [
                .. bought.Append((FIRST_CLEANING_FLAG_ID, 1)).Append((CASHIER_UNLOCK_ID, 1))
                .Select(static item => new UnlockAndLevel { Name = item.Item1, UpgradeLevel = item.Item2 }),
            ],
            Upgrades = new() { EmployeeAmountLevel = Has(STAFF_OFFICE_ID) ? 3 : 0, EmployeeCarryingCapacityUpgradeLevel = 3 },
        };
        // Fields are written only when asked for; by default the serializer takes properties
        // alone.
        string json = JsonSerializer.Serialize(level, new JsonSerializerOptions { IncludeFields = true });
        // The closing brace of the level is cut off to append one more entry: {"A":1} becomes
        // {"A":1, "Later": "kept" }.
        return $$"""
            {
                "SessionCount": 5, "UnlockedGames": ["grillrush"], "BoostTokens": { "HasReceivedFreeTutorialTokens": true },
                "GameSaveStates": { "grillrush": { "LastLevel": "Zuzaveduvu", "MilestoneLevel": 0, "Levels": [{{json[..^1]}}, "Later": "kept" }] } }
            }
            """;

        // Looks only at what was asked for, not at the two unlocks that are appended to every
        // save.
        bool Has(string item) => Array.Exists(bought, other => other.Item == item);
    }
}
