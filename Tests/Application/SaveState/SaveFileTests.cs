/*
 * Runs the save controller against real files in a temporary folder. Each call of Open is like a
 * new start of the game on the same path, so a test saves with one controller and checks with the
 * next. Closing a controller with using matters in many tests, because they need the good copy
 * beside the save, which a save alone does not create. The tests then damage, lock or remove files
 * and check which values come back, what is kept and what Recovery reports. The last test kills
 * child processes while they save.
 */
namespace Quandrel.Tests.Application.SaveState;

using System.Diagnostics;
using Quandrel.Application;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

/// <summary>
/// Test classes of one collection do not run at the same time. That is needed because a test here
/// changes the static data folder, which others in the collection may use.
/// </summary>
[Collection(nameof(Product.DataFolder))]
public sealed class SaveFileTests : IDisposable
{
    private const int Kills = 200;

    private readonly World world = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("save");
    private readonly string path;

    /// <summary>
    /// The "player" folder does not exist yet, so the first save has to create it.
    /// </summary>
    public SaveFileTests() => path = Path.Combine(folder.FullName, "player", SaveStateFileAccess.SAVE_STATE_FILENAME);

    public void Dispose()
    {
        world.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_save_is_there_at_the_next_start_and_reading_makes_no_file()
    {
        var save = Open();
        save.GetCurrentState();
        Assert.False(File.Exists(path));
        save.ModifyState(Change.Coins(12), SerializationTime.Instant);
        // Just the save itself: no temporary file is left, and there is no good copy while the
        // controller is open.
        Assert.Equal([path], Files());
        Assert.Equal(12, Open().GetCurrentState().SoftCurrency);
    }

    /// <summary>
    /// Each kind of damage is done to a save whose controller was closed, so a good copy with 12
    /// coins exists. For "gone" the deletion alone is the damage, so it has no branch below.
    /// </summary>
    [Theory]
    [InlineData("cut")]
    [InlineData("one damaged letter")]
    [InlineData("zeros")]
    [InlineData("empty")]
    [InlineData("gone")]
    [InlineData("a folder")]
    public void In_place_of_a_damaged_save_comes_the_last_good_one(string damage)
    {
        using (var first = Open())
            first.ModifyState(
                new Change(save => (save.SoftCurrency, save.PetsSaveState) = (12, new() { UnlockedPets = ["Kätzchen"] })), SerializationTime.Instant);
        byte[] content = File.ReadAllBytes(path);
        File.Delete(path);
        if (damage == "cut") File.WriteAllBytes(path, content[..^9]);
        else if (damage == "one damaged letter") File.WriteAllBytes(path, [.. content.Select(static letter => letter == 0xC3 ? (byte)0xC1 : letter)]);
        else if (damage == "zeros") File.WriteAllBytes(path, new byte[content.Length]);
        else if (damage == "empty") File.WriteAllText(path, "");
        else if (damage == "a folder") Directory.CreateDirectory(path);

        var save = Open();
        Assert.Equal((12, SaveRecovery.LastGoodSave), (save.GetCurrentState().SoftCurrency, save.Recovery));
        save.ModifyState(Change.Coins(13), SerializationTime.Instant);
        var next = Open();
        // After one save the next start reads the main file again and has nothing to report.
        Assert.Equal((13, SaveRecovery.None), (next.GetCurrentState().SoftCurrency, next.Recovery));
        // The new save, the good copy and the damaged one make three; where the file was gone
        // there is nothing to keep, which leaves two.
        Assert.Equal(damage == "gone" ? 2 : 3, Directory.GetFileSystemEntries(Path.GetDirectoryName(path)!).Length);      // the damaged one is kept
    }

    [Fact]
    public void Over_a_save_that_another_program_holds_no_game_begins()
    {
        using (var first = Open()) first.ModifyState(Change.Coins(12), SerializationTime.Instant);
        // Opened without sharing, so other attempts to open the file fail while this block runs.
        using (new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.False(WholeFile.CanRead(path));
            var early = Open();
            // A locked save must not be taken for a missing one, or the player would begin with
            // nothing. Closing the controller after the failure must not write either, which the
            // 12 coins at the end confirm.
            Assert.Throws<IOException>(early.GetCurrentState);
            early.Dispose();
        }

        Assert.True(WholeFile.CanRead(path));
        Assert.Equal(12, Open().GetCurrentState().SoftCurrency);
    }

    [Fact]
    public void Nothing_is_given_up_that_the_copy_may_have_while_another_program_holds_it()
    {
        using (var first = Open()) first.ModifyState(Change.Coins(12), SerializationTime.Instant);
        // A list in place of the number makes the coins unreadable here, so only the good copy can
        // supply them.
        File.WriteAllText(path, File.ReadAllText(path).Replace("\"SoftCurrency\":12", "\"SoftCurrency\":[]"));
        using (new FileStream(Path.ChangeExtension(path, "good.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Throws<IOException>(Open().GetCurrentState);
        Assert.Equal(12, Open().GetCurrentState().SoftCurrency);
    }

    [Fact]
    public void The_application_reads_the_save_before_its_services_start_and_writes_it_after_they_end()
    {
        string usual = Product.DataFolder;
        Product.DataFolder = Path.GetDirectoryName(path)!;
        try
        {
            // The first run sees one start and no coins, the second two starts and 10 coins, hence
            // 10 * run - 10. The session count is right only if the save is read before Feature
            // starts, and the coins only if it is written after Feature ends.
            for (int run = 1; run <= 2; run++)
            {
                // Disposed at the end of each round, so the first run has been written before the
                // second one reads.
                using var services = Container.Create(world, bindings =>
                {
                    bindings.BindInstance(CancellationToken.None);
                    bindings.Install<SaveStateInstaller>();
                    bindings.BindSingle<Feature>();
                });
                Assert.Equal((run, 10 * run - 10),
                    (services.Resolve<Feature>().Starts, services.Resolve<ISaveStateController>().SoftCurrencyAmount()));
            }
        }
        finally { Product.DataFolder = usual; }

        Assert.Equal(20, Open().GetCurrentState().SoftCurrency);
    }

    [Theory]
    [InlineData("""{"SoftCurrency":50,"SessionC""")]
    [InlineData("""{"SoftCurrency":50,"PetsSaveState":[1]}""")]
    [InlineData("""{"SoftCurrency":50,"GameSaveStates":{"timberfell":{"Score":"high"}}}""")]
    public void What_cannot_be_read_is_kept_under_a_dated_name_before_it_is_replaced(string json)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // The second round repeats the same damage with the same file time, so the dated name is
        // already taken and a number has to be added.
        for (int i = 1; i <= 2; i++)
        {
            File.WriteAllText(path, json);
            File.SetLastWriteTimeUtc(path, new(2026, 3, 1, 10, 20, 30, DateTimeKind.Utc));
            var save = Open();
            // A game record is read as its own type only when asked for, so the text in place of
            // the score is not noticed before this call.
            foreach (var game in save.GetCurrentState()[new("timberfell")]) game.As<Record, Record>();
            save.ModifyState(Change.Coins(1), SerializationTime.Instant);
            // A second save in the same session must not keep another file: the count below grows
            // by one in each round, not by two.
            save.ModifyState(Change.Coins(2), SerializationTime.Instant);
            Assert.Equal(i, Directory.GetFiles(Path.GetDirectoryName(path)!, "save_state 2026*").Length);
        }

        // The name comes from the last write time of the damaged file, with dots where the time
        // would have colons.
        string kept = Path.Combine(Path.GetDirectoryName(path)!, "save_state 2026-03-01 10.20.30");
        Assert.Equal((json, json), (File.ReadAllText(kept + ".json"), File.ReadAllText(kept + " (2).json")));
        Assert.Equal(2, Open().GetCurrentState().SoftCurrency);
    }

    /// <summary>The copy stays good, too, whether the game has been opened meanwhile or not.</summary>
    [Theory]
    [InlineData("\"SoftCurrency\":12", "\"SoftCurrency\":[]", 0)]
    [InlineData("\"Score\":7", "\"Score\":\"high\"", 0)]
    [InlineData("\"Score\":7", "\"Score\":\"high\"", 2)]
    [InlineData("{", "{\"colours\":[\"red\"]}", 0)]
    [InlineData("\"timberfell\"", "\"timberfall\"", 0)]
    [InlineData("\"timberfell\"", "\"\"", 2)]
    [InlineData("\"GameSaveStates\"", "\"GameSxxxStates\"", 0)]
    [InlineData("\"SoftCurrency\"", "\"\"", 2)]
    [InlineData("{", "{\"SessionCount\":1}", 0)]
    [InlineData("{", "{}", 0)]
    [InlineData("{", "{\"SessionCount\":3,\"GameSaveStates\":null}", 0)]
    public void What_does_not_fit_comes_from_the_last_good_save(string whole, string damaged, int visitsBefore)
    {
        // Closing the controller leaves a good copy with 12 coins and a score of 7, the values
        // expected at the end.
        using (var first = Open())
            first.ModifyState(
                new Change(save => (save.SoftCurrency, save.GameSaveStates) =
                    (12, new() { ["timberfell"] = GameSaveStateProxy.Of(new Record { Score = 7 }) })),
                SerializationTime.Instant);
        string json = File.ReadAllText(path);
        // A lone brace means that the whole file is replaced by the damaged text; otherwise only
        // the matching part is.
        File.WriteAllText(path, whole == "{" ? damaged : json.Replace(whole, damaged));
        // These visits raise the session count and save without asking for the game's record. The
        // damage must not reach the good copy through them, even when it goes unnoticed.
        for (int i = 0; i < visitsBefore; i++)
            using (var elsewhere = Open()) elsewhere.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.Instant);

        // The second round shows that closing after the first recovery has left files from which
        // the same values can be read.
        for (int i = 0; i < 2; i++)
        {
            using var save = Open();
            Assert.Equal(12, save.GetCurrentState().SoftCurrency);
            Assert.True(save.GetCurrentState()[new("timberfell")].FlatMap(static game => game.As<Record, Record>())
                .Exists(static record => record.Score == 7));
        }
    }

    /// <summary>Even where an older form of the save would have had none: waiting chests are not taken for pedestals.</summary>
    [Theory]
    [InlineData("\"ChestUnlocks\"", "\"\"", 5, 3)]
    [InlineData("\"TutorialChestsGiven\"", "\"Txxxrial\"", 5, 3)]
    [InlineData("\"TutorialChestsGiven\":4", "\"TutorialChestsGiven\":[]", 5, 3)]
    [InlineData("\"SoftCurrency\":5", "\"SoftCurrency\":-5", 1, 4)]
    public void A_damaged_name_or_value_costs_nothing_else(string whole, string damaged, int coins, int chests)
    {
        using (var first = Open())
            first.ModifyState(
                new Change(static save => (save.SessionCount, save.SoftCurrency, save.ChestUnlocks) = (2, 1, new() { TutorialChestsGiven = 3 })),
                SerializationTime.Instant);
        // Holds the older state of 1 coin and 3 chests; it is read now because the second session
        // is about to change the files.
        string copy = Path.ChangeExtension(path, "good.json"), good = File.ReadAllText(copy);
        using (var second = Open())
            second.ModifyState(new Change(static save => (save.SoftCurrency, save.ChestUnlocks!.TutorialChestsGiven) = (5, 4)),
                SerializationTime.Instant);
        // Puts the older copy back beside the newer save. As the two now differ, each expected
        // value tells where it came from: 5 coins and 4 chests from the save, 1 and 3 from the
        // copy. Damaged coins therefore give 1 and 4.
        File.WriteAllText(copy, good);
        string latest = File.ReadAllText(path);
        // If the text were not found, Replace would change nothing and the row would test an
        // undamaged save.
        Assert.Contains(whole, latest);
        File.WriteAllText(path, latest.Replace(whole, damaged));

        var save = Open();
        Assert.Equal((coins, chests),
            (save.GetCurrentState().SoftCurrency,
                save.GetCurrentState().ChestUnlockSaveState.Match(static record => record.TutorialChestsGiven, static () => 0)));
        Assert.Equal((SaveRecovery.Mended, SaveRecovery.Mended), (save.Recovery, SaveRepairs.Untold));
    }

    [Fact]
    public void A_full_disk_leaves_the_last_document_and_the_game_plays_on()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "Needs a device that is always full.");
        var save = Open();
        save.ModifyState(Change.Coins(1), SerializationTime.Instant);
        // A save is first written under this name, so the link sends it to a device on which each
        // write fails for lack of space, and the real file is not touched.
        File.CreateSymbolicLink(path + ".new", "/dev/full");
        save.ModifyState(Change.Coins(2), SerializationTime.Instant);
        Assert.Equal((1, 1), (Open().GetCurrentState().SoftCurrency, world.Log.Errors));
        File.Delete(path + ".new");
        // The command does not touch the coins, yet the 2 that failed before are now in the file:
        // the change stayed in memory and is written with the next save.
        save.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.Instant);
        Assert.Equal(2, Open().GetCurrentState().SoftCurrency);
    }

    /// <summary>
    /// Each child saves without a pause and tells the number of each save that returned; whenever it dies, that save or a later one stands.
    /// </summary>
    [Fact]
    public void The_last_document_survives_a_kill_at_any_moment()
    {
        // The fixed seed gives the same delays in each run, from 0 to 3999 microseconds, though
        // the moment at which a child is hit still varies.
        var random = new Random(1);
        int[] delays = [.. Enumerable.Range(0, Kills).Select(_ => random.Next(0, 4000))];
        Parallel.For(0, Kills, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
        {
            string file = Path.Combine(folder.FullName, $"{i}.json");
            using var child = Process.Start(new ProcessStartInfo(Environment.ProcessPath!)
            {
                RedirectStandardOutput = true,
                // Without diagnostics: who is killed leaves their sockets behind.
                Environment = { [SavingChild.Variable] = file, ["DOTNET_EnableDiagnostics"] = "0" },
            })!;
            // Waits for the first number, so at least one save has returned before the kill.
            Assert.NotNull(child.StandardOutput.ReadLine());
            var clock = Stopwatch.StartNew();
            // Spins because the delays are parts of milliseconds, for which sleeping is too
            // coarse.
            SpinWait.SpinUntil(() => clock.Elapsed.TotalMicroseconds > delays[i]);
            child.Kill();
            // Takes the last complete line, the one before the final line break; what follows may
            // be a number cut short. From "2\n3\n4" it takes 3. With no complete line left, only
            // the first number, read above, is known, so 1 is used.
            int told = child.StandardOutput.ReadToEnd().Split('\n') is [.., var last, _] ? int.Parse(last) : 1;
            child.WaitForExit();
            using var reader = new World();
            int found = new SaveStateController(new SaveStateFileAccess(file), default).GetCurrentState().SoftCurrency;
            Assert.Equal(0, reader.Log.Errors);
            // The child may have finished one more save and died before telling of it, so one
            // above the last number is right as well. A lower number would mean a lost save.
            Assert.InRange(found, told, told + 1);
        });
    }

    private SaveStateController Open() => new(new SaveStateFileAccess(path), default);

    private string[] Files() => Directory.GetFiles(Path.GetDirectoryName(path)!);

    private sealed class Feature(ISaveStateController save) : IInitializable, IDisposable
    {
        public int Starts => save.GetCurrentState().SessionCount;

        /// <summary>
        /// Both changes ask for the next frame only, so the one made on disposal reaches the file
        /// only if the save is closed later than this service.
        /// </summary>
        public void Initialize() => save.ModifyState(new IncreaseSessionCountCommand(), SerializationTime.NextFrame);

        public void Dispose() => save.ModifyState(new Change(state => state.SoftCurrency += 10), SerializationTime.NextFrame);
    }

    private sealed class Record
    {
        public int Score;
    }
}
