namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.BoltTwist;
using Quandrel.BoltTwist.Content;
using Quandrel.Runtime;

/// <summary>
/// Opens doors that are shut with planks: takes the uppermost screw that can be reached, so that its plank swings aside, and puts it into the wall;
/// into a plank that hangs only if nothing else is left. Now and then he changes his mind. He can also play like those who don't look.
/// </summary>
public static class Carpenter
{
    private const int MostMoves = 80, WhimEvery = 6;

    /// <summary>Whoever has moved so many more screws than there are has not opened the door by habit.</summary>
    private const int Detours = 2;

    private const float Look = .35f, Swing = 1.1f, Patience = 3, Behind = .1f, Rim = .27f;

    private static BoltTwistEngine Engine => Scenes.Find<BoltTwistEngine>()!;

    private static IEnumerable<ScrewHole> FreeHoles => Engine.Holes.Where(static hole => hole.MyScrew == null && CanTap(hole));

    /// <summary>Also those that are seen through the hole of a plank.</summary>
    private static IEnumerable<ScrewHole> FreeWall => FreeHoles.Where(static hole => hole.MyPlank == null || Engine.Holes.Any(wall =>
        wall.MyPlank == null && wall.MyScrew == null
        && ((wall.Transform.Position - hole.Transform.Position) with { Z = 0 }).Length() < Behind));

    /// <summary>Those with a ring, while a screw is lifted.</summary>
    private static IEnumerable<ScrewHole> ShownHoles => FreeHoles.Where(static hole => hole.Object.Find("Halo")!.Transform.LocalScale.X > 0);

    /// <summary>Begins with a board, in a world of its own, and puts one screw after the other into whatever hole has a ring.</summary>
    /// <param name="choose">The next one, of those that hold planks and can be reached.</param>
    public static bool Opens(string board, Func<List<Screw>, Screw> choose, int seed)
    {
        int moves = 0;
        return Play(board, Put, seed, () => moves < Engine.Screws.Count + Detours && FreeHoles.Any());

        Task Put(Player player)
        {
            moves++;
            return Move(player, choose, isTidy: false);
        }
    }

    /// <summary>Opens a door in a known way, without haste.</summary>
    /// <param name="way">From which place to which, by their letters: <c>"DG TH"</c>.</param>
    public static bool Opens(string board, string way)
    {
        var steps = new Queue<string>(way.Split(' '));
        return Play(board, player => Follow(player, steps.Dequeue()), 1, () => steps.Count > 0);
    }

    /// <summary>Takes any screw into any hole until the door is open, or until he is told that there is none left.</summary>
    public static bool GetsOutOrIsTold(string board, int seed)
    {
        bool isTold = false;
        return Play(board, static player => Move(player, Any, isTidy: true), seed, () =>
        {
            isTold = Sight.Find("No free hole left. Start again!") is not null;
            return FreeHoles.Any();
        }) || isTold;
    }

    private static bool Play(string board, Func<Player, Task> move, int seed, Func<bool> canGoOn)
    {
        using var world = new World { Random = new(seed) };
        using var end = new CancellationTokenSource();
        GameView.Resize(540, 960);
        Content.RegisterAll(typeof(BoltTwistContent).Assembly);
        Scenes.Load(board).Forget();
        world.Step(5);
        var (door, player) = (Scenes.Find<FreeDoor>()!, new Player(end.Token, []));
        int waits = 0;
        for (int moves = 0; moves < MostMoves && !door.IsOpen && waits < 2; moves++)
        {
            bool isStuck = !door.IsBarred || !canGoOn();
            waits = isStuck ? waits + 1 : 0;
            var moved = isStuck ? player.Rest(Patience) : move(player);
            while (!moved.IsCompleted) world.Step();
            moved.GetAwaiter().GetResult();
        }

        end.Cancel();
        return door.IsOpen;
    }

    public static Screw Upper(List<Screw> screws) => screws.MaxBy(static screw => screw.Transform.Position.Y)!;

    public static Screw Lower(List<Screw> screws) => screws.MinBy(static screw => screw.Transform.Position.Y)!;

