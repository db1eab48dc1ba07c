/*
 * Takes the data folder, opens the log, rehearses while the window is made, then runs the world
 * until the window returns; the exit code is 1 without a seat, otherwise the world's own or 0.
 */
using Quandrel.Application;
using Quandrel.Application.Platform;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

// Two copies would overwrite each other's save.
using var seat = FolderSeat.Take(Product.DataFolder);
if (seat is null)
{
    Console.Error.WriteLine($"{Product.Name} is already running.");
    return 1;
}

using var world = new World();
world.Log.ToConsole = true;
world.Log.OpenFile(Path.Combine(Product.DataFolder, Product.LogName));
LogBook.Process = world.Log;         // what workers report belongs to the same file
AppDomain.CurrentDomain.UnhandledException += static (_, crash) =>
    LogBook.Process.Write(new(LogLevel.Error, "The game has crashed", crash.ExceptionObject as Exception));
GameManifest.Platform = static bindings => bindings.BindSingle<DesktopLinkOpener>();

using var end = new CancellationTokenSource();
var rehearsal = GameStart.Rehearse();
using var window = new GameWindow(Product.Name);
// Also rethrows a failure of the rehearsal, which then ends the program before Begin.
rehearsal.Wait();
GameStart.Begin(end.Token).Forget();
GameStart.Prepare(end.Token).Forget();
window.Run(world);
// Stops what Begin and Prepare may still be waiting for.
end.Cancel();
return world.ExitCode ?? 0;
