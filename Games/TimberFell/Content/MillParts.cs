/*
 * Puts the saw mill together: house, blade, roof, solid body, shadow, two kinds of particles and
 * the floating count of sold logs. Build hands the moving parts to a MillFeel, which sits on the
 * mill itself and plays them as the count of the stack changes. The caller gets that MillFeel back
 * beside the finished object.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.WoodLogs;

/// <summary>The saw mill, where logs become coins.</summary>
public static class MillParts
{
    public const string Roof = "Roof";

    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Timber.Splinter, Colours = [0xFFE0A8, 0xFFC070], Size = 0.12f, Speed = 3.2f, Spread = 40, Gravity = 9, Life = 0.6f, Spin = 700,
    };

    private static readonly ParticleStyle Joy = new()
    {
        Mesh = Timber.Splinter, Colours = [Palette.Pink, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.Violet, Palette.White], Glow = 0.3f,
        Size = 0.11f, Speed = 9, SpeedSpread = 0.5f,
        Spread = 45, Gravity = 9, Drag = 0.7f, Life = 1.9f, Radius = 0.4f, Spin = 700,
    };

    public static SceneObject Build(WoodLogCollectionStack stack, SoundGeneratorBehaviour sounds, out MillFeel feel)
    {
        var blade = new SceneObject("Blade", Lumberyard.BladePlace) { Lumberyard.Blade.Drawn() };
        var (dust, joy) = (new Particles { Style = Dust }, new Particles { Style = Joy });
        var sum = new Label("", Theme.Floating(38, Theme.Treat));
        // What shakes with a sale hangs under the house, since MillFeel punches its scale; the
        // solid body, the shadow and the number stay outside and keep their size.
        var house = new SceneObject("House")
        {
            Lumberyard.Sawmill.Drawn(), blade, new SceneObject(Roof) { Lumberyard.Awning.Drawn() },
            new SceneObject("Dust", new Vector3(0.3f, 0.95f, -0.2f), new(0, 0, -50)) { dust },
        };
        var board = WorldPanel.WithText("Sum", sum, new(0, OverSeller.Usual, 0));
        board.Require<WorldPanel>().Nearness = 2;
        board.Add(new OverSeller());
        // These must be the very objects placed in the mill, or the effects would play on
        // something that is not in the scene.
        feel = new() { Stack = stack, House = house.Transform, Blade = blade.Transform, Dust = dust, Joy = joy, Sum = sum, Sounds = sounds };
        return new SceneObject("Sawmill")
        {
            house, Places.Solid(new(1.7f, 1.6f, 0.9f)), new ContactShade { Sides = new(2.4f, 1.6f) },
            new SceneObject("Joy", new Vector3(0, 1.4f, 0)) { joy }, board, feel,
        };
    }
}
