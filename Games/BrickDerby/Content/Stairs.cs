namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Ten steps that are not there yet, up to the hatch of a rocket.</summary>
public static class Stairs
{
    public const int Count = 10;

    /// <summary>From the foot of the stairs to the middle of the rocket.</summary>
    public const float ToRocket = Moon.Tread * (Count + .5f) + 1.42f;

    public const float Wide = 1.4f;

    private const float Brick = .26f, Clear = .4f;

    /// <summary>
    /// Beside the steps and where one is still missing nobody gets through: he would fall, and push against them from behind without seeing why.
    /// </summary>
    private const float Barred = 8, Rail = .1f;

    /// <summary>
    /// At their foot the rails open, and lead whoever runs up a little beside the steps onto them: the player's as far as to his neighbours' stairs,
    /// which don't open towards his.
    /// </summary>
    private const float Opens = 45, Flare = .5f, OwnFlare = 1.06f;

    /// <summary>What makes a brick as large as a step.</summary>
    private static readonly Vector3 Size = new(Wide / Moon.BrickWide, Brick / Moon.BrickHigh, (Moon.Tread + .05f) / Moon.BrickDeep);

    /// <param name="foot">On the ground, before the first step.</param>
    public static SceneObject Build(int id, Vector3 foot)
    {
        var parent = new SceneObject("Steps", new Vector3(0, -Brick, 0));
        var reference = new Template<BuildSlot>(() => Slot(Racers.Colours[id]));
        var zone = new BuildZone { IdIndex = id, _slotsCount = Count - 1, _referenceSlot = reference, _buildSlotsParent = parent.Transform };
        var stairs = new SceneObject($"Stairs {id}", foot) { zone, parent };
        zone.CreateSlots();
        parent.Add(Slot(Racers.Colours[id]));        // the first one stands where it was built
        foreach (int side in FigureParts.Sides)
        {
            float aside = side * (Wide + Rail) / 2;
            stairs.Add(new SceneObject("Rail", new Vector3(aside, 0, Moon.Tread * (Count + 1) / 2), layer: Layers.IgnorePicks)
            {
                new BoxCollider { Size = new(Rail, Barred, Moon.Tread * Count) },
            });
            if (side * foot.X < 0) continue;
            float flare = id == 0 ? OwnFlare : Flare;
            stairs.Add(new SceneObject("Flare", new Vector3(aside, 0, Moon.Tread / 2), new(0, 180 - side * Opens, 0), layer: Layers.IgnorePicks)
            {
                new BoxCollider { Size = new(Rail, Barred, flare), Centre = new(0, 0, flare / 2) },
            });
        }

        return stairs;
    }

    /// <summary>How high the ground will be there once all is built; none beside the stairs.</summary>
    public static float? HeightAt(Vector3 foot, float x, float z)
    {
        int step = (int)MathF.Floor((z - foot.Z) / Moon.Tread - .5f);
        return MathF.Abs(x - foot.X) < Wide / 2 && step is >= 0 and < Count + 2 ? Moon.Rise * Math.Min(step + 1, Count) : null;
    }

    private static SceneObject Slot(Rgba colour)
    {
        var step = new SceneObject("Step", new Vector3(0, Brick, 0), layer: Layers.Ground, tag: "Climbable")
        {
            new BoxCollider { Size = new(Wide, Moon.Rise, Moon.Tread + .02f), Centre = new(0, -Moon.Rise / 2, 0) },
        };
        var visual = new SceneObject("Size", new Transform { LocalScale = Size });
        var slot = new BuildSlot { _walkCollider = step.Require<BoxCollider>(), _sceneObjectReferenceVisual = visual };
        var ghost = Moon.Slot.Airy(colour);
        ghost.Opacity = Clear;
        return new("Slot", new Vector3(0, Moon.Rise, Moon.Tread), layer: Layers.Blocks)
        {
            slot, new BoxCollider { IsTrigger = true, Size = new(Wide, .5f, Moon.Tread), Centre = new(0, Brick - .12f, 0) }, step, visual,
            new SceneObject("Frame", new Vector3(0, Brick, 0), layer: Layers.IgnorePicks)
            {
                ghost, new SlotFrame { Slot = slot },
                new BoxCollider { Size = new(Wide, Barred, Moon.Tread / 2), Centre = new(0, 0, Moon.Tread / 4) },
            },
        };
    }
}
