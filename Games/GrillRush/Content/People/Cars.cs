/*
 * Builds the drive-through: the places where cars queue, a start, an exit, an empty parent for the
 * cars, and the DriveThruEngine that is given all of these. They are made before the engine
 * because it takes their transforms and positions when it is created.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.DriveThru;
using Quandrel.Runtime;

/// <summary>The lane past the window.</summary>
internal static class Cars
{
    private static readonly Rgba[] Paints = [Palette.Blue, Palette.Pink, Palette.Mint, Palette.Violet, Palette.Orange];

    public static SceneObject Build()
    {
        // The same objects go to the engine and into the scene, both in the order of
        // FloorPlan.Lane, so an index means the same place in each.
        var positions = new QueuePosition[FloorPlan.Lane.Length];
        var lane = new SceneObject("Lane");
        for (int i = 0; i < positions.Length; i++)
        {
            var (place, heading, isCorner) = FloorPlan.Lane[i];
            positions[i] = new QueuePosition { IsCorner = isCorner };
            lane.Add(new SceneObject("Position", place, new(0, heading, 0)) { positions[i] });
        }

        // A car starts out turned like the last place of the lane. The lane needs at least one
        // place, or this throws.
        var start = new SceneObject("Start", FloorPlan.CarStart, new(0, FloorPlan.Lane[^1].Heading, 0));
        var exit = new SceneObject("Exit", FloorPlan.CarExit);
        var cars = new SceneObject("Cars");
        return new("Drive Thru")
        {
            new DriveThruEngine
            {
                // One template for each paint, so five, and each builds cars in its own colour.
                _possibleCars = Array.ConvertAll(Paints, static paint => new Template<CarBehaviour>(() => Car(paint))), _queuePositions = positions,
                _spawnPoint = start.Transform, _exitPoint = exit.Transform, _parent = cars.Transform,
            },
            lane, start, exit, cars,
        };
    }

    /// <summary>
    /// Purring sits on the body, apart from the root that carries CarBehaviour and the shade.
    /// </summary>
    private static SceneObject Car(Rgba paint) => new("Car")
    {
        new CarBehaviour(), new ContactShade { Sides = new(2.1f, 3.2f) }, new SceneObject("Body") { Vehicles.Car.Drawn(paint), new Purring() },
    };
}
