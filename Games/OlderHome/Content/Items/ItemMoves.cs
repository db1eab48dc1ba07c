/*
 * Gives items their moves. HomeItems calls one move with the item's body; it returns the clip for
 * On and may hang an object named Extra on the body. Toggled then builds an animator of two states
 * from that clip, and the Toggle flag decides between them.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What things do when the player tries them.</summary>
internal static class ItemMoves
{
    public const string Model = "Model";

    /// <summary>
    /// Clips find their targets by name, so what is to go on and off with the item must be called
    /// Extra and hang on the body itself.
    /// </summary>
    private const string Extra = "Extra", Toggle = "Toggle";

    private static readonly Rgba Glow = new(0xFF, 0xC0, 0x60, 150);

    private static readonly ParticleStyle
        Notes = new()
        {
            Mesh = Treasure.StarShape, Colours = [Palette.Pink, Palette.Blue, Palette.Yellow, Palette.Mint], Glow = .8f, Size = .22f, Speed = 1.1f,
            Spread = 40, Radius = .3f,
            Gravity = -.5f, Life = 1.3f, Rate = 5,
        },
        Embers = new()
        {
            Mesh = Play.PlainBall, Colours = [Palette.Yellow, Palette.Orange], Glow = 1, Size = .07f, Speed = 1.6f, Spread = 30, Radius = .2f,
            Gravity = -.9f, Life = 1.2f, Rate = 18,
        };

    /// <param name="isOn">From the start.</param>
    public static Animator Toggled(Clip on, bool isOn)
    {
        // Off turns Model back to zero, or a swing stopped halfway would stay crooked. Sway, Rock
        // and Look bring no Extra, so Switch must bear a name without an object.
        var animator = new Animator(new StateTable()
            .Add("Off", new Clip("Off", .1f).Switch(Extra, (0, false)).Turn(Model, [(0, Vector3.Zero), (1, Vector3.Zero)]))
            .AddWhile(Toggle, on.Switch(Extra, (0, true))));
        if (isOn) animator.Set(Toggle, true);
        return animator;
    }

    /// <summary>
    /// Starts and ends at -5, so the loop closes without a jump.
    /// </summary>
    public static Clip Sway(SceneObject body) =>
        new Clip("On", 1.4f, loops: true).Turn(Model, [(0, new(0, 0, -5)), (.5f, new(0, 0, 5)), (1, new(0, 0, -5))]);

    public static Clip Rock(SceneObject body) =>
        new Clip("On", 1, loops: true).Turn(Model, [(0, new(-13, 0, 0)), (.5f, new(13, 0, 0)), (1, new(-13, 0, 0))]);

    public static Clip Look(SceneObject body) =>
        new Clip("On", 5, loops: true).Turn(Model, [(0, default), (.3f, new(0, 50, 0)), (.6f, new(0, -40, 0)), (1, default)]);

    public static Clip Music(SceneObject body)
    {
        body.Add(new SceneObject(Extra, new Vector3(0, 1, 0), active: false) { new Particles { Style = Notes, IsEmitting = true } });
        return new Clip("On", .55f, loops: true)
            .Scale(Model, [(0, Vector3.One), (.3f, new(1.05f, .94f, 1.05f)), (.6f, new(.97f, 1.05f, .97f)), (1, Vector3.One)]);
    }

    public static Clip Sparks(SceneObject body)
    {
        body.Add(new SceneObject(Extra, new Vector3(0, .3f, 0), active: false) { new Particles { Style = Embers, IsEmitting = true } });
        // Has no keys of its own; Toggled adds the switch that shows the embers.
        return new Clip("On", 1, loops: true);
    }

    public static Clip Light(SceneObject body)
    {
        var light = Lamplight(1.45f, 1.9f);
        // Renamed from Lamplight, or the switch would not reach it. The Campfire's glow keeps that
        // name and so stays lit.
        light.Name = Extra;
        body.Add(light);
        return new Clip("On", 1, loops: true);
    }

    /// <summary>What a lamp does to the air and to the ground below it.</summary>
    public static SceneObject Lamplight(float height, float reach) => new("Lamplight")
    {
        TreeLook.Halo(new(0, height, 0), .5f, .4f),
        new SceneObject("Ground", new Vector3(0, .045f, 0)) { new ContactShade { Radius = reach, Colour = Glow } },
    };
}
