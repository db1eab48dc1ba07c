namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.FuseSprint.Gates;
using Quandrel.Runtime;

/// <summary>Plays the row of runners with one finger.</summary>
public sealed class Sprinter(Player player)
{
    private const float Patience = 120, Edge = .05f, UnitsPerScreen = 6;

    private readonly HashSet<string> chosen = [];

    private static Vector2 Rest => Player.At(.5f, .3f);

    /// <summary>What stood on the gates that he made for, from A to Z.</summary>
    public string Chosen => string.Join(", ", chosen.Order(StringComparer.Ordinal));

    public bool IsReckless { get; init; }

    /// <summary>Which gate he takes: -1 is the left one. None: the better one.</summary>
    public Func<GateBase, GateBase, int>? Choose { get; init; }

    public static bool HasLost => Sight.Find("Crash!") is not null;

    public static bool HasWon => Sight.Find("Finish!") is not null;

    public static bool CanBegin => Sight.Find("Drag to run!") is not null;

    /// <summary>Starts, and steers until something has happened.</summary>
    public async Task Run(Func<bool> until, string what)
    {
        SprintPilot pilot = null!;
        pilot = new()
        {
            IsReckless = IsReckless, Choose = (left, right) =>
            {
                int side = Choose is null ? pilot.ChooseBetter(left, right) : Choose(left, right);
                chosen.Add((side < 0 ? left : right).label);
                return side;
            },
        };
        var finger = Rest;
        Input.Hands.Press(finger);
        await Wait.NextFrame(player.End);
        try
        {
            await player.Until(() =>
            {
                if (until()) return true;
                finger = Move(finger, pilot.Steer());
                return false;
            }, what, Patience);
        }
        finally { Input.Hands.Release(); }
    }

    public Task Finish() => Run(static () => HasWon || HasLost, "the end of the run");

    private static Vector2 Move(Vector2 finger, float way)
    {
        finger.X += way / UnitsPerScreen * GameView.Width;
        if (finger.X > GameView.Width * Edge && finger.X < GameView.Width * (1 - Edge))
        {
            Input.Hands.Move(finger);
            return finger;
        }

        // At the edge of the glass the finger is lifted and set down again in the middle.
        Input.Hands.Release();
        Input.Hands.Press(Rest);
        return Rest;
    }
}
