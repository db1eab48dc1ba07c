/*
 * Builds small battles in code for the tests that derive from it. A test puts forts, people and
 * pieces into the active scene and calls Begin last, because the engine lists what the scene holds
 * only once, on its creation. Then it lets time pass with Run and checks the outcome. The
 * templates wire up a fresh tree of objects for each use, so that blocks, archers and sites share
 * no parts.
 */
namespace Quandrel.Tests.Games.RampartRaise;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.RampartRaise;
using Quandrel.Runtime;
using Quandrel.Shared.Village;
using Xunit;

/// <summary>Forts, people and pieces without any look, in a world of their own. Whatever goes wrong in it fails the test.</summary>
public abstract class BattleFixture : IDisposable
{
    /// <summary>
    /// The fixed seed gives the same random sequence on each run, so a failing test can be
    /// repeated.
    /// </summary>
    protected readonly World world = new() { Random = new Random(4) };

    /// <summary>
    /// xUnit calls this after each test, so an error that was only logged fails even a test whose
    /// own assertions passed.
    /// </summary>
    public void Dispose()
    {
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
        world.Dispose();
    }

    /// <summary>Runs for some seconds.</summary>
    protected void Run(double seconds) => world.Step((int)(seconds * WorldClock.FramesPerSecond));

    protected static T Put<T>(SceneObject thing) where T : class
    {
        Scenes.Active.Add(thing);
        return thing.Require<T>();
    }

    /// <summary>To be called once everything else is there.</summary>
    protected static RampartRaiseEngine Begin(SceneObject? won = null, SceneObject? lost = null) =>
        Put<RampartRaiseEngine>(new("Engine") { new RampartRaiseEngine { IdColors = [Rgba.White, 0xFF0000, 0x00FF00], _gameWonScreen = won,
            _gameLostScreen = lost } });

    protected static Template<Collector> Site(int slots) => new(() =>
    {
        var area = new SceneObject("Area");
        var collector = new Collector { Construction = true, CollectionArea = area.Transform };
        var site = new SceneObject("Site") { collector, area, new SphereCollider { IsTrigger = true, Radius = 2.5f } };
        for (int i = 0; i < slots; i++)
        {
            // Slots rise by a tenth: three of them lie at heights 0, 0.1 and 0.2.
            var slot = new SceneObject("Slot", new Vector3(0, i * .1f, 0));
            site.Add(slot);
            collector.ConstructionSlots.Add(slot.Transform);
        }

        return site;
    });

    protected static Template<ConstructionBlock> Block { get; } = new(static () =>
    {
        // Thirteen parts for the indices 0 to 12 below, each used once; one more part on the block
        // needs a higher count here.
        var parts = Enumerable.Range(0, 13).Select(static i => new SceneObject("Part " + i)).ToArray();
        var block = new SceneObject("Block")
        {
            new ConstructionBlock
            {
                houseBase = parts[0], roofEdgeLeft = parts[1], roofEdgeRight = parts[2], roofEdgeFront = parts[3], roofEdgeBack = parts[4],
                singleRoof = parts[5],
                singleRoofB = parts[6], singleRoofC = parts[7], chimney = parts[8], bottomEdgeFront = parts[9], bottomEdgeBack = parts[10],
                bottomEdgeLeft = parts[11],
                bottomEdgeRight = parts[12], door = new(static () => new("Door")), window = new(static () => new("Window")),
            },
        };
        foreach (var part in parts) block.Add(part);
        return block;
    });

    /// <summary>
    /// The arrow needs its trigger sphere, since people are hurt through the projectile's
    /// OnTriggerEnter and not by the end of its flight.
    /// </summary>
    protected static Template<RampartRaiseArcher> Archer { get; } = new(static () =>
    {
        var (animator, bow) = (new Animator(new StateTable().AddTriggered("shoot")), new SceneObject("Bow"));
        return new("Archer")
        {
            animator, bow,
            new RampartRaiseArcher
            {
                _animator = animator, _shootPoint = bow.Transform,
                _projectileTemplate = new(static () => new("Arrow") { new RampartRaiseProjectile(),
                    new SphereCollider { IsTrigger = true, Radius = .1f } }),
            },
        };
    });

    protected static RampartRaiseFort Fort(Vector3 place, int id, int slotsPerBlock, int prebuilt, params Vector3Int[] plan)
    {
        var (grid, slots) = (new CellGrid(), new SceneObject("Plan"));
        // The fort collects its slots from the children of the plan in their order, so they keep
        // the order in which the test lists the cells.
        foreach (var cell in plan) slots.Add(new SceneObject("Slot", (Vector3)cell));
        return Put<RampartRaiseFort>(new("Fort", place)
        {
            grid, slots,
            new RampartRaiseFort
            {
                _grid = grid, _hideOnPlay = slots, _blockTemplate = Block, _collectorTemplate = Site(slotsPerBlock), _activateOnStart = true,
                _prebuildCount = prebuilt, Id = id,
                _archerTemplate = Archer,
            },
        });
    }

    protected static RampartRaiseCharacter Person(Vector3 place, int id, bool isNPC = false)
    {
        // The state names must match the constants Moving, Dead and Hurt, which
        // RampartRaiseCharacter sets and triggers.
        var (animator, load, chest) = (new Animator(new StateTable().AddWhile("moving").AddWhile("Dead").AddTriggered("Take Damage")),
            new SceneObject("Load"),
            new SceneObject("Chest", new Vector3(0, .5f, 0)));
        // A rival walks by setting the destination of this agent in MoveTo; the player gets one
        // too, and dying disables it.
        var agent = new WalkAgent();
        return Put<RampartRaiseCharacter>(new("Person", place)
        {
            animator, load, chest, agent, new SphereCollider { IsTrigger = true, Radius = .3f },
            new RampartRaiseCharacter { _animator = animator, _stackParent = load.Transform, ShootTarget = chest.Transform, Id = id, IsNPC = isNPC,
                _agent = agent },
        });
    }

    /// <summary>
    /// Lifting works by touch: at equal height the spheres of a person (0.3) and a piece (0.5) meet
    /// at a distance of 0.8, so a rival, who walks on until he is within 0.5, touches it before he
    /// stops.
    /// </summary>
    protected static Liftable Piece(Vector3 place)
    {
        SceneObject model = new("Model"), rotator = new("Rotator") { model };
        return Put<Liftable>(new("Piece", place)
        {
            rotator, new Liftable { ConstructionPart = true, ReadyToLift = true, Model = model.Transform, ModelRotator = rotator.Transform },
            new SphereCollider { IsTrigger = true, Radius = .5f }, new BoxCollider { Size = new(.1f), Meets = 0 },
            new Body { IsKinematic = true, UsesGravity = false },
        });
    }
}
