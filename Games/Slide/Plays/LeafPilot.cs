namespace Quandrel.Playtest;

using System.Numerics;
using global::Slide;
using Quandrel.Runtime;
using Quandrel.Sliding;

/// <summary>
/// The finger of somebody who knows the flume: over the lower rim as soon as the next leg can be reached, turned towards it in the air, and
/// down the middle again.
/// </summary>
public sealed class LeafPilot(Player player)
{
    private const float Edge = .08f, Pull = .03f, MostTurn = 14, Patience = 90;

    private Vector2 finger;
    private float? goal;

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
                if (flown > .5f && flown <= .5f + Clock.Delta && air is not null) await air();
                else await Wait.NextFrame(player.End);
            }
        }
        finally { Input.Hands.Release(); }
    }

    /// <summary>Pulls towards a leg that can be reached.</summary>
    private float Leave(SlidePlayerController rider)
    {
        if (IsLost) return Pull;
        goal = ShortCut.Find((float)rider.follower.Percent * Flume.Way.Length, out int side);
        if (goal is not null) return side * Pull;
        return -rider.dragTarget.LocalPosition.X * Pull;
    }

    /// <summary>Towards the goal; over it, along the flume.</summary>
    private float Turn(SlidePlayerController rider)
    {
        var way = -Vector3.UnitZ;
        if (goal is { } s)
        {
            var at = Flume.Way.At(s);
            way = at.Place - rider.Transform.Position;
            if (new Vector2(way.X, way.Z).Length() < 3.5f) way = at.Forward;
        }

        float heading = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, error = Angles3.Difference(rider.Transform.Angles.Y, heading);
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
