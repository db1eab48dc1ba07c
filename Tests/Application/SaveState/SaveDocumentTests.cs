/*
 * Checks the save document in memory: its JSON form, its tolerance of odd or damaged input, and
 * the typed views and commands on top of it. Open puts a SaveStateController over a new MemoryFile
 * and remembers that file in a list, so a test can look at the latest writes through the last
 * entry. Rewrite goes one step further and returns the single text that loading and closing
 * produce. The small commands at the end change one record each, to show how missing records are
 * created and how game records are stored. Tests that expect damage count the errors in the log of
 * the World.
 */
namespace Quandrel.Tests.Application.SaveState;

using System.Text.Json.Serialization;
using Quandrel.Application;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Application.SaveState.DailyLoginRewards;
using Quandrel.Application.SaveState.Experience;
using Quandrel.Application.SaveState.Pets;
using Quandrel.Application.SaveState.Settings;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class SaveDocumentTests : IDisposable
{
    /// <summary>
    /// Equal to the id made from "timberfell", as the tests below rely on: case and spaces do not
    /// matter.
    /// </summary>
    private static readonly GameId TIMBER_FELL = new("Timber Fell");

    private readonly World world = new();
    private readonly List<MemoryFile> files = [];

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The expected text is broken into lines only for reading, and the breaks are removed before
    /// comparing. Names, order and starting values are all fixed by it, so a new member of the
    /// document must be added here at its place.
    /// </summary>
    [Fact]
    public void A_new_document_names_every_member_in_order() =>
        Assert.Equal(
            """
            {"LastSavedVersion":"VERSION","SessionCount":0,"CurrentGame":null,"VisitedGames":null,"SoftCurrency":0,"PremiumCurrency":0,"BoostTokens":null,
            "HasGainedPremiumCurrency":false,"HasGainedSoftCurrency":false,"HasNotificationsBeenAsked":false,"PriceOfCheapestExpansion":null,
            "ChestProgressions":null,"RewardChests":null,"SunkenChests":null,"ChestUnlocks":null,"InventoryItems":null,"NewInventoryItems":null,
            "UnlockedGames":null,"AdsTokenSaveState":null,"DailyLoginRewardsSaveState":null,"GameUnlockingSaveState":null,"StatsSaveState":null,
            "ExperienceSaveState":null,"DeferredDeeplinkSaveState":null,"FirstTimeUserExperienceSaveState":null,"HatsSaveState":null,"PetsSaveState":null,
            "IAPSaveState":null,"ShopSaveState":null,"SettingsSaveState":null,"FunnelSaveState":null,"GameSaveStates":null}
            """.ReplaceLineEndings("").Replace("VERSION", Product.Version),
            Rewrite(null));

    /// <summary>
    /// Each row gives an input and a fragment of the output; the spaces around a fragment only keep
    /// its quotes apart from the delimiters, and are trimmed. Unknown members survive with their
    /// numbers as written, such as 2.50, though the funnel record drops them. Names with one wrong
    /// letter or other case are recognised. Of two equal names the last wins as a whole: the second
    /// pets record does not inherit IsUnlocked from the first. A number beyond the range of int
    /// becomes 2147483647.
    /// </summary>
    [Theory]
    [InlineData("""{"SessionCount":3,"Newer":{"a":[1,2.50,"é+<"],"b":null}}""", """ "Newer":{"a":[1,2.50,"é+<"],"b":null}} """)]
    [InlineData(
        """{"HatsSaveState":{"Colour":"red","CurrentHat":"Cap"}}""",
        """ "HatsSaveState":{"UnlockedHats":null,"CurrentHat":"Cap","NewHatItems":null,"Colour":"red"} """)]
    [InlineData(
        """{"ChestUnlocks":{"ChestUnlockSlots":[{"Data":null,"Lock":1}]}}""",
        """ {"ChestUnlockSlots":[{"Data":null,"Lock":1}],"TutorialChestsGiven":0} """)]
    [InlineData("""{"GameSaveStates":{"timberfell":{"z":[{"Y":1.0}],"A":"+/="}}}""",
        """ "GameSaveStates":{"timberfell":{"z":[{"Y":1.0}],"A":"+/="}} """)]
    [InlineData("""{"FunnelSaveState":{"FunnelStep":4,"Gone":1}}""", """ "FunnelSaveState":{"FunnelStep":4} """)]
    [InlineData("""{"SoftCurrency":1,"SoftCurrency":2}""", """ "SoftCurrency":2, """)]
    [InlineData("""{"SessionCount":1,"chestUnlocks":{"chestunlockslots":[{"Data":{"Guid":"a"}}]}}""",
        """ {"ChestUnlockSlots":[{"Data":{"EndTimeUtc":null, """)]
    [InlineData("""{"softCurrency":1,"SoftCurrency":50,"SOFTCURRENCY":3}""", """ "GameSaveStates":null,"softCurrency":1,"SOFTCURRENCY":3} """)]
    [InlineData("""{"PetsSavaState":{"UnlockedQets":["Cat"]}}""", """ "PetsSaveState":{"IsUnlocked":false,"UnlockedPets":["Cat"], """)]
    [InlineData("""{"RewardChests":[{"Guie":"a","ConfigType":"b"}]}""", """ [{"Guid":"a","HomeGridGuid":null,"ConfigType":"b"}] """)]
    [InlineData("""{"SessionCount":1,"gameSaveStates":{"timberfell":{"Score":3}}}""", """ "GameSaveStates":{"timberfell":{"Score":3}} """)]
    [InlineData("""{"SoftCurrency":5.0,"PremiumCurrency":99999999999}""", """ "SoftCurrency":5,"PremiumCurrency":2147483647, """)]
    [InlineData(
        """{"PetsSaveState":{"IsUnlocked":true},"PetsSaveState":{"CurrentPrimaryPet":"Cat"}}""",
        """ {"IsUnlocked":false,"UnlockedPets":null,"CurrentPrimaryPet":"Cat", """)]
    [InlineData("""{"ShopSaveState":{"LastUpsellTry":"2026-03-01T10:00:00.120Z"}}""", """ "LastUpsellTry":"2026-03-01T10:00:00.12Z" """)]
    [InlineData("""{"ShopSaveState":{}}""", """ "LastUpsellTry":"0001-01-01T00:00:00" """)]
    public void A_file_is_written_back_in_todays_form_with_all_that_newer_builds_know(string json, string expected)
    {
        string written = Rewrite(json);
        Assert.Contains(expected.Trim(), written);
        // What was written must come back unchanged, or each start would alter the file again.
        Assert.Equal(written, Rewrite(written));
        Assert.Equal(0, world.Log.Errors);
    }

    /// <summary>
    /// Each row damages one record: a list for an object, a text for a date or a count, a null or a
    /// number for a game. The coins stand before the damage and the session count after it, so both
    /// surviving means that reading went on past the bad part.
    /// </summary>
    [Theory]
    [InlineData("""{"SoftCurrency":50,"PetsSaveState":[1],"SessionCount":2}""")]
    [InlineData("""{"SoftCurrency":50,"ChestUnlocks":{"ChestUnlockSlots":[{"Data":{"EndTimeUtc":"soon"}}]},"SessionCount":2}""")]
    [InlineData("""{"SoftCurrency":50,"GameSaveStates":{"pile delve":null,"timberfell":{"Score":3}},"SessionCount":2}""")]
    [InlineData("""{"SoftCurrency":50,"GameSaveStates":{"timberfell":{"Score":3},"x.y['z']":7},"SessionCount":2}""")]
    [InlineData("""{"SoftCurrency":50,"StatsSaveState":{"StartedGameCount":{"Pile Delve":"often"}},"SessionCount":2}""")]
    public void A_damaged_record_costs_itself_alone(string json)
    {
        var file = new MemoryFile(json);
        var state = new SaveStateController(file, default).GetCurrentState();
        Assert.Equal((50, 2), (state.SoftCurrency, state.SessionCount));
        // In the rows that hold a sound game record beside the damaged one, it must still be
        // found; in the others there must be none.
        Assert.Equal(json.Contains("timberfell"), state[TIMBER_FELL].HasValue);
        Assert.True(file.WasKept);
        Assert.Equal(1, world.Log.Errors);
    }

    /// <summary>
    /// The file has no good copy to fall back on here, so the state starts anew with a session
    /// count of zero, and the unreadable text is reported once and kept.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("[1]")]
    [InlineData("null")]
    [InlineData("coins")]
    [InlineData("""{"SessionCount":3,"SoftCurr""")]
    public void A_file_that_is_no_document_is_kept_and_a_new_one_started(string json)
    {
        var file = new MemoryFile(json);
        Assert.Equal(0, new SaveStateController(file, default).GetCurrentState().SessionCount);
        Assert.True(file.WasKept);
        Assert.Equal(1, world.Log.Errors);
    }

    /// <summary>Each costs itself, and the time that it takes to look at it.</summary>
    [Fact]
    public void However_many_entries_are_wrong_the_others_are_soon_there()
    {
        // One large read has 5000 entries, and each of its ten parts has 500.
        const int count = 5000, parts = 10, attempts = 6;
        // A first read that is not measured, so that one-time costs such as compiling the code do
        // not count against the first measurement.
        Read(count / parts);
        // All at once take as long as part by part, and not ten times as long. One is measured right after the other, and the best of some counts: a
        // busy computer slows down both, or not always.
        Assert.InRange(Enumerable.Range(0, attempts).Min(_ =>
        {
            double inParts = Enumerable.Range(0, parts).Sum(_ => Read(count / parts));
            return Read(count) / inParts;
        }), 0, 5);

        // Returns the seconds taken to load a save with wrong entries and to read its lists. There
        // are eight wrong games for each wrong chest, so 5000 entries mean 40,000 numbers where
        // names belong.
        double Read(int entries)
        {
            string wrong = string.Join(',', Enumerable.Repeat("1", entries * 8)),
                chests = string.Join(',', Enumerable.Repeat("""{"Guid":1,"ConfigType":"tutorial"}""", entries));
            string save = $$"""{"UnlockedGames":["a",{{wrong}},"b"],"RewardChests":[{{chests}}],"SoftCurrency":5}""";
            // Started after the text is built, so that only the reading is timed.
            var clock = System.Diagnostics.Stopwatch.StartNew();
            var state = Open(save).GetCurrentState();
            // Both good games remain, and a chest with a wrong Guid is still there with its type.
            // The lists are gone through before the clock is read, so the time includes any work
            // that they put off until then.
            Assert.Equal(
                (5, 2, entries),
                (state.SoftCurrency, state.UnlockedGames.Count(), state.RewardChests.Count(static chest => chest.ConfigType == "tutorial")));
            return clock.Elapsed.TotalSeconds;
        }
    }

    [Fact]
    public void Views_turn_stored_values_into_typed_ones()
    {
        // Holds blanks, nulls and a zero on purpose, since the views treat them differently.
        var state = Open("""
            {"CurrentGame":" ","UnlockedGames":["timberfell","",null],"PriceOfCheapestExpansion":0,"StatsSaveState":{"StartedGameCount":{"Timber Fell":4}},
            "RewardChests":[{"Guid":"MyIRAFVEd2aImaq7zN3u/w=="},null],"HatsSaveState":{"CurrentHat":""}}
            """).GetCurrentState();
        // A game name of only spaces counts as none, and in the list below the empty name and the
        // null are left out.
        Assert.False(state.CurrentGame.HasValue);
        Assert.Equal(TIMBER_FELL, Assert.Single(state.UnlockedGames));
        // Zero is a real price here, not a missing one.
        Assert.True(state.PriceOfCheapestExpansion.Is(0));
        var chest = Assert.Single(state.RewardChests);
        // The type was missing in the file and reads as "default".
        Assert.Equal(("default", "MyIRAFVEd2aImaq7zN3u/w==", false), (chest.ConfigType, chest.Id.Guid.ToString(), chest.HomeGridGuid.HasValue));
        // A default id has no count and gives 0. If the whole record were absent, the fallback
        // would give (0, 0) and the test would fail.
        Assert.Equal((4, 0),
            state.StatsSaveState.Match(stats => (stats.GetGameStartedCount(TIMBER_FELL), stats.GetGameStartedCount(default)), () => default));
        // Unlike the blank game name above, an empty hat name does count as a value.
        Assert.True(state.HatsSaveState.Exists(hats => hats.CurrentHat.HasValue));
        Assert.False(state.FirstTimeUserExperienceSaveState.HasValue);
    }

    [Fact]
    public void The_save_may_change_while_one_of_its_lists_is_read()
    {
        var save = Open("""{"UnlockedGames":["a","b"]}""");
        // The loop must see the list as it was at the start: two rounds, adding "a2" and "b2".
        // Going through the live list instead would throw in the second round, as a List does when
        // it is changed during a foreach.
        foreach (var game in save.GetCurrentState().UnlockedGames)
            save.ModifyState(new Change(state => state.UnlockedGames!.Add(game + "2")), SerializationTime.Never);
        Assert.Equal(["a", "b", "a2", "b2"], save.GetCurrentState().UnlockedGames.Select(game => game.ToString()));
    }

    [Fact]
    public void Dates_keep_their_kind()
    {
        // The same clock time in both kinds, so a date that lost its kind on the way can be
        // noticed.
        DateTime utc = new(2026, 3, 1, 10, 0, 0, DateTimeKind.Utc), local = new(2026, 3, 1, 10, 0, 0, DateTimeKind.Local);
        var save = Open(null);
        save.ModifyState(new Change(state =>
        {
            state.ChestUnlocks = new() { ChestUnlockSlots = [new() { Data = new() { EndTimeUtc = utc } }] };
            state.DailyLoginRewardsSaveState = new() { LastClaimLocalTime = local };
        }), SerializationTime.Instant);
        // The argument is evaluated before Open adds its own file, so the index still means the
        // file just written.
        var read = Open(files[^1].Writes[^1]).GetCurrentState();
        var end = read.ChestUnlockSaveState.FlatMap(record => record.ChestUnlockSlots.First().ChestUnlockData).FlatMap(data => data.EndTimeUtc);
        var claim = read.DailyLoginRewardsSaveState.FlatMap(record => record.LastClaimLocalTime);
        // Comparing two DateTime values ignores their kind, which is why it is checked separately.
        Assert.True(end.Exists(time => time == utc && time.Kind == DateTimeKind.Utc)
            && claim.Exists(time => time == local && time.Kind == DateTimeKind.Local));
    }

    [Fact]
    public void A_game_changes_its_own_record_and_another_type_is_refused()
    {
        var save = Open("""{"GameSaveStates":{"timberfell":{"Score":3,"Newer":1}}}""");
        // Raises the stored 3 to 4. Nothing is written yet; the instant save that follows writes
        // both records.
        save.ModifyState(new Score(TIMBER_FELL), SerializationTime.Never);
        // This game has no record, so one is created with its starting score of 10 and raised to
        // 11, under the name without space and capital.
        save.ModifyState(new Score(new("Fresh Game")), SerializationTime.Instant);
        Assert.Contains("""{"timberfell":{"Score":4},"freshgame":{"Score":11}}""", files[^1].Writes[^1]);
        var record = save.GetCurrentState()[TIMBER_FELL];
        // The record is already held as a ScoreRecord, so a request for another type gets nothing
        // and leaves one log entry. The right type must still work afterwards.
        Assert.False(record.FlatMap(game => game.As<List<int>, IReadOnlyList<int>>()).HasValue);
        Assert.True(record.FlatMap(game => game.As<ScoreRecord, ScoreRecord>()).Exists(score => score.Score == 4));
        Assert.StartsWith("Attempt to deserialize a game save state again with a different type: ", Assert.Single(world.Log.Entries).Text);
    }

    [Fact]
    public void A_game_record_that_cannot_be_written_costs_its_own_changes_alone()
    {
        var save = Open("""{"GameSaveStates":{"timberfell":{"Score":3}}}""");
        // A record that refers to itself cannot be turned into JSON, so the failure comes only
        // when the document is written, not when the command runs.
        save.ModifyState(new Score(TIMBER_FELL, record => record.Self = record), SerializationTime.Never);
        save.ModifyState(Change.Coins(9), SerializationTime.Instant);
        Assert.Contains("\"SoftCurrency\":9,", files[^1].Writes[^1]);
        // The score is the 3 from the file, not the raised 4: the last form that could be written
        // stands in for the failed one, while the coins are saved.
        Assert.Contains("""{"timberfell":{"Score":3}}""", files[^1].Writes[^1]);
        Assert.Equal(1, world.Log.Errors);
    }

    [Fact]
    public void Missing_records_start_with_their_own_values()
    {
        // Five slots, more than the three that a new document gets, to show that the surplus is
        // not cut off.
        var save = Open("""{"ChestUnlocks":{"ChestUnlockSlots":[{},{},{},{},{}]}}""");
        save.ModifyState(new Haptics(), SerializationTime.Never);
        save.ModifyState(new Experience(), SerializationTime.Never);
        save.ModifyState(new Slots(), SerializationTime.Never);
        var state = save.GetCurrentState();
        // Only haptics were switched off; sounds are on because the missing record began with its
        // own defaults and not with false.
        Assert.True(state.SettingsSaveState.Exists(settings => settings is { HasSoundsEnabled: true, HasHapticsEnabled: false }));
        var experience = save.GetCurrentExperience();
        Assert.Equal((1, 5, false), (experience.Level, experience.CurrentExperience, experience.IsMaximumLevel));
        Assert.True(state.ChestUnlockSaveState.Exists(slots => slots.ChestUnlockSlots.Count() == 5));
        var fresh = Open(null);
        fresh.ModifyState(new Slots(), SerializationTime.Never);
        Assert.True(fresh.GetCurrentState().ChestUnlockSaveState.Exists(slots => slots.ChestUnlockSlots.Count() == 3));
    }

    /// <summary>
    /// Null stands for no file. Loading waits until the state is first needed.
    /// </summary>
    private SaveStateController Open(string? json)
    {
        files.Add(new(json));
        return new(files[^1], default);
    }

    /// <summary>
    /// Reads and closes without a change, and insists on exactly one write.
    /// </summary>
    private string Rewrite(string? json)
    {
        var save = Open(json);
        save.GetCurrentState();
        save.Dispose();
        return Assert.Single(files[^1].Writes);
    }

    private sealed class ScoreRecord
    {
        /// <summary>
        /// Starts at 10, so a record created with its own values can be told from one filled with
        /// zeros.
        /// </summary>
        public int Score = 10;
        /// <summary>
        /// Left out while null, so the expected texts need to name the score only; setting it to
        /// the record itself makes a cycle.
        /// </summary>
        [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public ScoreRecord? Self;
    }

    /// <summary>
    /// Raises the score by one and then runs the optional change, which therefore sees the raised
    /// value.
    /// </summary>
    private sealed class Score(GameId game, Action<ScoreRecord>? change = null) : GameSaveStateCommand<ScoreRecord>
    {
        protected override GameId GameId => game;

        protected override void Execute(ScoreRecord record)
        {
            record.Score++;
            change?.Invoke(record);
        }
    }

    private sealed class Haptics : SettingsStateCommand
    {
        protected override void Execute(SettingsSaveState record) => record.HasHapticsEnabled = false;
    }

    private sealed class Experience : ExperienceSaveStateCommand
    {
        protected override void Execute(ExperienceSaveState record) => record.CurrentExperienceTowardsNextLevel = 5;
    }

    /// <summary>
    /// The command itself only counts a chest; the number of slots checked by the test comes from
    /// its base class.
    /// </summary>
    private sealed class Slots : EnsureValidSlotAmountSaveStateCommand
    {
        protected override void Execute(ChestUnlocksSaveState record) => record.TutorialChestsGiven++;
    }
}
