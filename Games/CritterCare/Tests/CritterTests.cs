/*
 * Plays the CritterCare scene in a simulated world and checks fights, paths, plants, healing,
 * herds, holes and health bars. xUnit makes a new instance for each test case, so the constructor
 * loads a fresh field and Dispose ends it every time. The tests then put pets or the player where
 * they want them, often through Meet, let time pass and look at the state of the components. Time
 * passes in two ways that are easily confused: world.Step counts frames, while the private Step
 * counts seconds.
 */
namespace Quandrel.Tests.Games.CritterCare;

using System.Numerics;
using Quandrel.CritterCare;
using Quandrel.CritterCare.Content;
using Quandrel.Runtime;
using Xunit;

/// <summary>The field with all its inhabitants; whoever is not wanted is sent away.</summary>
public sealed class CritterTests : IDisposable
{
    private readonly World world = new();

    public CritterTests()
    {
        // A fixed seed lets chance fall the same way on every run. The scene has to be registered
        // before it is loaded by its key, and two frames pass before the Result of the load is
        // read.
        world.Random = new(4);
        new CritterCareContent().Register();
        var loading = Scenes.Load("CritterCare/Main");
        world.Step(2);
        Scenes.Active = loading.Result;
    }

    public void Dispose()
    {
        // An error in the log fails a test even if its own assertions held, so every test also
        // checks that the game ran without one.
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    [Theory]
    [InlineData("Dog", "Bunny", false)]
    [InlineData("Dog", "Boar", true)]
    [InlineData("Dog", "Turtle", true)]
    public void Only_other_sides_are_fought(string name, string other, bool areFoes)
    {
        var (first, second) = Meet(name, other);
        Step(12);
        // A foe that was beaten within the 12 seconds is destroyed and equals null, which counts
        // as a fight and must be asked before its health is read. The 10 is the dog's full health,
        // as the first of each pair is a dog.
        Assert.Equal(areFoes, first.Get<Entity>()!._health < 10 || second == null || second.Get<Entity>()!._health < FullHealth(other));
    }

    /// <summary>The field is round, and nobody walks on air beside it.</summary>
    [Fact]
    public void The_way_ends_before_the_ground_does()
    {
        var field = Scenes.Find<WalkGround>()!.Transform.Position;
        var half = Scenes.Find<WalkGround>()!.Size / 2;
        for (int i = 0; i < 72; i++)
        {
            // SinCos returns the sine first, hence z before x. The 72 rays go out 5 degrees apart,
            // one unit above the middle of the field, and each has to hit a wall within 50.
            var (z, x) = MathF.SinCos(i * MathF.Tau / 72);
            Assert.True(Physics.Raycast(field + Vector3.UnitY, new(x, 0, z), out var wall, 50, Layers.Mask(Layers.Walls)));
            // Dividing by half the size makes the field a circle of radius 1, whatever its two
            // sides are. The wall's distance is then compared with the coast at the same angle: .9
            // of the way out passes, .95 is too near the edge.
            var share = new Vector2(wall.Point.X - field.X, wall.Point.Z - field.Z) / half;
            Assert.InRange(share.Length() / Quandrel.Art.Ground.Coast(MathF.Atan2(share.Y, share.X)), .8f, .945f);
        }
    }

    /// <summary>Some stood in the sea, to which they had stepped aside.</summary>
    [Theory]
    [InlineData(-4, -13)]
    [InlineData(4, 23)]
    public void Who_makes_room_at_the_shore_stays_ashore(float x, float z)
    {
        world.Step(30);
        var field = Scenes.Find<Inhabitants>()!;
        var pets = field.Pets;
        // With a single pet nobody would have to make room, and the test would prove nothing.
        Assert.True(Scenes.Find<WalkGround>()!.FindNearest(new(x, 0, z), 6, out var shore) && pets.Count > 1);
        foreach (var pet in pets) pet.Transform.Position = shore;
        // The player stands .3 from the heap of pets, on the side towards x = 0: for x = -4 that
        // is shore.X + .3. This leaves the pets the other side to step aside to.
        field.Walker.Position = shore - new Vector3(MathF.Sign(x) * .3f, 0, 0);
        for (int i = 0; i < 90; i++)
        {
            world.Step();
            // Checked after each of the 90 frames, since a pet that left the ground and came back
            // would go unnoticed at the end.
            Assert.All(pets, static pet => Assert.True(pet._agent.IsOnGround));
        }
    }

    [Fact]
    public void Who_runs_from_a_fight_is_not_hit_from_afar()
    {
        var (dog, boar) = Meet("Dog", "Boar");
        var runner = boar.Get<Entity>()!;
        // Far more than a boar's usual 10, so that it outlives the first blow, which the loop
        // below waits for during at most 600 frames.
        runner._health = 100;
        for (int i = 0; i < 600 && runner._health == 100; i++) world.Step();
        Assert.True(runner._health < 100);
        // A blow that is already under way may still land in these 2.2 seconds. Health is noted
        // only afterwards, and from then on nothing may be lost.
        KeepAway(2.2f);
        float left = runner._health;
        KeepAway(2);
        Assert.Equal(left, runner._health);

        void KeepAway(float seconds)
        {
            for (int i = 0; i < seconds * WorldClock.FramesPerSecond; i++)
            {
                // Set anew before each frame, so that neither of the two can close the gap of 6 by
                // walking.
                boar.Transform.Position = dog.Transform.Position + new Vector3(6, 0, 0);
                world.Step();
            }
        }
    }

    /// <summary>It leapt right through the pets at each blow, the larger the farther.</summary>
    [Fact]
    public void A_boar_that_is_struck_from_two_sides_stays_where_it_is()
    {
        var (dog, boar) = Meet("Dog", "Boar");
        var look = boar.Object.Find("Look")!.Transform;
        dog.Object.DestroyNow();        // its blows push, too
        Step(1);
        for (int i = 0; i < 10; i++)
        {
            var before = look.Position;
            // Turns it right round in every frame. A look that sits off the pivot is flung to the
            // other side by this: .3 off would make a leap of .6, while the limit of .2 allows for
            // .1.
            boar.SnapFaceTarget(boar.Transform.Position + (i % 2 == 0 ? Vector3.UnitX : -Vector3.UnitX));
            world.Step();
            Assert.InRange(Vector3.Distance(before, look.Position), 0, .2f);
        }
    }

    [Fact]
    public void Who_is_beaten_lets_go_shrinks_and_is_gone_with_his_bar()
    {
        var (dog, boar) = Meet("Dog", "Boar");
        // Each of the two blows exceeds its full health of 10, so the second strikes one who is
        // beaten already. In between there must be exactly one bar.
        boar.Get<Entity>()!.TakeDamage(100, dog.Transform);
        Assert.Single(Scenes.FindAll<HealthBar>());
        boar.Get<Entity>()!.TakeDamage(100, dog.Transform);
        Step(2.3f);
        Assert.True(boar == null);
        Assert.Empty(Scenes.FindAll<HealthBar>());
        Assert.True(dog.AttackTarget == null);
    }

    [Fact]
    public void A_plant_stands_in_the_way_again_once_the_player_has_gone_by()
    {
        // A plant's collider is off until its timer has passed _delay, 1 second by default, so the
        // test waits longer than that before it expects a solid plant.
        Step(1.5f);
        var player = Scenes.Find<PetEngine>()!.PlayerTransform;
        var plant = Scenes.FindAll<Plant>().MinBy(plant => Vector3.Distance(plant.Transform.Position, player.Position))!;
        Assert.True(plant._collider.Enabled);
        // At .06 a frame the player covers at most 3.6 units in 60 frames, so the nearest plant
        // has to be within that reach.
        for (int i = 0; i < 60 && !plant.IsHit; i++)
        {
            player.Position += Vector3.Normalize(plant.Transform.Position - player.Position) * .06f;
            world.Step();
        }

        Assert.True(plant.IsHit);
        // Plant switches its collider in OnUpdate, not in the collision itself, so one more frame
        // is needed before the change shows.
        world.Step();
        Assert.False(plant._collider.Enabled);
        // Takes the player out of the plant's trigger, which clears IsHit. The timer has run since
        // the last bump, so 1.6 seconds are enough for the default delay of 1.
        player.Position = new(0, 0, 0);
        Step(1.6f);
        Assert.True(plant._collider.Enabled);
    }

    /// <summary>Hundreds that wait for somebody far away would cost more than all else.</summary>
    [Fact]
    public void A_plant_rests_until_the_player_comes_near_and_then_stands_in_his_way()
    {
        Step(.1f);
        var player = Scenes.Find<PetEngine>()!.PlayerTransform;
        var plant = Scenes.FindAll<Plant>().MaxBy(plant => Vector3.Distance(plant.Transform.Position, player.Position))!;
        Assert.False(plant._body.Enabled || plant._collider.Enabled);
        player.Position = plant.Transform.Position + new Vector3(0, 0, -5);
        Step(1.1f);
        Assert.True(plant._body.Enabled && plant._collider.Enabled);
    }

    /// <summary>Straight on to the boar that the first picture shows; its pets follow and do the rest.</summary>
    [Fact]
    public void The_first_boar_is_in_sight_and_beaten_within_a_minute_by_whoever_walks_to_it()
    {
        var player = Scenes.Find<PetEngine>()!.PlayerTransform;
        var boars = Scenes.FindAll<PetBehavior>().FindAll(static pet => pet.MyTeam == PetBehavior.Team.Wild);
        var first = boars.MinBy(boar => Vector3.Distance(boar.Transform.Position, player.Position))!;
        var seen = OutputCamera.Main!.WorldToScreen(first.Transform.Position);
        // Z is the depth before the camera. Without this check a boar behind it could still yield
        // a point inside the picture.
        Assert.True(seen.Z > 0 && new Rect(0, 0, GameView.Width, GameView.Height).Contains(new Vector2(seen.X, seen.Y)), $"It is at {seen}");
        for (int i = 0; i < 60 * WorldClock.FramesPerSecond && first != null; i++)
        {
            var way = first.Transform.Position - player.Position;
            // Walks 5 units a second and stops 1 unit short, so the player never strides over the
            // boar. The loop ends early once the boar is destroyed and equals null.
            if (way.Length() > 1) player.Position += Vector3.Normalize(way) * 5 * Clock.Delta;
            world.Step();
        }

        Assert.True(first == null);
    }

    /// <summary>Behind his back, and farther off than the picture reaches when it rests on him.</summary>
    [Fact]
    public void Whoever_leads_the_pets_turns_to_their_fight_and_the_picture_shows_both()
    {
        var (dog, boar) = Meet("Dog", "Boar");
        // Keeps the boar alive through the 4 seconds, as the fight must still be on when the
        // picture is judged.
        boar.Get<Entity>()!._health = 1000;
        var air = Scenes.Find<Mood>()!;
        // How far the dog is from the start of the fog before the player moves away. Later each of
        // the three may be up to 3 units worse off than this.
        float clear = air.FogFrom - Vector3.Distance(OutputCamera.Main!.Transform.Position, dog.Transform.Position);
        var player = Scenes.Find<PetEngine>()!.PlayerTransform;
        player.Position = new(4.8f, 0, 2);
        player.Rotation = Angles3.ToRotation(0, 90, 0);
        Step(4);
        Assert.Same(boar.Get<Entity>(), dog.AttackTarget);
        var way = Vector3.Normalize(boar.Transform.Position - player.Position);
        // A dot product above .8 means that he looks less than about 37 degrees past the boar.
        Assert.True(Vector3.Dot(player.Forward, way) > .8f, $"He looks along {player.Forward}");
        foreach (var who in (Transform[])[player, dog.Transform, boar.Transform])
        {
            var seen = OutputCamera.Main!.WorldToScreen(who.Position);
            Assert.InRange(seen.X, 0, GameView.Width);
            Assert.InRange(seen.Y, 0, GameView.Height);
            Assert.True(air.FogFrom - Vector3.Distance(OutputCamera.Main!.Transform.Position, who.Position) > clear - 3,
                $"{who.Object.Name} stands in fog");
        }
    }

    /// <summary>Somebody who walks to the next boar, and during a fight to the pet that is hurt most, or well away from all of them.</summary>
    [Fact]
    public void Herd_after_herd_is_chased_away_with_fewer_losses_by_whoever_stands_by_the_hurt()
    {
        // Losses with care come first, those without second. The caring pass must run first,
        // because the other one is measured against its result.
        int[] lost = [0, 0];
        foreach (bool cares in (bool[])[true, false])
        {
            using var again = new World { Random = new(1) };
            new CritterCareContent().Register();
            var loading = Scenes.Load("CritterCare/Main");
            again.Step(2);
            Scenes.Active = loading.Result;
            again.Step();
            var field = Scenes.Find<Inhabitants>()!;
            // Starts at 1, because the first herd is on the field before anybody listens to
            // HerdCame.
            int herds = 1;
            field.HerdCame += () => herds++;
            field.PetLeft += _ => lost[cares ? 0 : 1]++;
            // At most 15 minutes of game time. The careless pass stops as soon as its point is
            // proven: with 2 pets lost under care, it ends at the fifth loss.
            for (int i = 0; i < 900 * WorldClock.FramesPerSecond && !field.IsQuiet && (cares || lost[1] <= lost[0] * 2); i++)
            {
                var step = NextStep(field, cares);
                // A zero step means staying put. It must be skipped, since normalizing a zero
                // vector gives NaN and would spoil the position.
                if (step != default) field.Walker.Position += Vector3.Normalize(step) * 5 * Clock.Delta;
                again.Step();
            }

            if (!cares) continue;
            // Only the caring player has to win: the field is quiet, and every herd has come.
            Assert.Equal((true, field.Herds.Length), (field.IsQuiet, herds));
            again.Step();
            Assert.Contains(Scenes.FindAll<Label>(), static label => label.Text == "All quiet. Good pets!");
        }

        Assert.True(lost[1] > lost[0] * 2, $"Lost with care and without: {lost[0]}, {lost[1]}");
    }

    /// <summary>Herds had come so near that the pets of somebody who had let go of the mouse beat them.</summary>
    [Fact]
    public void Who_stays_where_he_has_won_wins_nothing_more()
    {
        Step(.1f);
        var field = Scenes.Find<Inhabitants>()!;
        while (!field.IsLastHerd)
        {
            // He stands on the spot of his victory and stays there for 20 seconds. By then the
            // next herd must have come, yet far enough away that no pet has begun to fight.
            field.Walker.Position = field.Boars[0].Transform.Position;
            foreach (var boar in field.Boars) boar.Object.Require<Entity>().TakeDamage(1000, field.Walker);
            Step(20);
            Assert.NotEmpty(field.Boars);
            Assert.DoesNotContain(field.Pets, static pet => pet.IsFighting);
        }
    }

    /// <summary>
    /// Returns the way to go, not normalized, or zero to stay. Without a fight both kinds of player
    /// walk to the next prey until 2.5 units are left. In a fight the caring one goes within 1.2 of
    /// the pet with the smallest share of health, and the other backs off until he is 4.5 from the
    /// first fighter.
    /// </summary>
    private static Vector3 NextStep(Inhabitants field, bool cares)
    {
        var fighters = field.Pets.FindAll(static pet => pet != null && pet.AttackTarget != null && pet.AttackTarget._health > 0);
        var next = Scenes.Find<Hunt>()!.Next;
        if (fighters.Count == 0) return next != null ? Way(next.Transform, 2.5f) : default;
        if (cares) return Way(fighters.MinBy(static pet => pet.Object.Require<Entity>().Share)!.Transform, 1.2f);
        var off = (field.Walker.Position - fighters[0].Transform.Position) with { Y = 0 };
        return off.Length() < 4.5f ? off : default;

        Vector3 Way(Transform to, float near) =>
            Vector3.Distance(to.Position, field.Walker.Position) > near ? to.Position - field.Walker.Position : default;
    }

    [Theory]
    [InlineData(1.5f, true)]
    [InlineData(30, false)]
    public void A_hurt_pet_gets_well_beside_the_player(float away, bool getsWell)
    {
        var (dog, bunny) = Meet("Dog", "Bunny");
        var hurt = dog.Object.Require<Entity>();
        // Otherwise the dog would walk to the player by itself, and the distance under test would
        // not hold.
        dog._followPlayer = false;
        hurt.TakeDamage(hurt._health / 2, bunny.Transform);
        for (int i = 0; i < 12 * WorldClock.FramesPerSecond; i++)
        {
            Scenes.Find<PetEngine>()!.PlayerTransform.Position = dog.Transform.Position - new Vector3(0, 0, away);
            world.Step();
        }

        // Exactly half is expected from afar, so even slight healing at 30 units fails the test.
        Assert.Equal(getsWell ? 1 : .5f, hurt.Share);
        Assert.Equal(getsWell, Scenes.Find<HealthBar>() == null);
        if (!getsWell) Assert.Equal(1, Scenes.Find<HurtLook>()!.Transform.LocalScale.X);        // one sees that it needs him
    }

    [Fact]
    public void A_pet_that_was_beaten_comes_back_when_it_is_well()
    {
        world.Step();
        var field = Scenes.Find<Inhabitants>()!;
        var dog = field.Pets.Find(static pet => pet.Object.Name == "Dog")!;
        dog.Object.Require<Entity>().TakeDamage(1000, field.Walker);
        // These are two frames, not seconds: the dog must leave the list and the label must show
        // at once, long before the 15 seconds for its return are over.
        world.Step(2);
        Assert.Equal(2, field.Pets.Count);
        Assert.Contains(Scenes.FindAll<Label>(), static label => label.Text == "The dog needs a rest!");
        Step(15);
        Assert.Contains(field.Pets, static pet => pet.Object.Name == "Dog");
    }

    [Fact]
    public void Of_many_holes_the_oldest_fill_up()
    {
        var engine = Scenes.Find<PetEngine>()!;
        // Pets dig holes of their own, which would upset the count.
        foreach (var pet in Scenes.FindAll<PetBehavior>()) pet.Object.DestroyNow();
        List<SceneObject> holes = [];
        for (int i = 0; i < FillingUp.MostHoles + 3; i++)
        {
            holes.Add(engine.HoleTemplate.Create(engine.Object));
            // Time between the holes gives them a clear order of age, so that the first three are
            // the ones to go.
            world.Step(2);
        }

        Step(2);
        Assert.All(holes[..3], static hole => Assert.True(hole == null));
        Assert.All(holes[3..], static hole => Assert.False(hole == null));
    }

    [Fact]
    public void What_a_blow_took_fades_from_the_bar_evenly()
    {
        var (dog, bunny) = Meet("Dog", "Bunny");
        bunny.Get<Entity>()!.TakeDamage(bunny.Get<Entity>()!._health / 2, dog.Transform);
        var bar = Scenes.Find<HealthBar>()!;
        Assert.Equal((.5f, 1), (bar._slider.Value, bar._damageSlider.Value));
        world.Step(WorldClock.FramesPerSecond / 2);
        // The bar falls from 1 to .5, so .75 is half the way after half a second: an even fade
        // takes a whole second.
        Assert.Equal(.75f, bar._damageSlider.Value, .02f);
    }

    /// <summary>
    /// What each kind starts with. These numbers must keep up with the game's own: if a kind began
    /// with less than is written here, it would pass for wounded without a fight.
    /// </summary>
    private static float FullHealth(string kind) => kind switch { "Turtle" => 16, "Bunny" => 8, _ => 10 };

    /// <summary>Two creatures side by side, and nobody else.</summary>
    private (PetBehavior First, PetBehavior Second) Meet(string first, string second)
    {
        var all = Scenes.FindAll<PetBehavior>();
        // Takes the first pet of each name, so further ones of the same name are destroyed with
        // the rest.
        PetBehavior one = all.Find(pet => pet.Object.Name == first)!, two = all.Find(pet => pet.Object.Name == second)!;
        foreach (var pet in all)
            if (pet != one && pet != two) pet.Object.DestroyNow();
        (one.Transform.Position, two.Transform.Position) = (new(0, 0, 1), new(1.2f, 0, 1));
        return (one, two);
    }

    /// <summary>
    /// Turns seconds into frames and drops any fraction of a frame.
    /// </summary>
    private void Step(float seconds) => world.Step((int)(seconds * WorldClock.FramesPerSecond));
}
