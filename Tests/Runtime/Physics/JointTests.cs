/*
 * Checks that joints hold bodies together while the world steps. One test hangs a plank from a
 * fixed point by a BallJoint, moves the anchor and then disables the joint; the other links a row
 * of bodies with PullJoints while a component overwrites their velocity. Dispose also fails a test
 * if its world logged anything.
 */
namespace Quandrel.Tests.Runtime.Physics;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class JointTests : IDisposable
{
    private readonly World world = new();

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    /// <summary>A plank in one plane: it swings about its nail, about another one once that is moved, and falls without.</summary>
    [Fact]
    public void ABodySwingsAboutAPointOfTheWorld()
    {
        var nail = new BallJoint { Anchor = new(-1, 0, 0), Cone = 180 };
        // With the plank at (1, 3, 0) and the anchor one unit to its left, the nail sits at (0, 3,
        // 0). The plank starts level, so its centre can sink by that one unit, to y = 2.
        var plank = new SceneObject("Plank", new Vector3(1, 3, 0))
        {
            new BoxCollider { Size = new(2.4f, .3f, .2f) }, new Body { Locked = Axes.MoveZ | Axes.TurnX | Axes.TurnY }, nail,
        };
        Scenes.Active.Add(plank);
        float lowest = Swing(new(0, 3, 0));
        Assert.Equal(2, lowest, .02f);

        nail.Anchor = new(1, 0, 0);
        // The argument is worked out before the first step, so the new pivot is wherever the right
        // end of the plank happens to be now.
        Swing(plank.Transform.ToWorld(nail.Anchor));

        nail.Enabled = false;
        float height = plank.Transform.Position.Y;
        world.Step(60);
        Assert.True(plank.Transform.Position.Y < height - 2);

        float Swing(Vector3 held)
        {
            float lowest = float.MaxValue;
            for (int i = 0; i < 180; i++)
            {
                world.Step();
                Assert.True(Vector3.Distance(plank.Transform.ToWorld(nail.Anchor), held) < .1f);
                lowest = MathF.Min(lowest, plank.Transform.Position.Y);
            }

            return lowest;
        }
    }

    private sealed class Runner : Component
    {
        /// <summary>
        /// Replaces the whole velocity, so sideways speed is wiped out in each step and the joints
        /// can't rely on it to close the gap.
        /// </summary>
        protected override void OnPhysicsStep() => Get<Body>()!.Velocity = new(0, 0, 5);
    }

    [Fact]
    public void RunnersCloseTheGapInTheirRow()
    {
        // The x positions are 0, 0.5, 1, 2, 2.5 and 3: one gap, between the third and the fourth,
        // is twice as wide as the rest.
        var row = Enumerable.Range(0, 6).Select(i => new SceneObject("Runner", new Vector3(i * .5f + (i > 2 ? .5f : 0), 0, 0))
        {
            new SphereCollider { Radius = .24f }, new Body { Locked = Axes.Turn, UsesGravity = false }, new Runner(),
        }).ToArray();
        for (int i = 0; i < row.Length; i++)
        {
            if (i > 0) row[i - 1].Add(new PullJoint { ConnectedBody = row[i].Get<Body>()!, Anchor = new(.5f, 0, 0) });
        }

        foreach (var runner in row) Scenes.Active.Add(runner);
        world.Step(30);
        for (int i = 1; i < row.Length; i++) Assert.Equal(.5f, row[i].Transform.Position.X - row[i - 1].Transform.Position.X, .05f);
        // Thirty frames are half a second, which at speed 5 makes 2.5: the pull must not slow the
        // run.
        Assert.Equal(2.5f, row[0].Transform.Position.Z, .15f);
    }
}
