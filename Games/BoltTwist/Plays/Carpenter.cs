namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.BoltTwist;
using Quandrel.BoltTwist.Content;
using Quandrel.Runtime;

/// <summary>
/// Opens doors that are shut with planks: takes the uppermost screw that can be reached, so that its plank swings aside, and puts it into the wall;
/// into a plank that hangs only if nothing else is left. Now and then he changes his mind.
/// </summary>
public static class Carpenter
{
    private const int MostMoves = 80, WhimEvery = 6;
    private const float Look = .35f, Swing = 1.1f, Patience = 3, Behind = .1f, Rim = .27f;

    private static BoltTwistEngine Board => Scenes.Find<BoltTwistEngine>()!;

    private static IEnumerable<ScrewHole> FreeHoles => Board.Holes.Where(static hole => hole.MyScrew == null && CanTap(hole));

    /// <summary>Also those that are seen through the hole of a plank.</summary>
    private static IEnumerable<ScrewHole> FreeWall => FreeHoles.Where(static hole => hole.MyPlank == null || Board.Holes.Any(wall =>
        wall.MyPlank == null && wall.MyScrew == null
        && ((wall.Transform.Position - hole.Transform.Position) with { Z = 0 }).Length() < Behind));

    /// <summary>Begins with a board, in a world of its own, and goes on until its door is open or no hole in the wall is left.</summary>
    /// <param name="move">Takes one screw to another hole.</param>
    public static bool Opens(string board, Func<Player, Task> move, int seed) => Play(board, move, seed, static () => FreeWall.Any());

    /// <summary>Takes any screw into any hole until the door is open, or until he is told that there is none left.</summary>
    public static bool GetsOutOrIsTold(string board, int seed)
    {
        bool isTold = false;
        return Play(board, MoveAny, seed, () =>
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

    /// <summary>Any screw into any hole.</summary>
    public static Task MoveAny(Player player) => Move(player, isWhim: true);

    /// <summary>Until no plank bars the door.</summary>
    /// <returns>How many screws he has moved.</returns>
    public static async Task<int> Open(Player player)
    {
        var door = Scenes.Find<FreeDoor>()!;
        int moves = 0;
        while (!door.IsOpen && door.IsBarred)
        {
            if (moves++ > MostMoves) throw new PlayException($"The door is still shut after {MostMoves} moves.");
            await Move(player, isWhim: moves % WhimEvery == 0);
        }

        await player.Until(() => door.IsOpen, "the last plank to swing aside");
        return moves;
    }

    /// <summary>Takes one screw to another hole.</summary>
    public static async Task Move(Player player, bool isWhim = false)
    {
        var screws = Board.Screws.Where(static screw => screw.MyHoles.Exists(static hole => hole.MyPlank != null) && CanTap(screw)).ToList();
        if (screws.Count == 0) screws = [.. Board.Screws.Where(CanTap)];
        if (screws.Count == 0) throw new PlayException("No screw can be reached.");
        var screw = isWhim ? screws[Dice.Next(screws.Count)] : screws.MaxBy(static screw => screw.Transform.Position.Y)!;
        await player.Tap(FindSpot(screw)!.Value);
        await player.Rest(Look);
        var holes = FreeWall.ToList();
        if (holes.Count == 0) holes = [.. FreeHoles];
        var back = Board.Holes.Where(hole => hole.MyScrew == screw && CanTap(hole));
        await player.Tap(FindSpot(holes.Count > 0 ? holes[Dice.Next(holes.Count)] : back.First())!.Value);
        await player.Rest(Swing);
    }

    public static Vector2 PlaceOf(Component thing)
    {
        var seen = Stage.Current.ScreenPoint(thing.Transform.Position);
        return new(seen.X, seen.Y);
    }

    private static bool CanTap(Component thing) => FindSpot(thing) != null;

    /// <summary>Its middle, or else whatever looks out from behind a plank.</summary>
    private static Vector2? FindSpot(Component thing)
    {
        foreach (var aside in (Vector3[])[default, new(Rim, 0, 0), new(-Rim, 0, 0), new(0, Rim, 0), new(0, -Rim, 0)])
        {
            var seen = Stage.Current.ScreenPoint(thing.Transform.Position + aside);
            if (Board.Pick(new(seen.X, seen.Y)) == thing.Object) return new(seen.X, seen.Y);
        }

        return null;
    }
}
