/*
 * Loads the village scene into a world of its own, adds the screen, sets up the village and steps
 * frames until it can be built on. Tests then place blocks directly with Build or through the
 * input with Tap, and let time pass with Play or PlayUntil. Time moves only when the world is
 * stepped. Dispose ends a test and fails it if an error was logged.
 */
namespace Quandrel.Tests.Games.HamletCraft;

using System.Numerics;
using Quandrel.HamletCraft;
using Quandrel.HamletCraft.Content;
using Quandrel.HamletCraft.SaveState;
using Quandrel.HamletCraft.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

/// <summary>A village in its own scene, built by a finger that tests lead.</summary>
public sealed class VillageGround : IDisposable
{
    public VillageGround(HamletCraftSaveState? record = null, bool hideTutorial = true)
    {
        // A fixed seed makes the world's random draws repeat from run to run.
        World.Random = new(5);
        new HamletCraftContent().Register();
        var loading = Scenes.Load("HamletCraft.Scene");
        World.Step(2);
        Scenes.Active = loading.Result;
        // The screen has to stand before SetUp, which searches the scenes for it and throws if
        // there is none.
        var screen = VillageScreen.Build();
        new Template(() => screen).Create();
        Engine = Scenes.Find<HamletCraftEngine>()!;
        Engine.SetUp(record is null ? default : ((IHamletCraftSaveState)record).ToOption(), hideTutorial);
        // Stored blocks are rebuilt with pauses, and level 0 also waits for its first look, so
        // frames must pass before a tap can count.
        PlayUntil(() => !Engine.IsBusy, 1200);
    }

    public World World { get; } = new();
    public HamletCraftEngine Engine { get; }

    public IReadOnlyList<HamletCraftCharacter> Villagers => Scenes.FindAll<HamletCraftCharacter>();

    /// <summary>Blocks by their cells, of the first kind; the level is so far that everything can be touched.</summary>
    public static HamletCraftSaveState Stored(params ReadOnlySpan<(int X, int Y, int Z)> cells)
    {
        var record = new HamletCraftSaveState { Level = 9, Coins = 10_000 };
        foreach (var (x, y, z) in cells) record.Blocks!.Add(new() { X = x, Y = y, Z = z });
        return record;
    }

    /// <summary>Builds without paying.</summary>
    public Block Build(int x, int y, int z)
    {
        var block = Engine.CreateBlock(Engine.BlockTemplates[0], new(x, y, z))!;
        // Follows each new block, just as it does when the village rebuilds a stored one.
        Engine.CheckBlocks();
        return block;
    }

    /// <param name="slip">Where the finger is when it goes up.</param>
    public void Tap(Vector3 place, float seconds = .1f, Vector3? slip = null)
    {
        Input.Hands.Press(See(place));
        Play(seconds / 2);
        Input.Hands.Move(See(slip ?? place));
        Play(seconds / 2);
        Input.Hands.Release();
        Play(.1f);
    }

    private static Vector2 See(Vector3 place)
    {
        var point = Stage.Current.ScreenPoint(place);
        return new(point.X, point.Y);
    }

    /// <summary>
    /// The cast drops a started frame: at 60 frames a second, .09 seconds would be 5.4 and give 5.
    /// </summary>
    public void Play(float seconds) => World.Step((int)(seconds * WorldClock.FramesPerSecond));

    public void PlayUntil(Func<bool> condition, int most = 3000)
    {
        // The condition is tested before each step, so one that already holds costs no frame; the
        // check below still counts what the last step brought about.
        for (int i = 0; i < most && !condition(); i++) World.Step();
        Assert.True(condition(), $"This did not happen within {most} frames.");
    }

    public void Dispose()
    {
        Assert.DoesNotContain(World.Log.Entries, static entry => entry.Level == LogLevel.Error);
        World.Dispose();
    }
}
