/*
 * Loads the real alley into a world of its own and steps it frame by frame, tapping as a player
 * would. Leaper.IsFree tells when a leap would meet nothing, and Climb and Tap turn that into safe
 * ascents. What is seen is judged by Expect and ExpectFree, which project places onto the screen
 * and measure them as parts of the view. The constructor and Dispose run around each test, so no
 * climb carries over into the next.
 */
namespace Quandrel.Tests.Games.WallJumper;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.WallJumping;
using Xunit;

/// <summary>The alley as the player sees it.</summary>
public sealed class AlleyTests : IDisposable
{
    /// <summary>Of the view's height, from its lower edge.</summary>
    private const float LowerPart = .45f;

    /// <summary>So high leads one leap.</summary>
    private const float Leap = 4.8f;

    /// <summary>
    /// Half, Sitting and HalfACloth are lengths in the world; Settling and Blink are seconds.
    /// </summary>
    private const float Half = .8f, Sitting = 1.2f, Settling = 1.5f, Blink = .25f, HalfACloth = .35f;

    /// <summary>Of the view's width.</summary>
    private const float HalfAFace = .06f;

    /// <summary>
    /// The seed is fixed, so that what draws from the world's random numbers draws the same in each
    /// run.
    /// </summary>
    private readonly World world = new() { Random = new(4) };
    private readonly global::WallJumper jumper;

    public AlleyTests()
    {
        new WallJumperContent().Register();
        // The scene gets two frames to load before its result is read, and two more as the active
        // one before the climber is looked up in it.
        var loading = Scenes.Load(WallJumperContent.SCENE);
        world.Step(2);
        Scenes.Active = loading.Result;
        world.Step(2);
        jumper = Scenes.Find<global::WallJumper>()!;
    }

