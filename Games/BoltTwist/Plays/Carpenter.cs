namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.BoltTwist;
using Quandrel.BoltTwist.Content;
using Quandrel.Runtime;

/// <summary>
/// Opens doors that are shut with planks: takes the uppermost screw that can be reached, so that its plank swings aside, and puts it wherever there
/// is a hole. Now and then he changes his mind.
/// </summary>
public static class Carpenter
{
    private const int MostMoves = 80, WhimEvery = 6;
    private const float Look = .35f, Swing = 1.1f, Patience = 3;

    private static BoltTwistEngine Board => Scenes.Find<BoltTwistEngine>()!;

    /// <summary>Begins with a board, in a world of its own, and goes on until its door is open or no hole in the wall is left.</summary>
    /// <param name="move">Takes one screw to another hole.</param>
    public static bool Opens(string board, Func<Player, Task> move, int seed)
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
            bool isStuck = !door.IsBarred || !Board.Holes.Any(static hole => hole.MyPlank == null && hole.MyScrew == null && CanTap(hole));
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
        await player.Tap(PlaceOf(screw));
        await player.Rest(Look);
        var holes = Board.Holes.Where(static hole => hole.MyPlank == null && hole.MyScrew == null && CanTap(hole)).ToList();
        var back = Board.Holes.Where(hole => hole.MyScrew == screw && CanTap(hole));
        await player.Tap(PlaceOf(holes.Count > 0 ? holes[Dice.Next(holes.Count)] : back.First()));
        await player.Rest(Swing);
    }

    public static Vector2 PlaceOf(Component thing)
    {
        var seen = Stage.Current.ScreenPoint(thing.Transform.Position);
        return new(seen.X, seen.Y);
    }

    private static bool CanTap(Component thing) => Board.Pick(PlaceOf(thing)) == thing.Object;
}
