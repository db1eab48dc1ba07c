/*
 * Lets creatures, a digger and turrets act on a stone floor that the constructor lays and covers
 * with walkable ground. Cake, Creature and Shot make the actors, and the tests step the world
 * until something has happened or the time allowed is over. The ground doesn't follow a bare Put
 * in these tests, so Build is called after walls and cakes are set and before a creature has to
 * find its way.
 */
namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using SandBox.Content;
using Xunit;
using NPC = SandBox.NPC;

public sealed class FightTests : TestIsland
{
    /// <summary>
    /// Bites come from this clip, which calls Attack as it loops while "attacking" is set; a
    /// creature without the animator would do no harm here.
    /// </summary>
    private static readonly StateTable Jaws = new StateTable().Add("Shut")
        .AddWhile("attacking", new Clip("Bite", .5f, loops: true).Call<NPC>(.5f, static npc => npc.Attack()));

    private readonly WalkGround ground;

    /// <summary>A floor of 12 by 12, its top at 1, with something at its end that enemies want.</summary>
    public FightTests()
    {
        Floor(0, 11);
        // A digger passes over indestructible blocks, so the floor can't turn up among its
        // targets.
        foreach (var stone in Grid.blocks) stone.indestructible = true;
        // A column without blocks has no height and can't be walked on. A stone at 0 gives 1; a
        // goal standing on it at 1 also gives 1, so the way leads right up to it, while a wall
        // there gives 2.
        ground = new()
        {
            Size = new(12), CellSize = 1, HeightOf = (x, y) => Grid.GetTopmostBlock(new(x, y, 0)) is var top
                && top == null ? null : top.coordinates.Z + (top.enemyGoal ? 0 : 1),
        };
        Scenes.Active.Add(new("Ways", new Vector3(6, 0, 6)) { ground });
        (Grid.surface, Grid.delayBeforeNavMeshBuild, Grid.delayAfterNavmeshBuild) = (ground, .2f, .2f);
        World.Step();
    }

    [Fact]
    public void Whoever_sees_a_cake_runs_to_it()
    {
        var cake = Cake();
        var creatures = Enum.GetValues<NPC.Type>().Select(static type => Creature(new(1.5f + (int)type * 4, 1, 1.5f), type)).ToArray();
        StepUntil(() => Array.TrueForAll(creatures, creature => Vector3.Distance(creature.Transform.Position, cake.Transform.Position) < 2), 8);
        Assert.True(cake.health < 20);
    }

    [Fact]
    public void Whoever_guards_the_cake_does_it_no_harm()
    {
        var cake = Cake();
        var hand = new SceneObject("Hand", cake.Transform.Position);
        Scenes.Active.Add(hand);
        // The hand is inside the cake, so distance can't be why it is not chosen.
        var digger = new Digger { digPoint = hand.Transform };
        Scenes.Active.Add(new("Digger") { digger });
        World.Step(70);
        Assert.Empty(digger.targets);
        Assert.Null(digger.Target);
    }

    [Fact]
    public void An_enemy_that_has_eaten_all_wants_the_next_one()
    {
        Player(new(3, 1, 3));
        var cake = Cake();
        var enemy = Creature(new(7.5f, 1, 9.5f), NPC.Type.Enemy);
        // Little is left, so that it is soon eaten.
        cake.health = 1;
        StepUntil(() => cake.dead, 8);
        World.Step(8 * 60);
        var next = Cake();
        Grid.AnimateBlockPlace(next, next.Transform.Position, .5f);
        // No step lies between, so the enemy must have its new goal by the time the calls above
        // return.
        Assert.Same(next, enemy.goal);
        StepUntil(() => next.health < 20, 20);
    }

    [Fact]
    public void Who_was_switched_off_while_it_stood_about_strolls_again()
    {
        Player(new(3, 1, 3));
        var friend = Creature(new(5.5f, 1, 1.5f), NPC.Type.Companion);
        World.Step(20);
        friend.Object.SetActive(false);
        World.Step();
        friend.Object.SetActive(true);
        StepUntil(() => friend.agent.HasPath, 20);
    }

    [Fact]
    public void A_wall_is_chewed_through_only_while_no_way_leads_around_it()
    {
        var cake = Cake();
        // The wall leaves out column 11, the one way around.
        for (int x = 0; x < 11; x++) Put(Wood, x, 5, 1);
        ground.Build();
        var enemy = Creature(new(1.5f, 1, 1.5f), NPC.Type.Enemy);
        StepUntil(() => cake.health < 20, 20);
        // All eleven still stand, so the enemy took the gap.
        Assert.Equal(11, Grid.blocks.Count(static block => block.Object.Name == "Block Wood"));
        // Its bites would otherwise lower the cake's health in the second half too.
        enemy.Object.Destroy();

        Put(Wood, 11, 5, 1);
        ground.Build();
        // The first enemy has already bitten, so 20 is no longer the mark to fall below.
        float health = cake.health;
        Creature(new(1.5f, 1, 1.5f), NPC.Type.Enemy);
        StepUntil(() => cake.health < health, 20);
        Assert.InRange(Grid.blocks.Count(static block => block.Object.Name == "Block Wood"), 8, 11);       // only those within its reach
    }

