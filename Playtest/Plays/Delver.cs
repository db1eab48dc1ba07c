namespace Quandrel.Playtest;

using Quandrel.PileDelve;
using Quandrel.Runtime;

/// <summary>How one plays the falling ball: look down, hold while it is safe.</summary>
internal static class Delver
{
    private const float Patience = 120;

    public static PileDelveEngine Engine => Scenes.Find<PileDelveEngine>() ?? throw new PlayException($"There is no tower. On the screen: {Sight.Describe()}");

    public static bool IsSafe(BallBehaviour ball) => !ball.IsCaught && ball.GetSegmentBelow() is { Breakable: true } or { Goal: true };

    /// <summary>Keeps a finger on the glass while the ball should fall, until something has happened; it stays as it is then.</summary>
    public static Task Fall(Player player, Func<BallBehaviour, bool> shouldFall, Func<BallBehaviour, bool> until, string what) => player.Until(() =>
    {
        var ball = Engine._ball;
        if (shouldFall(ball)) Input.Hands.Press(Player.At(0.5f, 0.4f));
        else Input.Hands.Release();
        return until(ball);
    }, what, Patience);
}
