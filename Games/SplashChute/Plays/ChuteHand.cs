/*
 * Plays a running race through touch input, as a finger would. Race waits until the player slides,
 * then turns each Steer of the racer into a finger movement, frame by frame, until the player
 * finishes or crashes. With a number it also takes pictures, lettered in order, on a timer, in
 * flight and after landings.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.SplashChute;

/// <summary>The finger of a <see cref="ChuteRacer"/>: on the glass from the start until the pool.</summary>
public static class ChuteHand
{
    private const float Edge = .05f, Patience = 150, BetweenPictures = 5, TakeOff = .45f, Landed = .6f;

    private static Vector2 Rest => Player.At(.5f, .3f);

    /// <summary>From the countdown until the result is told.</summary>
    /// <param name="number">Of the pictures that are taken on the way; none for none.</param>
    public static async Task Race(Player player, Func<ChuteRacer> skill, string? number = null)
    {
        var me = Scenes.FindAll<Slider>().Find(static slider => slider.IsPlayer)!;
        await player.Until(() => me.IsSliding, "the race to begin");
        // The racer looks up sliders, track and posts while it is constructed, so the scene must
        // hold them by now.
        var racer = skill();
        var finger = Rest;
        Input.Hands.Press(finger);
        await Wait.NextFrame(player.End);
        double began = Clock.Time;
        int pictures = 0;
        double flies = 0, landed = double.MaxValue;
        try
        {
            while (!me.IsFinishing && !me.HasCrashed)
            {
                if (Clock.Time > began + Patience) throw new PlayException("The race does not end");
                finger.X += racer.Steer() * GameView.Width;
                // Near the side the finger lifts and presses again at Rest, dropping this step:
                // with a view 1000 wide, below 50 or above 950.
                if (finger.X < GameView.Width * Edge || finger.X > GameView.Width * (1 - Edge))
                {
                    Input.Hands.Release();
                    Input.Hands.Press(finger = Rest);
                }
                else Input.Hands.Move(finger);

                double flew = flies;
                flies = me.IsFlying ? flies + Clock.Delta : 0;
                // Flight time has just dropped to zero, so a landing picture falls due .6 seconds
                // from now; MaxValue means that none is pending.
                if (flew > 0 && flies == 0) landed = Clock.Time;
                // Timed pictures fall due after 1.5, 6.5 and 11.5 seconds, but flight and landing
                // pictures raise the same count and so put off the next timed one.
                bool isDue = number is not null && (Clock.Time - began > pictures * BetweenPictures + 1.5 || flew < TakeOff && flies >= TakeOff);
                if (number is not null && Clock.Time > landed + Landed)
                {
                    landed = double.MaxValue;
                    await player.Picture($"{number}-{(char)('a' + pictures++)}-landed");
                }
                else if (isDue) await player.Picture($"{number}-{(char)('a' + pictures++)}{(me.IsFlying ? "-glide" : "")}");
                else await Wait.NextFrame(player.End);
            }
        }
        finally { Input.Hands.Release(); }
        if (number is null || me.HasCrashed) return;
        await player.Rest(1.5);
        await player.Picture($"{number}-y-splash");
        await player.Rest(2.7);
        await player.Picture($"{number}-z-pool");
    }
}
