/*
 * Sets up a playable board for the tests, with its own data folder and a fixed random seed. The
 * constructor writes the file, if there is one, opens the scene and plays 80 frames so that the
 * engine has started. A board without a file is then cleared and its land raised; one with a file,
 * or another scene, stays as it was loaded.
 */
namespace Quandrel.Tests.Games.VillageFuse;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.VillageFuse;
using Quandrel.VillageFuse.Content;

/// <summary>The game's own board after its lessons, all of its land above the water and empty, with a folder of its own.</summary>
public sealed class BoardFixture : IDisposable
{
    private readonly OwnFolder folder = new();

    public BoardFixture(string? file = null, string scene = VillageFuseContent.Board)
    {
        if (file is not null) File.WriteAllText(Path.Combine(folder.Path, "VillageFuseData.json"), file);
        GameView.Resize(1080, 1920);
        Content.RegisterAll(typeof(VillageFuseContent).Assembly);
        Open(scene, file is not null).Forget();
        World.Step(80);
        if (file is not null || scene != VillageFuseContent.Board) return;
        // RemoveBlock changes the list, so the loop runs over a copy.
        foreach (var block in Engine.Blocks.ToArray())
            if (block.Ground) block.Sunken = false;
            else Engine.RemoveBlock(block);
        World.Step(60);
    }

    public World World { get; } = new() { Random = new(7) };

    public VillageFuseEngine Engine => Islander.Board;

    public IEnumerable<string> Files => Directory.GetFiles(folder.Path).Select(static file => Path.GetFileName(file)).Order();

    public VillageFuseBlock Put(int x, int z, int level = 0, int stack = 0, string id = "Wood")
    {
        // An ID without a template yields null here, and CreateNewBlock then fails.
        var template = Array.Find(Engine._blockTemplates, template => template.Inert.ID == id)!;
        var block = Engine.CreateNewBlock(template, new(x, 1, z), new(x, 1, z), level);
        block.StackCount = stack;
        return block;
    }

    /// <summary>Plays frames until the script has come to its end.</summary>
    public void Play(Func<Player, Task> script)
    {
        // Time passes only through Step, so the script advances one frame per turn of this loop.
        var played = script(new(default, []));
        while (!played.IsCompleted) World.Step();
        // Rethrows what the script threw, so a failed assertion inside it reaches the test.
        played.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        // The engine saves when it is disabled, so the folder has to outlast the world.
        World.Dispose();
        folder.Dispose();
    }

    private async Task Open(string scene, bool hasFile)
    {
        await Scenes.Load(scene);
        // OnStarted reads both values, so they must be set before the engine starts.
        if (scene == VillageFuseContent.Board) (Engine.TutorialStep, Engine._enableSaving) = (2, hasFile);
    }
}