    public void Dispose()
    {
        // An error that was merely logged fails the test as well; lesser entries pass.
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    [Fact]
    public void Who_climbs_sees_himself_and_what_he_may_leap_into()
    {
        float clung = 0;
        // Counts leaps, not frames: the loop goes on stepping while he flies or waits for a free
        // way.
        for (int leaps = 0; leaps < 40;)
        {
            // Seconds of clinging without a break. A flight sets it back to 0, so the camera gets
            // a quarter of a second after each landing before anything is measured.
            clung = jumper.IsClinging ? clung + Clock.Delta : 0;
            if (clung > Blink)
            {
                Expect(jumper.Transform.Position, LowerPart);
                // Only lifts less than one leap above him matter. The point .8 above the lift's
                // middle must still be within the picture.
                foreach (var lift in Scenes.FindAll<Obstacle>())
                    if (lift.Transform.Position.Y - jumper.Transform.Position.Y is > 0 and < Leap)
                        Expect(lift.Transform.Position + new Vector3(0, Half, 0), 1);
            }

            if (clung > Blink && Leaper.IsFree(jumper))
            {
                leaps++;
                Tap();
            }
            else world.Step();
            Assert.True(jumper.IsAlive);
        }

        // Forty leaps to beyond 50 ask for a gain of 1.25 each, with the sliding between them
        // already taken off.
        Assert.True(jumper.Transform.Position.Y > 50);
    }

    [Fact]
    public void A_leap_leads_along_the_arrow_that_has_announced_it()
    {
        world.Step(30);
        // Read before the tap, since the arc belongs to the place where he hangs. The tip lies at
        // .19 + 6 * .072 = .622 of the flight, so he has to pass it well before the other wall.
        var tip = Scenes.Find<LeapArc>()!.Object.Find("Tip")!.Transform.Position;
        float nearest = float.MaxValue;
        // The tap comes first, as the loop would end at once while he still clings. Depth is left
        // out of the distance because the arc is drawn .45 behind him.
        for (Tap(); !jumper.IsClinging; world.Step())
        {
            var place = jumper.Transform.Position;
            nearest = MathF.Min(nearest, Vector2.Distance(new(place.X, place.Y), new(tip.X, tip.Y)));
        }

        Assert.InRange(nearest, 0, .3f);
    }

    /// <summary>Whoever looks out of a window shows his face, from as far below and above as one comes past him.</summary>
    [Fact]
    public void No_washing_hangs_before_a_face()
    {
        for (int leap = 0; leap < 20; leap++)
        {
            Climb(1);
            foreach (var neighbour in Scenes.FindAll<Onlooker>()) ExpectFree(neighbour.Object.Find("Rig/Hips/Neck/Head")!.Transform.Position);
        }
    }

    [Fact]
    public void Whoever_looks_on_is_whole_in_the_picture_or_at_home()
    {
        for (int leap = 0; leap < 20; leap++)
        {
            Climb(1);
            world.Step((int)(Settling * WorldClock.FramesPerSecond));
            foreach (var neighbour in Scenes.FindAll<Onlooker>())
            {
                var seat = neighbour.Transform.Position;
                // Farther out than the wall's face means gone inside the house, where nobody needs
                // to be whole in the picture.
                if (MathF.Abs(seat.X) > AlleyScene.Wall) continue;
                Expect(seat, .95f);
                Expect(seat + new Vector3(0, Sitting, 0), .95f);
            }
        }
    }

    [Fact]
    public void Who_hangs_on_a_wall_for_a_minute_finds_walls_there_and_climbs_on()
    {
        Climb(12);
        while (!jumper.IsClinging) world.Step();
        // A minute at 60 frames a second. The frames up to 30 are not measured, so that the camera
        // can catch up with the landing.
        for (int i = 0; i < 60 * 60; i++)
        {
            world.Step();
            if (i > 30) Expect(jumper.Transform.Position, LowerPart);
        }

        while (!Leaper.IsFree(jumper)) world.Step();
        Tap();
        world.Step(60);
        Assert.True(jumper.IsClinging);
    }

    /// <summary>From wherever he falls: the picture that says "Ouch!" is about him.</summary>
    [Fact]
    public void Who_is_stung_is_seen_until_he_sits_on_the_beach()
    {
        Climb(9);
        // The reverse of Climb: he leaps only when the way is not free. IsFree leaves a margin
        // around the lifts, so such a leap may still get through, and then he tries again from the
        // next wall.
        while (jumper.IsAlive)
            if (jumper.IsClinging && !Leaper.IsFree(jumper)) Tap();
            else world.Step();
        for (int i = 0; i < 60 * 6; i++)
        {
            world.Step();
            Expect(jumper.Transform.Position, .9f);
            Assert.InRange(MathF.Abs(jumper.Transform.Position.X), 0, AlleyScene.Hold);
        }

        Assert.InRange(jumper.Transform.Position.Y, .5f, 1.5f);
    }

    /// <summary>
    /// Returns right after the last tap, usually with him still in the air; who needs him on a wall
    /// has to step on until he clings.
    /// </summary>
    private void Climb(int leaps)
    {
        while (leaps > 0)
        {
            // Kept from before the tap, because the tap itself ends the clinging and the leap
            // would then not be counted.
            bool isReady = jumper.IsClinging && Leaper.IsFree(jumper);
            if (isReady) Tap();
            else world.Step();
            if (isReady) leaps--;
            Assert.True(jumper.IsAlive);
        }
    }

    /// <summary>
    /// Takes two frames, one with the finger down and one after it is lifted, so that the next call
    /// counts as a new tap.
    /// </summary>
    private void Tap()
    {
        Input.Hands.Press(new(GameView.Width / 2, GameView.Height * .4f));
        world.Step();
        Input.Hands.Release();
        world.Step();
    }

    private static void ExpectFree(Vector3 face)
    {
        // A face above or below the picture cannot be hidden from anybody, so it passes.
        var seen = Stage.Current.ScreenPoint(face + new Vector3(0, Figure.HeadMiddle, 0));
        if (seen.Y < 0 || seen.Y > GameView.Height) return;
        foreach (var cloth in Scenes.FindAll<Fluttering>())
        {
            var before = Stage.Current.ScreenPoint(cloth.Transform.Position - new Vector3(0, HalfACloth, 0));
            float apart = Vector2.Distance(new(seen.X, seen.Y), new(before.X, before.Y));
            // A cloth passes if it is farther from the camera than the face, or if it is seen more
            // than .06 of the view's width away from it.
            Assert.True(before.Z > seen.Z || apart > GameView.Width * HalfAFace, $"{face} is hidden");
        }
    }

    /// <summary>
    /// Checks the height only, from .03 up to the given part of the view: with .45 and a view 1000
    /// high, from 30 to 450.
    /// </summary>
    private static void Expect(Vector3 place, float highest)
    {
        var seen = Stage.Current.ScreenPoint(place);
        Assert.InRange(seen.Y / GameView.Height, .03f, highest);
    }
}
