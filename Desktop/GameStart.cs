namespace Quandrel.Desktop;

using Quandrel.Application.Content;
using Quandrel.Application.SaveState;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

/// <summary>Starts the game in the current world, for players and play-throughs alike.</summary>
public static class GameStart
{
    private static readonly System.Reflection.Assembly First = typeof(LoadingScreenContent).Assembly;

    /// <summary>
    /// Plays the first frames in a world that nobody sees, on another thread while the window opens: whatever must be compiled and
    /// drawn for them is ready then. Wait for its end before the game begins.
    /// </summary>
    public static Task Rehearse()
    {
        Worker.Run(static () =>
        {
            foreach (var assembly in AllContent.Assemblies) Content.Find(assembly);
        }).Forget();
        return Worker.Run(static () =>
        {
            using var world = new World();
            Icons.Use();
            Content.RegisterAll(First);
            Scenes.Load("Boot").Forget();
            world.Step(3);
            world.Get<CanvasSystem>().Draw();
            world.Get<Stage>().Gather(new());
        });
    }

    /// <summary>The loading screen comes first; everything else is brought in behind it, once it has been drawn.</summary>
    public static async Task Begin(CancellationToken ct = default)
    {
        Icons.Use();
        Content.RegisterAll(First);
        await Scenes.Load("Boot", ct);
        await Wait.NextFrame(ct);
        await Wait.NextFrame(ct);
        foreach (var assembly in AllContent.Assemblies)
            if (assembly != First) Content.RegisterAll(assembly);
    }

    /// <summary>
    /// For people who see and hear: lets other threads get ready what would hold up the first frames of play, while the loading screen
    /// shows, and from then on every mesh that is asked for.
    /// </summary>
    public static async Task Prepare(CancellationToken ct = default)
    {
        MeshCatalogue.MakesAhead = true;
        Worker.Run(SaveStateJson.WarmUp, ct).Forget();
        await Wait.Seconds(.1, ct);     // the loading screen is up
        World.Current.Get<SoundSystem>().Output = Loudspeaker.Open();
    }
}
