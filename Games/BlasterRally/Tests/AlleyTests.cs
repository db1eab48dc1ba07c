/*
 * Runs the real scene in a world of its own and checks the rules of the race: the string, the
 * pins, the bomb, the gates, the coach's advice and who wins. The constructor loads the scene and
 * finds the player's racer, and Dispose fails a test that has logged an error. Visit sets the
 * racer down somewhere and Push drives him, so that triggers and colliders do their work as in
 * play; Step lets time pass. Tests often destroy balls or fell pins first, to leave just the case
 * in question.
 */
namespace Quandrel.Tests.Games.BlasterRally;

using System.Numerics;
using Quandrel.BlasterRally;
using Quandrel.BlasterRally.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class AlleyTests : IDisposable
{
    /// <summary>
    /// A fixed seed, so that each run meets the same dice.
    /// </summary>
    private readonly World world = new() { Random = new(3) };
    private readonly BlasterRallyCharacter racer;

    public AlleyTests()
    {
        new BlasterRallyContent().Register();
        var loading = Scenes.Load(BlasterRallyContent.SCENE);
        // Loading goes on as the world steps; its result is only read afterwards.
        world.Step(2);
        Scenes.Active = loading.Result;
        racer = Scenes.FindAll<BlasterRallyCharacter>().Find(static racer => !racer.IsNPC)!;
        // Gives the components time to start; before that the zones have not listed their targets.
        Step(.4f);
    }

    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    [Fact]
    public void Only_own_balls_join_the_string_and_the_first_one_leaves_it_first()
    {
        // A ball of another lane: PickUp turns it down because its IdIndex differs.
        Visit(Scenes.FindAll<Bullet>().Find(static ball => ball.IdIndex != Lanes.Own)!.Transform.Position);
        Assert.Empty(racer.Bullets);
        // Takes the balls numbered 0, 4 and 8, so that the visits lie apart.
        Bullet[] balls = [.. Scenes.FindAll<Bullet>().Where(static ball => ball.IdIndex == Lanes.Own).Where(static (_, i) => i % 4 == 0).Take(3)];
        foreach (var ball in balls) Visit(ball.Transform.Position);
        Step(1);
        // Neighbours may have been picked up on the way, so only the three are compared. Intersect
        // keeps the order of the string, and that is what is tested.
        Assert.Equal(balls, racer.Bullets.Intersect(balls));
        Visit(OwnZone().GetStartPoint());
        Step(1);
        Assert.DoesNotContain(balls[0], racer.Bullets);
    }

    [Fact]
    public void A_pin_falls_with_its_last_hit_and_a_bomb_clears_one_place_and_no_other()
    {
        var zone = OwnZone();
        var pin = zone.Targets[0];
        for (int i = pin.Health; i > 0; i--)
        {
            // Checked before each hit: with a Health of 5 the pin must still be listed after the
            // fourth.
            Assert.Contains(pin, zone.Targets);
            pin.Hit();
        }

        // Holds without a step in between, because Die takes the pin off the list before it first
        // waits.
        Assert.DoesNotContain(pin, zone.Targets);
        var bomb = Scenes.Find<Grenade>()!;
        // The bomb's own place is taken to be the one nearest to it along the lane.
        var cleared = Scenes.FindAll<ShootZone>().Where(place => place.IdIndex == Lanes.Own)
            .MinBy(place => MathF.Abs(place.Transform.Position.Z - bomb.Transform.Position.Z))!;
        Visit(bomb.Transform.Position);
        // With the half second of Visit this outlasts the bomb's jump of .6 seconds.
        Step(1);
        Assert.False(cleared.IsAlive);
        Assert.All(Scenes.FindAll<ShootZone>().Where(place => place != cleared), static place => Assert.True(place.IsAlive));
    }

    [Theory]
    [InlineData(Lanes.Own, 1), InlineData(0, 0)]
    public void A_ball_hurts_only_pins_of_the_place_where_it_was_fired(int lane, int harm)
    {
        var pin = Scenes.FindAll<ShootZone>().Find(zone => zone.IdIndex == lane)!.Targets[0];
        int before = pin.Health;
        var ball = Scenes.Find<Bullet>()!;
        // In both cases the ball is fired from a place on the player's lane. For lane 0 the pin
        // then belongs to another zone, and the hit must not count.
        ball.Fly(pin.MyShootZone!.IdIndex == Lanes.Own ? pin.MyShootZone : OwnZone());
        ball.Transform.Position = pin.Transform.Position + Vector3.UnitY;
        Step(.2f);
        // A ball is used up by any pin it meets, harmed or not; once destroyed it compares equal
        // to null.
        Assert.Equal((before - harm, true), (pin.Health, ball == null));
    }

    /// <summary>
    /// Lane 0 is emptied both times. Felled by its own racer the race is over; felled by the player
    /// it is not, though the count shows 0 in either case.
    /// </summary>
    [Theory]
    [InlineData(0, true), InlineData(Lanes.Own, false)]
    public void Only_who_clears_his_own_lane_has_won(int shooter, bool isOver)
    {
        foreach (var zone in Scenes.FindAll<ShootZone>().FindAll(static zone => zone.IdIndex == 0))
            foreach (var pin in zone.Targets.ToArray())
                while (pin.Health > 0)
                {
                    // Set before the hit, as Bullet does, so that whoever hears of the hit finds
                    // the right shooter.
                    pin.HitBy = shooter;
                    pin.Hit();
                }

        Step(.1f);
        var feel = Scenes.Find<AlleyFeel>()!;
        Assert.Equal((isOver, "0"), (feel.End.ActiveSelf, feel.Counts[0].Text));
        if (isOver) Assert.Equal(("Too late!", "Pink was faster"), (feel.Text.Text, feel.Winner.Text));
    }

    [Fact]
    public void Whoever_cheers_has_his_blaster_in_his_raised_hand()
    {
        foreach (var zone in Scenes.FindAll<ShootZone>().FindAll(static zone => zone.IdIndex == Lanes.Own))
            foreach (var pin in zone.Targets.ToArray()) Fell(pin);
        // Time for the cheering pose to be reached.
        Step(.8f);
        var figure = Scenes.Find<AlleyFeel>()!.Looks[Lanes.Own];
        Transform blaster = figure.FindDeep("Blaster")!.Transform, left = figure.FindDeep("Arm.L")!.Transform,
            right = figure.FindDeep("Arm.R")!.Transform;
        // A point in the arm's own space, so it follows however the arm is turned.
        var palm = new Vector3(0, -.29f, 0);
        // Either hand will do.
        Assert.Contains((Transform[])[left, right], arm => Vector3.Distance(blaster.Position, arm.ToWorld(palm)) < .05f);
        Assert.True(blaster.Position.Y > left.Position.Y);
    }

    [Fact]
    public void No_ball_lies_in_a_gate()
    {
        // Less than 1 along the lane counts as lying in the gate.
        foreach (var gate in Scenes.FindAll<PinGate>())
            Assert.DoesNotContain(Scenes.FindAll<Bullet>(), ball => ball.IdIndex == Lanes.Own
                && MathF.Abs(ball.Transform.Position.Z - gate.Transform.Position.Z) < 1);
    }

    [Fact]
    public void A_beginner_is_led_from_the_balls_to_his_pins_and_told_that_it_fires_by_itself()
    {
        var coach = Scenes.Find<Coach>()!;
        var balls = Scenes.FindAll<Bullet>().FindAll(static ball => ball.IdIndex == Lanes.Own);
        Assert.Equal("Grab the blue balls!", coach.Advice);
        // The first goal must be the nearest ball along the lane, whichever order the scene lists
        // them in.
        Assert.Equal(balls.Min(static ball => ball.Transform.Position.Z), coach.Goal!.Value.Z, .01f);
        float pins = OwnZone().Targets[0].Transform.Position.Z;
        // With all balls before the pins gathered, only the way to the pins is left to advise.
        foreach (var ball in balls.FindAll(ball => ball.Transform.Position.Z < pins)) Visit(ball.Transform.Position);
        Assert.Equal(("Now to the blue pins!", OwnZone().GetStartPoint()), (coach.Advice, coach.Goal));
        Visit(OwnZone().GetStartPoint());
        Assert.Equal("Stay! It fires by itself!", coach.Advice);
    }

    /// <summary>Those in sight may lie behind the bars.</summary>
    [Fact]
    public void Who_stands_before_pins_without_balls_is_sent_back_for_those_he_left()
    {
        var coach = Scenes.Find<Coach>()!;
        Visit(OwnZone().GetStartPoint());
        // Those within 3 along the lane that are not on the string, before or behind him.
        var near = Scenes.FindAll<Bullet>().FindAll(ball => ball.IdIndex == Lanes.Own
            && MathF.Abs(ball.Transform.Position.Z - racer.Transform.Position.Z) < 3 && !racer.Bullets.Contains(ball));
        // Copied first, since the query reads the string while balls are being destroyed.
        foreach (var ball in near.Concat(racer.Bullets).ToArray()) ball.Object.Destroy();
        // Destroying a ball doesn't take it off the list, and the coach must find the string
        // empty.
        racer.Bullets.Clear();
        Step(.2f);
        Assert.Equal("Go back for the blue balls!", coach.Advice);
        Assert.True(coach.Goal!.Value.Z < racer.Transform.Position.Z);
    }

    /// <summary>Just these are the ones one misses, and there are others in sight, behind the bars.</summary>
    [Fact]
    public void Who_pushes_against_a_gate_is_sent_back_for_a_ball_at_his_heels()
    {
        var coach = Scenes.Find<Coach>()!;
        // So much health keeps the gate shut while the racer fires by himself.
        OwnZone().Targets[0].Health = 1000;
        Push(Vector3.UnitZ, 4);
        var place = racer.Transform.Position;
        // Clears what lies behind him but leaves the balls beyond the gate, which would mislead a
        // coach who only looked for the nearest in sight.
        foreach (var ball in Scenes.FindAll<Bullet>().FindAll(ball => ball.IdIndex == Lanes.Own && ball.Transform.Position.Z < place.Z))
            ball.Object.Destroy();
        racer.Bullets.Clear();
        // One to the side and half a step back: the only ball left behind him.
        var missed = Lanes.Ball(Lanes.Own, place + new Vector3(-1, .35f, -.5f));
        Scenes.Active.Add(missed);
        Step(.1f);
        Assert.Equal(("Go back for the blue balls!", missed.Transform.Position, false),
            (coach.Advice, coach.Goal, coach.Knows(missed.Transform.Position)));
    }

    /// <summary>Just before the pins there are still some, beyond the place where one fires best.</summary>
    [Fact]
    public void Who_stands_before_pins_without_balls_is_shown_those_that_lie_ahead()
    {
        // The first place is emptied, so that the next one still alive is the place in question.
        foreach (var pin in OwnZone().Targets.ToArray()) Fell(pin);
        var zone = Scenes.FindAll<ShootZone>().FindAll(static zone => zone.IdIndex == Lanes.Own && zone.IsAlive)
            .MinBy(static zone => zone.Transform.Position.Z)!;
        Visit(zone.GetStartPoint() - Vector3.UnitZ);
        racer.Bullets.Clear();
        var balls = Scenes.FindAll<Bullet>().FindAll(static ball => ball.IdIndex == Lanes.Own);
        // Taken balls have their collider off. More than 1 ahead keeps out those at his feet.
        var ahead = balls.FindAll(ball => ball._collectCollider.Enabled && ball.Transform.Position.Z > racer.Transform.Position.Z + 1)
            .MinBy(static ball => ball.Transform.Position.Z)!;
        // Nothing nearer remains, so the goal can only be the ball ahead.
        foreach (var ball in balls)
            if (ball.Transform.Position.Z < ahead.Transform.Position.Z) ball.Object.Destroy();
        Step(.1f);
        var coach = Scenes.Find<Coach>()!;
        Assert.Equal(("Grab the blue balls!", ahead.Transform.Position), (coach.Advice, coach.Goal));
    }

    [Fact]
    public void Nobody_gets_past_standing_pins_or_into_another_lane()
    {
        var gate = Scenes.FindAll<PinGate>().MinBy(static gate => gate.Transform.Position.Z)!;
        // Drives him sideways for longer than the lane is wide; he must end between its middle and
        // the border.
        Push(new(1, 0, .2f), 2);
        Assert.InRange(racer.Transform.Position.X, Lanes.XOf(Lanes.Own), Lanes.XOf(Lanes.Own) + Lanes.Apart / 2);
        // One pin is enough to bar the way, so all the others are felled first.
        foreach (var pin in OwnZone().Targets.ToArray()[1..]) Fell(pin);
        // Otherwise his own shots could open the gate during the push.
        OwnZone().Targets[0].Health = 1000;
        Push(Vector3.UnitZ, 5);
        Assert.True(racer.Transform.Position.Z < gate.Transform.Position.Z);
        // Now the same push must get him through, which shows that the pin was what held him.
        Fell(OwnZone().Targets[0]);
        Push(Vector3.UnitZ, 2);
        Assert.True(racer.Transform.Position.Z > gate.Transform.Position.Z);
    }

    /// <summary>However much they hop about with fright.</summary>
    [Fact]
    public void The_faces_of_standing_pins_never_meet()
    {
        const float headHigh = 1.7f, headWide = .8f;
        // Standing at the pins, he gives them the fright in which they hop.
        racer.Transform.Position = OwnZone().GetStartPoint();
        for (int i = 0; i < 120; i++)
        {
            world.Step();
            // The height is taken in the hopping part's own space, so leaning and jumping move the
            // point too.
            Vector3[] heads = [.. OwnZone().Targets.Select(static pin => pin._model.Object.Find(Lanes.Hopping)!.Transform)
                .Select(static pin => pin.ToWorld(new(0, headHigh, 0)))];
            for (int a = 0; a < heads.Length; a++)
                for (int b = 0; b < a; b++) Assert.True(Vector3.Distance(heads[a], heads[b]) > headWide);
        }
    }

    [Fact]
    public void Who_has_leant_against_the_edge_of_his_lane_still_fires()
    {
        foreach (var ball in Scenes.FindAll<Bullet>().FindAll(static ball => ball.IdIndex == Lanes.Own)[..8]) Visit(ball.Transform.Position);
        Visit(OwnZone().GetStartPoint());
        // Turning changes the ground that his trigger covers, so leaning on the edge may make it
        // leave and enter zones.
        racer.Transform.Angles = new(0, 45, 0);
        Push(Vector3.UnitX, .5f);
        racer.Transform.Angles = default;
        Push(-Vector3.UnitX, .1f);
        int before = racer.Bullets.Count;
        Step(1.5f);
        // At least three shots must have gone off in 1.5 seconds: from 8 balls, 5 at most may
        // remain.
        Assert.InRange(racer.Bullets.Count, 0, before - 3);
    }

    [Fact]
    public void Who_steps_back_towards_the_pins_behind_him_still_fires_at_the_next()
    {
        foreach (var ball in Scenes.FindAll<Bullet>().FindAll(static ball => ball.IdIndex == Lanes.Own)[..8]) Visit(ball.Transform.Position);
        var next = Scenes.FindAll<ShootZone>().FindAll(static zone => zone.IdIndex == Lanes.Own).OrderBy(static zone => zone.Transform.Position.Z)
            .ElementAt(2);
        // The near end of the zone: its middle less half its length.
        var edge = next.Transform.Position - Vector3.UnitZ * (next.Object.Require<BoxCollider>().Size.Z / 2);
        Visit(next.GetStartPoint());
        // Just within the near end his trigger reaches back furthest towards the place behind, and
        // the zone must still be the next one when he steps forward again.
        Visit(edge + Vector3.UnitZ * .1f);
        Visit(edge + Vector3.UnitZ * .7f);
        int before = racer.Bullets.Count;
        Step(1.5f);
        Assert.InRange(racer.Bullets.Count, 0, before - 3);
    }

    [Fact]
    public void Nobody_reaches_two_places_at_once_however_he_turns()
    {
        var reach = racer.Object.GetInChildren<LaneReach>()!.Object.Require<BoxCollider>().Size;
        float end = float.MinValue;
        foreach (var place in Scenes.FindAll<ShootZone>().FindAll(static zone => zone.IdIndex == Lanes.Own)
            .OrderBy(static zone => zone.Transform.Position.Z))
        {
            float half = place.Object.Require<BoxCollider>().Size.Z / 2;
            // The gap between two places must exceed the diagonal of the trigger, its longest
            // reach at any turn: a box of 3 by 4 would need more than 5. The first place passes,
            // as end starts at the lowest number.
            Assert.True(place.Transform.Position.Z - half - end > new Vector2(reach.X, reach.Z).Length());
            end = place.Transform.Position.Z + half;
        }
    }

    [Fact]
    public void Who_has_spent_all_balls_before_standing_pins_gets_new_ones()
    {
        var zone = OwnZone();
        float pins = zone.Targets[0].Transform.Position.Z;
        Visit(zone.GetStartPoint());
        // Leaves no ball before the pins, so any found later is new.
        foreach (var ball in Scenes.FindAll<Bullet>().FindAll(ball => ball.IdIndex == Lanes.Own && ball.Transform.Position.Z < pins))
            ball.Object.Destroy();
        Step(4);
        // A new ball may already have been picked up, so the string counts as well as the lane.
        Assert.NotEmpty(racer.Bullets.Concat(Scenes.FindAll<Bullet>().Where(ball => ball.IdIndex == Lanes.Own && ball.Transform.Position.Z < pins)));
    }

    [Fact]
    public void The_string_of_a_rival_follows_without_a_jerk()
    {
        var rival = Scenes.FindAll<BlasterRallyCharacter>().Find(static racer => racer.IsNPC)!.Transform;
        // Free slots are roots of the scene and carry the same names for each racer, so the one
        // nearest sideways to the rival is taken.
        var slot = Scenes.Loaded.SelectMany(static scene => scene.Roots).Where(static root => root.Name == "SegmentSlot 9")
            .Select(static root => root.Transform)
            .MinBy(slot => MathF.Abs(slot.Position.X - rival.Position.X))!;
        const float Pace = .03f;
        for (int i = 0; i < 180; i++)
        {
            float before = slot.Position.Z;
            rival.Position += Vector3.UnitZ * Pace;
            world.Step(1);
            // The first frames are left for the string to settle. After that the slot must move
            // .03 a frame like the rival, give or take .003.
            if (i > 90) Assert.Equal(Pace, slot.Position.Z - before, Pace / 10);
        }
    }

    [Fact]
    public void Who_runs_back_along_his_string_never_stands_in_it()
    {
        foreach (var ball in Scenes.FindAll<Bullet>().FindAll(static ball => ball.IdIndex == Lanes.Own)[..8]) Visit(ball.Transform.Position);
        // At 6 units a second this takes him about 3.6 back, into his own string.
        Push(-Vector3.UnitZ, .6f);
        // Needed because the check below would pass on an empty string.
        Assert.NotEmpty(racer.Bullets);
        Assert.All(racer.Bullets, ball => Assert.True(((ball.Transform.Position - racer.Transform.Position) with { Y = 0 }).Length() > .75f));
    }

    /// <summary>
    /// The first place on the player's lane, even when its pins are gone; it does not move on to
    /// the next.
    /// </summary>
    private static ShootZone OwnZone() => Scenes.FindAll<ShootZone>().FindAll(static zone => zone.IdIndex == Lanes.Own)
        .MinBy(static zone => zone.Transform.Position.Z)!;

    /// <summary>
    /// Ends because each hit takes one from Health. HitBy is left as it was.
    /// </summary>
    private static void Fell(BreakableTarget pin)
    {
        while (pin.Health > 0) pin.Hit();
    }

    private void Push(Vector3 way, float seconds)
    {
        for (float left = seconds; left > 0; left -= Clock.Delta)
        {
            // Set anew before each frame, so that contacts and the game's own steering don't wear
            // the push down.
            racer.Object.Require<Body>().Velocity = way * 6;
            world.Step(1);
        }
    }

    private void Visit(Vector3 place)
    {
        // Sets him down at once, without walking the way between, so nothing on the way is
        // touched.
        racer.Transform.Position = place with { Y = 0 };
        // Longer than the .33 seconds after which a ball joins the string, so a ball visited is in
        // Bullets afterwards.
        Step(.5f);
    }

    /// <summary>
    /// Turns seconds into whole frames; a fraction of a frame is dropped.
    /// </summary>
    private void Step(float seconds) => world.Step((int)(seconds * WorldClock.FramesPerSecond));
}
