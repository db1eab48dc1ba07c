namespace Quandrel.Desktop;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Runtime.Window;

/// <summary>Starts the game in the current world, for players and play-throughs alike.</summary>
public static class GameStart
{
    /// <summary>The loading screen comes first; everything else is brought in behind it.</summary>
    public static async Task Begin(CancellationToken ct = default)
    {
        var first = typeof(LoadingScreenContent).Assembly;
        Icons.Use();
        Content.RegisterAll(first);
        await Scenes.Load("Boot", ct);
        await Wait.NextFrame(ct);
        foreach (var assembly in AllContent.Assemblies)
            if (assembly != first) Content.RegisterAll(assembly);
    }

    /// <summary>Lets other threads make meshes and sounds while the loading screen shows. Only worth it where people see and hear them.</summary>
    public static async Task Prepare(CancellationToken ct = default)
    {
        await Wait.Seconds(.1, ct);     // the loading screen is up
        World.Current.Get<SoundSystem>().Output = Loudspeaker.Open();
        await MeshCatalogue.Prepare(MeshCatalogue.Of(typeof(MeshCatalogue).Assembly), ct);
        await SoundBook.Prepare(ct);
    }
}
