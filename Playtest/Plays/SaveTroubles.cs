/*
 * Brings about each trouble by holding a file open that the game needs, and lets it go on by
 * closing that file. Start lays out a good copy and a damaged save and takes the first lock before
 * the game begins. Play then releases it, and later locks the file with the ending ".new" twice:
 * once to recover from, once to leave with. The lock travels in one field, so each must be
 * disposed before the next is taken.
 */
namespace Quandrel.Playtest;

using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>
/// All that can befall a save in one visit: at the start another program holds it, then it turns out to be damaged, then the disk is
/// full and the player wants to close the window. Each time the game says so, and nothing is lost.
/// </summary>
public sealed class SaveTroubles : Playthrough
{
    private const string Full = "Not saved yet. Is your disk full?";

    /// <summary>
    /// Hides System.IO.Path inside this class, which is why Start spells that name out in full.
    /// </summary>
    private static readonly string Path = SaveStateFileAccess.SaveFilePath;

    private FileStream? elsewhere;

    /// <summary>
    /// Must stay at least 50 characters long, as Start cuts it there.
    /// </summary>
    protected override string Save => """{ "SessionCount": 3, "SoftCurrency": 120, "HasGainedSoftCurrency": true }""";

    public override async Task Start(CancellationToken ct)
    {
        await Worker.Run(() => File.WriteAllText(System.IO.Path.ChangeExtension(Path, "good.json"), Save), ct);
        // The first 50 characters end within the third name, at "HasGain, so this is no complete
        // JSON and only the good copy can supply the 120 coins expected later.
        await Worker.Run(() => File.WriteAllText(Path, Save[..50]), ct);
        elsewhere = Hold(Path);
        await Desktop.GameStart.Begin(ct);
    }

    public override async Task Play(Player player)
    {
        await player.See("One moment!");
        await player.Rest(1);
        await player.Picture("save-1-held");
        player.Announce("The save is damaged");
        elsewhere!.Dispose();

        await player.Press("Accept all");
        await player.See("Phew!");
        await player.Rest(1);
        await player.Picture("save-2-damaged");
        await player.Press("Continue");
        await player.See("Choose a game", 20);
        await player.Rest(1);
        Player.Expect(120, (int)ReadSave()["SoftCurrency"]!, "coins of the last good save");

        player.Announce("The save cannot be written");
        // Only the new file is locked, not the save itself, so writing fails while the last save
        // stays as it is.
        elsewhere = Hold(Path + ".new");
        await player.Press("Pile Delve");
        await player.See(Full);
        await player.See("Hold: your ball falls!");
        await player.Rest(1);
        await player.Picture("save-3-full");
        // Asked for its effect as well as its answer: the question "Wait!" follows from it.
        Player.Expect(false, Attention.Current.MayClose(), "the window closes at once");
        await player.See("Wait!");
        await player.Rest(1);
        await player.Picture("save-4-question");
        await player.Press("Keep playing");
        await player.Miss("Wait!");
        elsewhere.Dispose();
        await player.See("Saved!");
        await player.Rest(.5);
        await player.Picture("save-5-saved");
        Player.Expect("piledelve", (string)ReadSave()["VisitedGames"]![1]!, "the game visited meanwhile");
        await player.Miss("Saved!");
        Player.Expect(true, Attention.Current.MayClose(), "the window closes at once");

        elsewhere = Hold(Path + ".new");
        await player.Press("Return Home Button");
        await player.See(Full);
        Player.Expect(false, Attention.Current.MayClose(), "the window closes at once");
        await player.Press("Close anyway");
        // The lock is held until the game has ended, so leaving has to work without a successful
        // save.
        await player.Until(static () => World.Current.ExitCode == 0, "the game to end");
        elsewhere.Dispose();
    }

    /// <summary>
    /// Creates the file if need be, as the one ending in ".new" may not exist yet. Nobody else can
    /// open it until the stream is disposed.
    /// </summary>
    private static FileStream Hold(string path) => new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
}
