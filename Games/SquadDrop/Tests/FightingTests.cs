/*
 * Checks single fights at close quarters: reach, timing of blows, death, shots, explosions and
 * keeping apart. Each test puts units into the shared arena, mostly passive ones made by Target,
 * lets time pass with Play and compares health, places or what is left in the scene. Shots are
 * launched by Shoot from z = 10 for the player's side. Units put there by these tests start with
 * 10 health, so a blow of 100 kills for certain.
 */
namespace Quandrel.Tests.Games.SquadDrop;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.SquadDrop;
using Xunit;

public sealed class FightingTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test and disposes it afterwards, so no
    /// units are carried over.
    /// </summary>
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(.5f, .48f, .5f)]            // exactly within reach
    [InlineData(.52f, .36f, .44f)]          // a hair farther, it takes a step first
    public void Strikes_who_is_within_reach_and_walks_to_who_is_not(float distance, float least, float most)
    {
        // Both start 13 apart and without speed, so nothing happens before they are moved to the
        // distance under test.
        SquadDropUnit foe = arena.Put(false, 0, 18, Target), fighter = arena.Put(true, 0, 5, static unit => unit._speed = 0);
        arena.Play(.2);
        (foe.Transform.Position, fighter.Transform.Position, fighter._speed) = (new(0, 0, 10 + distance), new(0, 0, 10), 1);
        arena.Play(.6);
        // One blow in .6 s takes one point. From .5 it lands without a step; from .52 the gap must
        // first shrink to .44 or less.
        Assert.Equal(9, foe.Health);
        Assert.InRange(foe.Transform.Position.Z - fighter.Transform.Position.Z, least - .001f, most + .001f);
    }

    [Fact]
    public void Fists_take_turns()
    {
        var table = new StateTable().Add("Idle").AddTriggered("Right Punch", new("Right", .2f), "Idle")
            .AddTriggered("Left Punch", new("Left", .2f), "Idle")
            .AddWhile("moving").AddWhile("Move Speed");
        var animator = new Animator(table);
        arena.Put(false, 0, 10.4f, Target);
        arena.Put(true, 0, 10, static unit => unit._moveAnimationSpeed = 0, animator);
        List<string> punches = [];
        for (int i = 0; i < 60 * 5; i++)
        {
            arena.World.Step();
            string state = animator.StateOf();
            // A punch that lasts several frames is noted once, and the idle time between two is
            // skipped.
            if (state.EndsWith("Punch") && (punches.Count == 0 || punches[^1] != state)) punches.Add(state);
        }

        Assert.Equal(["Right Punch", "Left Punch", "Right Punch", "Left Punch"], punches);
    }

    [Fact]
    public void A_blow_at_somebody_who_has_just_fallen_hits_nobody_and_still_takes_its_time()
    {
        var foe = arena.Put(false, 0, 10.4f, Target);
        // Stands within reach as well, so only the blow already begun at the other foe keeps him
        // unhurt for the first 1.2 s.
        var next = arena.Put(false, 0, 10.45f, Target);
        var fighter = arena.Put(true, 0, 10);
        arena.Play(.2);
        foe.Takedamage(100, fighter.Transform);
        arena.Play(1);
        Assert.Equal(10, next.Health);
        arena.Play(.6);
        Assert.Equal(9, next.Health);
    }

    [Fact]
    public void The_dead_pay_once_lie_sink_and_are_gone()
    {
        var foe = arena.Put(false, 0, 10, Target, new Animator(new StateTable().Add("Idle")));
        arena.Play(.1);
        foe.Takedamage(100, foe.Transform);
        // The second blow strikes a dead man and must not pay a second coin.
        foe.Takedamage(100, foe.Transform);
        arena.Play(1.9);
        // He has no health left, but his object stays: it shrinks about 2.5 s after death and is
        // gone by 3.2 s.
        Assert.Equal((1, true), (Arena.Coins, foe.IsAlive()));
        arena.Play(.6);
        Assert.InRange(foe.Transform.LocalScale.X, .01f, .9f);
        arena.Play(.7);
        Assert.Equal((1, false), (Arena.Coins, foe.IsAlive()));
    }

    [Fact]
    public void A_straight_shot_strikes_one_foe_and_none_of_its_own_side()
    {
        var friend = arena.Put(true, 0, 11, Target);
        // The first two stand almost side by side, so the shot could touch both at once; which of
        // them it strikes is left open by sorting the health.
        SquadDropUnit[] foes = [arena.Put(false, 0, 13, Target), arena.Put(false, .1f, 13, Target), arena.Put(false, 0, 14, Target)];
        Shoot(new() { _damage = 3 }, foes[0]);
        arena.Play(1);
        Assert.Equal(10, friend.Health);
        Assert.Equal([7, 10, 10], foes.Select(static foe => foe.Health).Order());
        Assert.Null(Scenes.Find<SquadDropProjectile>());

        foreach (var foe in foes) foe.Takedamage(100, friend.Transform);
        // So slow that it covers about one unit in 10 s and meets nobody; it ends by its age,
        // between 9.5 and 10.5 s.
        Shoot(new() { _speed = .1f }, foes[0]);
        arena.Play(9.5);
        Assert.NotNull(Scenes.Find<SquadDropProjectile>());
        arena.Play(1);
        Assert.Null(Scenes.Find<SquadDropProjectile>());       // it has missed, and does not fly for ever
    }

    [Fact]
    public void An_explosion_strikes_everybody_near_once()
    {
        // Has several colliders, so a search by collider can find him more than once; he must
        // still lose 4 only once, from 10 to 6.
        var broad = arena.Put(false, 0, 14, Target, new BoxCollider { Size = new(.5f) }, new SphereCollider { Radius = .2f });
        // Against a radius of 1.5, one foe is 1 away and is hurt, the other 3 away and is not; the
        // friend is only .5 away and is spared for his side.
        SquadDropUnit near = arena.Put(false, 1, 14, Target), far = arena.Put(false, 0, 17, Target), friend = arena.Put(true, 0, 14.5f, Target);
        Shoot(new() { _flyInArc = true, _exlosionRadius = 1.5f, _damage = 4 }, broad);
        arena.Play(1.5);
        Assert.Equal([6, 6, 10, 10], ((SquadDropUnit[])[broad, near, far, friend]).Select(static unit => unit.Health));
    }

    /// <summary>An arc ends where its target stood when it began.</summary>
    [Fact]
    public void Who_runs_is_missed()
    {
        var runner = arena.Put(false, 0, 16, Target);
        Shoot(new() { _flyInArc = true, _exlosionRadius = 1 }, runner);
        // Moves him 4 aside, well outside the radius of 1 around the place aimed at.
        runner.Transform.Position = new(4, 0, 16);
        arena.Play(1.5);
        Assert.Equal(10, runner.Health);
        Assert.Null(Scenes.Find<SquadDropProjectile>());
    }

    [Fact]
    public void Nobody_stands_inside_another_or_beside_the_lane()
    {
        Scenes.Active.Add(new("Room") { new ElbowRoom { Engine = arena.Engine, Lane = static _ => (-2, 2) } });
        // Eight on the very same spot, .1 from the edge of the lane: they have to spread without
        // being pushed over it.
        SquadDropUnit[] crowd = [.. Enumerable.Range(0, 8).Select(_ => arena.Put(true, 1.9f, 10, Target))];
        foreach (var one in crowd) one._speed = .001f;
        arena.Play(3);
        foreach (var one in crowd)
        {
            Assert.InRange(one.Transform.Position.X, -2, 2);
            Assert.DoesNotContain(crowd, other => other != one && Vector3.Distance(other.Transform.Position, one.Transform.Position) < .5f);
        }
    }

    /// <summary>
    /// Makes a unit that neither walks, wounds nor sees anybody, so that it only changes through
    /// what the test does to it.
    /// </summary>
    private static void Target(SquadDropUnit unit) => (unit._speed, unit._damage, unit._detectionDistance) = (0, 0, 0);

    /// <summary>
    /// Hands the shot's own speed and damage to Setup, so a test sets just the fields it cares
    /// about and the rest keep their defaults.
    /// </summary>
    private static void Shoot(SquadDropProjectile shot, SquadDropUnit at)
    {
        Scenes.Active.Add(new("Shot", new Vector3(0, 0, 10)) { shot, new SphereCollider { IsTrigger = true, Radius = .1f } });
        shot.Setup(shot._speed, shot._damage, playerTeam: true, at.Transform);
    }
}