    /// <summary>Any of the plank that lies before the others.</summary>
    public static Screw Front(List<Screw> screws)
    {
        float front = screws.Min(FrontOf);
        return Any(screws.FindAll(screw => FrontOf(screw) == front));

        static float FrontOf(Screw screw) => screw.MyHoles.Min(static hole => hole.Transform.Position.Z);
    }

    public static Screw Any(List<Screw> screws) => screws[Dice.Next(screws.Count)];

    /// <summary>Until no plank bars the door.</summary>
    /// <returns>How many screws he has moved.</returns>
    public static async Task<int> Open(Player player)
    {
        var door = Scenes.Find<FreeDoor>()!;
        int moves = 0;
        while (!door.IsOpen && door.IsBarred)
        {
            if (moves++ > MostMoves) throw new PlayException($"The door is still shut after {MostMoves} moves.");
            await Move(player, moves % WhimEvery == 0 ? Any : Upper, isTidy: true);
        }

        await player.Until(() => door.IsOpen, "the last plank to swing aside");
        return moves;
    }

    /// <summary>Takes the uppermost screw to another hole.</summary>
    public static Task Move(Player player) => Move(player, Upper, isTidy: true);

    public static Vector2 PlaceOf(Component thing)
    {
        var seen = Stage.Current.ScreenPoint(thing.Transform.Position);
        return new(seen.X, seen.Y);
    }

    /// <param name="isTidy">Whether screws go into planks only if no hole in the wall is left.</param>
    private static async Task Move(Player player, Func<List<Screw>, Screw> choose, bool isTidy)
    {
        if (Engine.SelectedScrew == null) await Lift(player, choose);
        var holes = (isTidy ? FreeWall : ShownHoles).ToList();
        if (holes.Count == 0 && isTidy) holes = [.. FreeHoles];
        if (holes.Count == 0) holes = [.. Engine.Holes.Where(static hole => hole.MyScrew == Engine.SelectedScrew && CanTap(hole))];
        if (holes.Count > 0) await player.Tap(FindSpot(holes[Dice.Next(holes.Count)])!.Value);
        await player.Rest(Swing);
    }

    private static async Task Lift(Player player, Func<List<Screw>, Screw> choose)
    {
        var screws = Engine.Screws.Where(static screw => screw.MyHoles.Exists(static hole => hole.MyPlank != null) && CanTap(screw)).ToList();
        if (screws.Count == 0) screws = [.. Engine.Screws.Where(CanTap)];
        if (screws.Count == 0) throw new PlayException("No screw can be reached.");
        await player.Tap(FindSpot(choose(screws))!.Value);
        await player.Rest(Look);
    }

    private static async Task Follow(Player player, string step)
    {
        Vector2 from = Board.PlaceOf(step[0]), to = Board.PlaceOf(step[1]);
        await player.Tap(FindSpot(Engine.Screws.First(screw => IsAt(screw, from)))!.Value);
        await player.Rest(Look);
        await player.Tap(FindSpot(Engine.Holes.First(hole => IsAt(hole, to) && CanTap(hole)))!.Value);
        await player.Rest(Patience);

        static bool IsAt(Component thing, Vector2 place) =>
            Vector2.Distance(new(thing.Transform.Position.X, thing.Transform.Position.Y), place) < Behind;
    }

    private static bool CanTap(Component thing) => FindSpot(thing) != null;

    /// <summary>Its middle, or else whatever looks out from behind a plank.</summary>
    private static Vector2? FindSpot(Component thing)
    {
        foreach (var aside in (Vector3[])[default, new(Rim, 0, 0), new(-Rim, 0, 0), new(0, Rim, 0), new(0, -Rim, 0)])
        {
            var seen = Stage.Current.ScreenPoint(thing.Transform.Position + aside);
            if (seen.X > 0 && seen.X < GameView.Width && Engine.Pick(new(seen.X, seen.Y)) == thing.Object) return new(seen.X, seen.Y);
        }

        return null;
    }
}
