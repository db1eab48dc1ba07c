namespace Quandrel.Playtest;

using System.Numerics;
using global::Slide;
using Quandrel.Runtime;
using Quandrel.Sliding;

/// <summary>
/// The finger of a beginner: over the rim where the first arrow points, straight on through the air, and down the middle again.
/// </summary>
public sealed class LeafPilot(Player player)
{
    private const float Edge = .08f, Pull = .03f, MostTurn = 14, Uphill = 150, Patience = 90;

    private Vector2 finger;

    public static SlidePlayerController Rider => SlidePlayerController.Exists(out var rider) ? rider : throw new PlayException("Nobody slides here");

    /// <summary>Turns back uphill in the air, where no flume is.</summary>
    public bool IsLost { get; init; }

    public int Flights { get; private set; }

    private static Vector2 Rest => Player.At(.5f, .3f);

    /// <summary>From the start until he dives, or is lost.</summary>
    /// <param name="flights">How often he leaves the flume.</param>
    /// <param name="air">Called in the middle of each flight.</param>
    public async Task Ride(int flights, Func<Task>? air = null)
    {
        var rider = Rider;
        await player.Until(() => rider.active, "the race to begin");
        Input.Hands.Press(finger = Rest);
        float began = Clock.Time, flown = 0;
        bool wasFlying = false;
        try
        {
            while (rider.active && RedWood.Floor(rider.Transform.Position.X, rider.Transform.Position.Z) < rider.Transform.Position.Y)
            {
                if (Clock.Time > began + Patience) throw new PlayException("The race does not end");
                if (rider.flying && !wasFlying) Flights++;
                wasFlying = rider.flying;
                flown = rider.flying ? flown + Clock.Delta : 0;
                Drag(rider.flying ? Turn(rider) : Flights < flights ? Leave(rider) : -rider.dragTarget.LocalPosition.X * Pull);
                if (flown > .9f && flown <= .9f + Clock.Delta && air is not null) await air();
                else await Wait.NextFrame(player.End);
            }
        }
        finally { Input.Hands.Release(); }
    }

    /// <summary>Over the rim wherever an arrow points there.</summary>
    private float Leave(SlidePlayerController rider)
    {
        float at = (float)rider.follower.Percent * Flume.Way.Length;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            if (Flume.IsOpen(at, side)) return side * Pull;
        return -rider.dragTarget.LocalPosition.X * Pull;
    }

    /// <summary>Straight on, or back uphill.</summary>
    private float Turn(SlidePlayerController rider)
    {
        if (!IsLost) return 0;
        float error = Angles3.Difference(rider.Transform.Angles.Y, Uphill);
        return Math.Clamp(error, -MostTurn, MostTurn) / rider.flyRotateSpeed / 54;
    }

    /// <param name="by">Shares of the view's width.</param>
    private void Drag(float by)
    {
        finger.X += by * GameView.Width;
        if (finger.X > GameView.Width * Edge && finger.X < GameView.Width * (1 - Edge))
        {
            Input.Hands.Move(finger);
            return;
        }

        Input.Hands.Release();
        Input.Hands.Press(finger = Rest);
    }
}
