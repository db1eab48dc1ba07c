namespace Quandrel.Playtest;

using Quandrel.PileDelve;
using Quandrel.PileDelve.UI;
using Quandrel.Runtime;

/// <summary>How one plays the falling ball: look down, hold while it is safe.</summary>
public static class Delver
{
    private const float Patience = 120;

    public static PileDelveEngine Engine =>
        Scenes.Find<PileDelveEngine>() ?? throw new PlayException($"There is no tower. On the screen: {Sight.Describe()}");

    /// <summary>A level stands ready for the first press.</summary>
    public static bool HasBegun => Scenes.Find<StartUIRoot>() is not null;

    public static bool IsSafe(BallBehaviour ball) => !ball.IsCaught && ball.GetSegmentBelow() is { Breakable: true } or { Goal: true };

    /// <summary>Waits for a level, behind the loading screen.</summary>
    public static async Task Begin(Player player)
    {
        await player.Until(static () => HasBegun, "a level");
        await player.Rest(0.5);
    }

    /// <summary>From the start of a level to the screen that tells of the victory.</summary>
    public static Task Win(Player player) => PlayLevel(player, IsSafe, "Victory!");

    /// <summary>Falls down to a ring with something hard in it, then onto just that, and holds on.</summary>
    public static Task Lose(Player player) => PlayLevel(player, IsOnTheWayToHarm, "Try again");

    public static bool IsOnTheWayToHarm(BallBehaviour ball) => ball.IsCaught || (ball.GetSegmentBelow() is { } below
        && (!below.Breakable || below.Ring.Segments.TrueForAll(static segment => segment.Breakable)));

    /// <summary>Keeps a finger on the glass while the ball should fall, until something has happened; it stays as it is then.</summary>
    public static Task Fall(Player player, Func<BallBehaviour, bool> shouldFall, Func<BallBehaviour, bool> until, string what) => player.Until(() =>
    {
        var ball = Engine._ball;
        if (shouldFall(ball)) Input.Hands.Press(Player.At(0.5f, 0.4f));
        else Input.Hands.Release();
        return until(ball);
    }, what, Patience);

    private static async Task PlayLevel(Player player, Func<BallBehaviour, bool> shouldFall, string end)
    {
        await Begin(player);
        await Fall(player, shouldFall, _ => Sight.Find(end) is not null, $"\"{end}\"");
        Input.Hands.Release();
    }
}
