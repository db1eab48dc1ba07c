/*
 * Checks that a WalkAgent finds its way over a WalkGround: around walls, up steps, past other
 * agents and after the ground has changed. A test places boxes, calls Refresh and steps the world
 * so that the ground takes them in, then adds agents and steps until they arrive. StepUntil bounds
 * the waiting and can check a rule after each frame.
 */
namespace Quandrel.Tests.Runtime.Walking;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

/// <summary>A floor of 12 x 12 units with what a test puts on it.</summary>
public sealed class WalkAgentTests : IDisposable
{
    private const int Second = 60;
    private readonly World world = new();
    private readonly WalkGround ground = new() { Size = new(12, 12) };

    public WalkAgentTests()
    {
        // The box is one unit high with its centre at -.5, so the floor is at height 0.
        Box(new(0, -.5f, 0), new(12, 1, 12));
        Scenes.Active.Add(new SceneObject("Ground") { ground });
        world.Step();
    }

    public void Dispose()
    {
        // Makes an entry in the log a failure of whichever test caused it.
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    private static SceneObject Box(Vector3 at, Vector3 size)
    {
        var box = new SceneObject("Box", at, layer: Layers.Ground) { new BoxCollider { Size = size } };
        Scenes.Active.Add(box);
        return box;
    }

    private static WalkAgent Agent(float x, float z, Vector3? to = null, int priority = 50)
    {
        var agent = new WalkAgent { Destination = to, Priority = priority };
        Scenes.Active.Add(new SceneObject("Agent", new Vector3(x, 0, z)) { agent });
        return agent;
    }

    /// <summary>
    /// Asks for the condition before each step and once more at the end, so it may come true in the
    /// last frame allowed. The check runs after each step.
    /// </summary>
    private void StepUntil(Func<bool> condition, int seconds, Action? check = null)
    {
        for (int i = 0; i < seconds * Second && !condition(); i++)
        {
            world.Step();
            check?.Invoke();
        }

        Assert.True(condition());
    }

    [Fact]
    public void GoesAroundAWallAndArrivesExactly()
    {
        Box(new(0, 1, 0), new(8, 2, .4f));
        ground.Refresh();
        world.Step();
        var goal = new Vector3(1, 0, 3);
        var agent = Agent(0, -3);
        agent.Destination = goal;
        // Before the first step there is no way yet, and the distance is the straight one: the
        // root of 1 + 36.
        Assert.Equal(6.08f, agent.RemainingDistance, .01f);
        world.Step();
        Assert.InRange(agent.RemainingDistance, 9, 12);     // the way round, not the straight one
        StepUntil(
            () => agent.RemainingDistance == 0, 5,
            () => Assert.False(MathF.Abs(agent.Transform.Position.Z) < .3f && MathF.Abs(agent.Transform.Position.X) < 4));
        Assert.Equal(goal, agent.Transform.Position);
        Assert.False(agent.HasPath);
    }

    /// <summary>They ask for a new way in every frame, and there is not time for all of them in one.</summary>
    [Fact]
    public void EverybodyWhoFollowsSomebodyAroundAWallGetsHisTurn()
    {
        Box(new(0, 1, 0), new(8, 2, .4f));
        ground.Refresh();
        world.Step();
        // Two rows of ten: i / 10 is a whole number, 0 or 1, and i % 10 spreads them from -4.5 to
        // 4.5.
        var crowd = Enumerable.Range(0, 20).Select(i => Agent(i % 10 - 4.5f, -4 - i / 10)).ToArray();
        int frame = 0;
        StepUntil(() => crowd.All(agent => agent.Transform.Position.Z > 1), 15, () =>
        {
            frame++;
            foreach (var agent in crowd) agent.Destination = new(MathF.Sin(frame * .02f), 0, 4);
        });
    }

    [Fact]
    public void WhoIsPushedGoesAlongAWallAndNotIntoIt()
    {
        Box(new(3, 1, 0), new(2, 2, 12));
        ground.Refresh();
        world.Step();
        var agent = Agent(0, 0);
        for (int i = 0; i < 2 * Second; i++)
        {
            agent.Push(new(.05f, 0, .02f));
            Assert.True(agent.IsOnGround);
        }

        // The 120 pushes add up to 6 along X, far past the face of the wall at 2. The share along
        // Z is kept in full: 120 * .02 = 2.4.
        Assert.InRange(agent.Transform.Position.X, 1, 2);
        Assert.Equal(2.4f, agent.Transform.Position.Z, .1f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1.5f)]
    public void WhoMakesRoomStandsInsideNobody(float stopping)
    {
        // They share one goal, so no more than one can stand on it and the others must settle
        // around it.
        var crowd = Enumerable.Range(0, 20).Select(i => Agent(i % 10 - 4.5f, -4 - i / 10, new(0, 0, 2))).ToArray();
        foreach (var agent in crowd) (agent.MakesRoom, agent.StoppingDistance) = (true, stopping);
        world.Step(10 * Second);
        // The lower bound keeps them apart, the upper one shows that they did gather.
        foreach (var agent in crowd)
            foreach (var other in crowd)
                if (!ReferenceEquals(agent, other)) Assert.InRange(Vector3.Distance(agent.Transform.Position, other.Transform.Position), .5f, 6);
    }

    [Fact]
    public void WhatCannotBeReachedLeadsAsNearAsPossible()
    {
        // Four walls that overlap at the corners and shut the goal in.
        foreach (var (x, z, wide, deep) in ((float, float, float, float)[])[(-2, 0, .4f, 4), (2, 0, .4f, 4), (0, -2, 4, .4f), (0, 2, 4, .4f)])
            Box(new(x, 1, z), new(wide, 2, deep));
        ground.Refresh();
        world.Step();
        var agent = Agent(0, -5, Vector3.Zero);
        Assert.False(ground.CanReach(agent.Transform.Position, Vector3.Zero));
        // Without a way to the goal, the distance left is 0 once the nearest place is reached, not
        // the distance to the goal.
        StepUntil(() => !agent.HasPath && agent.RemainingDistance == 0, 5);
        Assert.InRange(agent.Transform.Position.Z, -3.2f, -2.3f);
    }

    [Fact]
    public void FindsAnotherWayWhenTheGroundChanges()
    {
        var agent = Agent(0, -4, new(0, 0, 4));
        world.Step(Second / 2);
        // Spans X from -5.75 to 3.75 across the way of the agent, which leaves a wide gap on the
        // right only.
        var wall = Box(new(-1, 1, 1), new(9.5f, 2, .4f));
        ground.Refresh();
        StepUntil(
            () => agent.RemainingDistance == 0 && agent.Transform.Position.Z > 3.9f, 6,
            () => Assert.True(ground.CanReach(agent.Transform.Position, new(0, 0, -4))));
        agent.Destination = new(0, 0, -4);
        wall.Destroy();
        ground.Refresh();
        world.Step(3);
        // With the wall gone the way back is straight, about 8 less three frames of walking; the
        // way round the wall would be longer than that.
        Assert.InRange(agent.RemainingDistance, 7.5f, 8);
    }

    [Fact]
    public void ClimbsStepsButNoFurniture()
    {
        Box(new(0, .15f, 2), new(12, .3f, 3));
        // One unit high and standing around the goal, with its front at Z 2.5.
        Box(new(0, .5f, 3), new(1, 1, 1));
        ground.Refresh();
        world.Step();
        var agent = Agent(0, -3, new(0, 0, 3));
        StepUntil(() => !agent.HasPath && agent.Transform.Position.Z > 1, 5);
        world.Step(20);
        // On top of the step, whose upper side is at .3.
        Assert.Equal(.3f, agent.Transform.Position.Y, .02f);
        Assert.InRange(agent.Transform.Position.Z, 1.9f, 2.4f);     // before the furniture, not upon it
    }

    [Theory]
    [InlineData(50, 50)]
    [InlineData(10, 50)]
    public void TwoThatMeetHeadOnPassEachOther(int first, int second)
    {
        var one = Agent(0, -4, new(0, 0, 4), first);
        var other = Agent(0, 4, new(0, 0, -4), second);
        float nearest = float.MaxValue;
        // The nearest distance is taken after each frame, as the meeting itself is over long
        // before both arrive.
        StepUntil(() => one.RemainingDistance + other.RemainingDistance == 0 && one.Transform.Position.Z > 3, 5,
            () => nearest = MathF.Min(nearest, Vector3.Distance(one.Transform.Position, other.Transform.Position)));
        Assert.True(nearest > .5f, $"They ran into each other: {nearest}");
    }

    /// <summary>The worst evening of a small house: everybody through one door, in both directions.</summary>
    [Fact]
    public void ACrowdGetsThroughOneDoor()
    {
        // Together the two walls leave a door 2 units wide, from X -1 to 1.
        Box(new(-3.6f, 1, 0), new(5.2f, 2, .4f));
        Box(new(3.6f, 1, 0), new(5.2f, 2, .4f));
        ground.Refresh();
        world.Step();
        var agents = Enumerable.Range(0, 40)
            .Select(
                i =>
                    Agent(
                        i % 10 - 4.5f, i < 20 ? -5 + i / 10 * .9f : 5 - i / 10 % 2 * .9f,
                        new(4.5f - i % 10, 0, i < 20 ? 3 + i / 10 * .9f : -3 - i / 10 % 2 * .9f)))
            .ToList();
        StepUntil(
            () => agents.TrueForAll(static agent => agent.RemainingDistance == 0), 30,
            () => Assert.All(agents, static agent => Assert.True(agent.IsOnGround)));
    }

    /// <summary>Who steps aside for them at the corner would end up beside the wall, time and again.</summary>
    [Fact]
    public void NobodyIsKeptBehindACornerByPeopleWhoStandAbout()
    {
        Box(new(-3, 1, 3), new(6, 2, 6));
        ground.Refresh();
        world.Step();
        // The minus binds before the %, so X runs from 0 to -4.5 in steps of .5. The three rows
        // stand along the wall the agent has to follow.
        for (int i = 0; i < 30; i++) Agent(-i % 10 * .5f, -.8f - i / 10 * .5f);
        // Its goal lies inside the box, so only getting far enough along X is asked for below.
        var agent = Agent(.6f, 2, new(-4.5f, 0, 1), priority: 5);
        StepUntil(() => agent.Transform.Position.X < -4, 10);
    }

    [Fact]
    public void GroundThatIsMadeAsideHasTheHeightsOfTheRequest()
    {
        float wall = 0;
        // Reads the variable at the time of the call, so later changes of wall show in whatever is
        // read after them.
        ground.HeightOf = (column, _) => column == 24 ? wall : 0;
        ground.Build();
        wall = 2;
        var made = ground.BuildAside();
        // Lowered again while the ground may still be in the making. The wall must be in the
        // result all the same, so the heights have to be read before BuildAside returns.
        wall = 0;
        while (!made.IsCompleted) world.Step();     // however busy the computer is
        Assert.False(ground.CanReach(new(-3, 0, 0), new(3, 0, 0)));
    }

    [Fact]
    public void SwitchedOffItLeavesItsObjectAlone()
    {
        var agent = Agent(0, 0, new(4, 0, 0));
        world.Step(10);
        agent.Enabled = false;
        // A place above the floor, where an agent still at work would pull the object down or walk
        // it away.
        agent.Transform.Position = new(-3, 1, -3);
        world.Step(10);
        Assert.Equal(new(-3, 1, -3), agent.Transform.Position);
        agent.Enabled = true;
        // The goal was kept while it was switched off, and the way is found anew from the new
        // place.
        StepUntil(() => agent.RemainingDistance == 0 && agent.Transform.Position.X > 3.9f, 5);
    }

    [Fact]
    public void SpeedZeroIsAPause()
    {
        var agent = Agent(0, 0, new(4, 0, 0));
        world.Step(10);
        agent.Speed = 0;
        world.Step(Second);
        // At speed 0 the goal is neither reached nor given up; raising the speed is enough to go
        // on.
        Assert.True(agent.RemainingDistance > 1);
        agent.Speed = 3;
        StepUntil(() => agent.RemainingDistance == 0, 3);
    }
}
