/*
 * Plays whole battles without a person, to see whether they can be won or lost. Decide loads a
 * battle into its own world, starts one of the plays as a task and steps the world until the
 * engine reports an end or 900 seconds of game time have passed. The plays steer the hero through
 * Player and find engine and hero in the current world, so a battle must be loaded before they are
 * called.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.RampartRaise;
using Quandrel.RampartRaise.Content;
using Quandrel.Runtime;

/// <summary>Gathers an armful, builds with it, and keeps out of the reach of others as well as he can.</summary>
internal static class Bastion
{
    private const int Armful = 8;
    private const float Patience = 900;

    public static RampartRaiseEngine Battle =>
        Scenes.Find<RampartRaiseEngine>() is var engine && engine != null ? engine : throw new PlayException("There is no battle");

    public static RampartRaiseCharacter Hero => Battle.RampartRaiseCharacters.Find(static character => !character.IsNPC)!;

    /// <summary>Lets one battle be played to its end, in a world of its own.</summary>
    /// <returns>Whether the player has won; a battle without an end is lost.</returns>
    public static bool Decide(string battle, Func<Player, Task> play, int seed)
    {
        using var world = new World { Random = new(seed) };
        using var end = new CancellationTokenSource();
        GameView.Resize(540, 960);
        Content.RegisterAll(typeof(RampartRaiseContent).Assembly);
        Scenes.Load(battle).Forget();
        // The load is not awaited, so the world is stepped first: Battle throws if it finds no
        // engine.
        world.Step(3);
        var (engine, played) = (Battle, play(new(end.Token, [])));
        for (int i = 0; i < Patience * WorldClock.FramesPerSecond && !engine.HasEnded; i++)
        {
            // A play that fails is reported here at once, while one that merely finishes, such as
            // Wait, lets the battle run on.
            if (played.IsFaulted) throw played.Exception;
            world.Step();
        }

        end.Cancel();
        // A logged error fails the run even when the battle was won.
        if (world.Log.Errors > 0) throw new PlayException(world.Log.Entries.First(static entry => entry.Level == LogLevel.Error).Text);
        return engine.HasEnded && Hero.Alive;
    }

    /// <summary>Stands where he is.</summary>
    public static Task Wait(Player player) => Task.CompletedTask;

    /// <summary>Until somebody has won.</summary>
    public static async Task Fight(Player player)
    {
        var (engine, hero) = (Battle, Hero);
        // Idle holds the time from which his waiting is counted, not how long he has waited.
        float end = Clock.Time + Patience, idle = Clock.Time;
        while (!engine.HasEnded)
        {
            if (Clock.Time > end) throw new PlayException($"Nobody wins: {Describe()}");
            bool isBold = Clock.Time - idle > 4;        // nothing is to be had in safety
            var site = FindSite(engine, hero, isBold);
            var piece = FindPiece(engine, hero, isBold);
            // A safe find restarts the full four seconds. A bold one sets the count to three, so
            // he turns cautious again only if the errand takes no more than a second, and is bold
            // after one second more without a find.
            if (site != null || piece != null) idle = isBold ? Clock.Time - 3 : Clock.Time;
            // He builds with eight pieces or more, or with fewer when no other piece can be had.
            if (site != null && (hero._liftables.Count >= Armful || (piece == null && hero._liftables.Count > 0))) await Unload(player, hero, site);
            else if (piece != null) await Go(player, hero, piece.Transform.Position, .55f);
            else await player.Rest(.3);
        }
    }

    /// <summary>Goes to the strongest fort of the others and stands there.</summary>
    public static async Task Surrender(Player player)
    {
        var (engine, hero) = (Battle, Hero);
        for (float end = Clock.Time + Patience; !engine.HasEnded;)
        {
            if (Clock.Time > end) throw new PlayException($"Nobody shoots: {Describe()}");
            // Chosen anew each round, since the largest fort may change. At least one fort of side
            // 1 or 2 must exist, as MaxBy gives null for an empty list.
            var fort = engine.LevelForts.FindAll(static fort => fort.Id is 1 or 2).MaxBy(static fort => fort.Blocks.Count)!;
            await Go(player, hero, fort.Transform.Position with { Y = 0 }, 1);
            await player.Rest(1);
        }
    }

    public static string Describe() => string.Join(", ",
        Battle.LevelForts.Select(static fort => $"side {fort.Id}: {fort.Blocks.Count}{(fort.FreeForAll ? " free" : "")}"))
        + "; " + string.Join(", ", Battle.RampartRaiseCharacters.Select(static character => $"{character.Id} has {character._health}"));

    private static async Task Unload(Player player, RampartRaiseCharacter hero, RampartRaiseFort site)
    {
        await Go(player, hero, site.Transform.Position with { Y = 0 }, .35f);
        int load = hero._liftables.Count;
        // Waits about 1.2 seconds for the first piece to leave his load; each further drop starts
        // the count again, so a slow but steady unloading is not cut short.
        for (float waited = 0; waited < 1.2f && hero._liftables.Count > 0 && hero.Alive; waited += .2f)
        {
            await player.Rest(.2);
            if (hero._liftables.Count < load) (load, waited) = (hero._liftables.Count, 0);
        }
    }

    private static async Task Go(Player player, RampartRaiseCharacter hero, Vector3 place, float near)
    {
        // The rest lets time pass after a failure; without it the caller's loop could try again at
        // the same moment without end.
        try { await player.FindWay(hero.Transform, place, near, 5); }
        catch (PlayException) { await player.Rest(.1); }      // somebody else was there first, or he has fallen: think again
    }

    /// <summary>
    /// The nearest fort that takes his pieces and is unfinished, or null. Unless he is bold, those
    /// under another side's reach are left out.
    /// </summary>
    private static RampartRaiseFort? FindSite(RampartRaiseEngine engine, RampartRaiseCharacter hero, bool isBold) => engine.LevelForts
        .Where(fort => fort.Welcomes(hero.Id) && !fort.FortIsComplete() && fort._currentCollector != null
            && (isBold || !IsInReach(engine, hero.Id, fort.Transform.Position)))
        .MinBy(fort => Vector3.Distance(fort.Transform.Position, hero.Transform.Position));

    private static Liftable? FindPiece(RampartRaiseEngine engine, RampartRaiseCharacter hero, bool isBold) => Scenes.FindAll<Liftable>()
        .Where(piece => piece.ReadyToLift && (isBold || !IsInReach(engine, hero.Id, piece.Transform.Position)))
        .MinBy(piece => Vector3.Distance(piece.Transform.Position, hero.Transform.Position));

    /// <summary>
    /// A fort without blocks threatens nobody, so its radius is not asked for.
    /// </summary>
    private static bool IsInReach(RampartRaiseEngine engine, int side, Vector3 place) =>
        engine.LevelForts.Exists(fort => fort.Id != side && fort.Blocks.Count > 0
            && Vector3.Distance(fort.Transform.Position, place) < fort.AttackRadius());
}
