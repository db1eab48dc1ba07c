/*
 * Builds a round toy track and three cars that circle the given middle point. The cars hang below
 * one train object, whose Whirling component turns them together, while the track is its sibling
 * and stays still. The track is one shape made of ties and two rails.
 */
namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Somebody has left the toy railway on: it runs around a sleeper, and nobody hears it.</summary>
internal static class NightTrain
{
    private const float Radius = 1.66f, Gauge = .17f, Size = .27f, DegreesPerSecond = 16, Apart = 19;
    private const int Ties = 34;

    private static readonly MeshRecipe Track = new("Toy Track", 3400, static () =>
    {
        var track = new Shape();
        for (int i = 0; i < Ties; i++)
            track.Add(Kit.Box(.09f, .03f, .40f, .012f, 1).At(0, 0, Radius).TurnY(i * 360f / Ties).Paint(Palette.WoodLight));
        // The side moves each rail half a gauge out or in from the middle line: 1.66 ± .085 gives
        // radii of 1.745 and 1.575.
        foreach (int side in FigureParts.Sides)
            track.Add(Kit.Lathe([(Radius + side * Gauge / 2 + .02f, .02f, 0), (Radius + side * Gauge / 2 + .02f, .06f, 0),
                (Radius + side * Gauge / 2 - .02f, .06f, 0), (Radius + side * Gauge / 2 - .02f, .02f, 0)], 56, null, 1).Paint(Palette.StoneLight));
        return track;
    });

    public static SceneObject Build(Vector3 middle)
    {
        var train = new SceneObject("Train") { new Whirling { DegreesPerSecond = DegreesPerSecond } };
        MeshRenderer[] cars = [Vehicles.Locomotive.Drawn(Palette.Red), Vehicles.Wagon.Drawn(Palette.Yellow), Vehicles.Wagon.Drawn(Palette.Blue)];
        for (int i = 0; i < cars.Length; i++)
        {
            // Car i sits i × 19° round from the +Z point towards -X, yawed along the circle: i = 1
            // gives x ≈ -.54, z ≈ 1.57 and a yaw of 71°.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(-i * Apart));
            train.Add(new SceneObject("Car", new Vector3(sin * Radius, .05f, cos * Radius), new(0, 90 - i * Apart, 0), Size) { cars[i] });
        }

        return new("Night Train", middle) { Track.Drawn(), train };
    }
}
