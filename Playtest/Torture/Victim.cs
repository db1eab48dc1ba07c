/*
 * Runs one play-through with its data in the given folder, and reports its saves on the console to
 * the process that started it.
 */
namespace Quandrel.Playtest;

using Quandrel.Application.SaveState;
using Quandrel.Desktop;

/// <summary>Plays a play-through until somebody kills the process.</summary>
internal static class Victim
{
    public static int Run(string play, string folder)
    {
        // Set before the run, so that the game it starts gets the telling file.
        GameManifest.Platform = static bindings => bindings.BindInstance<ISaveStateFileAccess>(new TellingFile());
        return new PlayRun(PlayCommand.Find(play)!, null, isForPeople: false, isWide: false) { Data = Directory.CreateDirectory(folder) }.Run();
    }
}