    [Fact]
    public void A_turret_fires_at_the_nearest_enemy_until_it_falls()
    {
        // From the turret they are 2, 4 and 6 away: the friend is nearest but no target, and the
        // last is beyond the reach of 5.
        NPC friend = Creature(new(4.5f, 1, 1.5f), NPC.Type.Companion), near = Creature(new(6.5f, 1, 1.5f), NPC.Type.Enemy),
            far = Creature(new(8.5f, 1, 1.5f), NPC.Type.Enemy);
        SceneObject head = new("Head"), mouth = new("Mouth");
        head.Add(mouth);
        var turret = new Turret { projectileTemplate = new(Shot), turret = head.Transform, shootPoint = mouth.Transform, attackDistance = 5 };
        List<float> shots = [];
        turret.Shot += () => shots.Add(Clock.Time);
        Scenes.Active.Add(new("Turret", new Vector3(2.5f, 1, 1.5f)) { turret, head });
        float start = Clock.Time;
        StepUntil(() => shots.Count == 3, 4);
        Assert.Equal(.4f, shots[0] - start, .05f);      // a moment to look around, and a third of a pause
        Assert.Equal(1, shots[2] - shots[1], .05f);
        Assert.Same(near, turret.target);
        StepUntil(() => near.dead, 8);
        // Five shots were enough, and neither the friend nor the far enemy lost anything.
        Assert.Equal((5, 5, 5), (shots.Count, (int)friend.health, (int)far.health));
        World.Step(20);
        (far.Transform.Position, far.agent.Destination) = (new(2.5f, 1, 5.5f), null);      // it aims while its head still turns home
        StepUntil(() => shots.Count == 6, 2);
        // The enemy now stands straight ahead along Z, so the head must have come round to it and
        // not fired sideways.
        Assert.True(head.Transform.Forward.Z > .99f);
        far.Transform.Position = new(8.5f, 1, 1.5f);
        World.Step(150);
        // The dead one is still in the scene and within reach, yet it must not be aimed at again.
        Assert.Equal((true, null), (!near.IsDestroyed, turret.target));      // the other one is too far away
        Assert.Empty(Scenes.FindAll<Projectile>());
    }

    [Fact]
    public void A_turret_keeps_its_face_to_a_row_of_enemies_and_turns_to_us_after_the_last()
    {
        // They are 3 and 4 away, at a right angle to each other, so the head has to swing from one
        // to the other.
        NPC near = Creature(new(5.5f, 1, 1.5f), NPC.Type.Enemy), far = Creature(new(2.5f, 1, 5.5f), NPC.Type.Enemy);
        SceneObject head = new("Head"), mouth = new("Mouth"), face = new("Face");
        head.Add(mouth);
        head.Add(face);
        var turret = new Turret { projectileTemplate = new(Shot), turret = head.Transform, shootPoint = mouth.Transform, attackDistance = 5,
            attackPower = 9 };
        Scenes.Active.Add(new("Turret", new Vector3(2.5f, 1, 1.5f)) { turret, head, new TurretFeel { Turret = turret, Face = face.Transform } });
        StepUntil(() => near.dead, 4);
        StepUntil(
            () =>
            {
                // W is the cosine of half the angle: .98 allows about 23 degrees. It is checked
                // each time the condition is asked, so the swing between the enemies is covered as
                // well.
                Assert.InRange(face.Transform.LocalRotation.W, .98f, 1);
                return far.dead;
            },
            4);
        World.Step(2 * 60);
        // A W of zero is half a turn: the face now looks backwards from the head.
        Assert.Equal(0, face.Transform.LocalRotation.W, .01f);
    }

    private Block Cake()
    {
        // On top of the floor, near the corner away from where most creatures start.
        var cake = Put(Kinds.Cake, 9, 9, 1);
        cake.health = 20;
        ground.Build();
        return cake;
    }

    private static NPC Creature(Vector3 place, NPC.Type type)
    {
        var (animator, agent) = (new Animator(Jaws), new WalkAgent());
        // It stops at 1.1 and bites within 1.8, so a creature that has arrived is near enough to
        // attack.
        var npc = new NPC { type = type, animator = animator, agent = agent, attackDistance = 1.8f, defaultStoppingDistance = 1.1f, runSpeed = 3,
            moveSpeed = 2 };
        Scenes.Active.Add(new("Creature", place) { animator, agent, npc,
            new SphereCollider { Radius = .75f, IsTrigger = true, Centre = new(0, .9f, 0) } });
        return npc;
    }

    /// <summary>
    /// The shot is on the layer Limbs and its sphere meets the layer Default, so shots don't strike
    /// one another.
    /// </summary>
    private static SceneObject Shot() => new("Shot", layer: Layers.Limbs)
    {
        new Projectile { moveSpeed = 12 }, new SphereCollider { Radius = .2f, IsTrigger = true, Meets = Layers.Mask(Layers.Default) },
    };
}
