/*
 * Assembles the toy house from a plan of empty slots, a cell grid and a construction, which gets
 * templates for its blocks and its building site. The plan is written in whole cells around the
 * yard, and the scale of the house turns these into desk units. Covers and BuildWall work out the
 * same footprint in desk units, so they have to follow when the cells of the plan change.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>The house of toy bricks that the crowd builds for itself.</summary>
public static class DeskHouse
{
    /// <summary>
    /// A cell is Size wide on the desk. The yard is raised by half a cell, so that the cells at
    /// height 0 have their undersides on the desk.
    /// </summary>
    private const float Size = 1.22f, Middle = .5f * Size;

    /// <summary>People who have moved in step out before it.</summary>
    private static readonly Vector3 Yard = new(.75f, Middle, 1.9f);

    /// <summary>From the yard: a row whose first room stands already, another row on it, a tower.</summary>
    private static readonly Vector3Int[] Plan =
        [new(-3, 0, 2), new(-2, 0, 2), new(-1, 0, 2), new(-2, 1, 2), new(-3, 1, 2), new(-1, 1, 2), new(-3, 2, 2)];

    /// <summary>
    /// Two crossed layers: the lower pair takes one diagonal of the cell, the upper pair, a quarter
    /// of a cell higher, the other.
    /// </summary>
    private static readonly (float X, float Y, float Z)[] Slots = [(-.24f, -.5f, -.2f), (.24f, -.5f, .2f), (-.24f, -.25f, .2f), (.24f, -.25f, -.2f)];

    /// <summary>Whether it will stand there, or hide who walks there: everybody comes to its front.</summary>
    public static bool Covers(float x, float z)
    {
        const float margin = .2f;
        // The row spans cells -3 to -1, so its left edge is .75 - 4.27 = -3.52 and its front 1.9 +
        // 1.83 = 3.73. With the margin that covers x from -3.72 to .34 and z beyond 3.53, with no
        // far limit.
        float left = Yard.X - 3.5f * Size, near = Yard.Z + 1.5f * Size;
        return x > left - margin && x < left + 3 * Size + margin && z > near - margin;
    }

    /// <summary>Nobody walks through it, not even before it stands.</summary>
    public static SceneObject BuildWall() => new("Wall", new Vector3(Yard.X - 2 * Size, 0, Yard.Z + 2 * Size), layer: Layers.IgnorePicks)
    {
        new BoxCollider { Size = new(3 * Size, 4, Size) },
    };

    public static SceneObject Build()
    {
        var plan = new SceneObject("Plan");
        foreach (var cell in Plan) plan.Add(new SceneObject("Slot", (Vector3)cell));
        var grid = new CellGrid();
        // The construction refers to the same grid and plan that hang below the house, and its
        // slots keep the order of Plan.
        return new("House", Yard, default, Size)
        {
            grid, plan,
            new Construction
            {
                _grid = grid, _hideOnPlay = plan, _constructionSlots = [.. plan.Children.Select(static slot => slot.Transform)],
                _activateOnStart = true, _prebuildCount = 1,
                _blockTemplate = BlockKit.Template(HouseStyle.All[0]), _collectorTemplate = new(Collector), _createEffect = BlockKit.Arrival, _id = 1,
                _groundSlot = new(static () => new("Base") { Hamlet.Deck.Airy(0x3C8F70), new ContactShade { Sides = new(1.8f, 1.8f) } }),
            },
        };
    }

    private static SceneObject Collector()
    {
        var collector = new Collector
        {
            Construction = true, CollectionArea = new SceneObject("Area", new Vector3(0, -.5f, -.9f)).Transform, CollectionDistance = 2.7f,
            RewardTemplate = Crowd.Template, _constructionRewardAmount = 1, _buildPieceEffect = BlockKit.Knock,
        };
        // The collection area was made without a parent; adding its object here makes it move with
        // the site.
        var site = new SceneObject("Site", layer: Layers.IgnorePicks)
        {
            collector, new CapsuleCollider { IsTrigger = true, Radius = 2.2f, Height = 9 }, collector.CollectionArea.Object,
            new SceneObject("Frame", new Vector3(0, -.5f, 0)) { FortParts.Scaffold.Drawn() },
        };
        foreach (var (x, y, z) in Slots)
        {
            // With z at .2 or -.2 the slots are turned by 4 degrees one way or the other.
            var slot = new SceneObject("Slot", new Vector3(x, y, z), new(0, z * 20, 0));
            site.Add(slot);
            collector.ConstructionSlots.Add(slot.Transform);
        }

        return site;
    }
}
