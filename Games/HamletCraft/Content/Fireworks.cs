/*
 * Sets up six bursts as inactive objects and one clip that switches them on in turn. Build hands
 * back the sky that holds them and, through its out parameter, the player of that clip, which the
 * caller must start. The player hangs on the sky itself, above the rockets it switches by name.
 */
namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Bursts over the finished village, one after the other.</summary>
public static class Fireworks
{
    private static readonly (Vector3 Place, Rgba Colour, float At)[] Rockets =
    [
        (new(-1.6f, 1.6f, 0), Palette.Yellow, 0), (new(1.8f, 2.4f, 1), Palette.Pink, .14f), (new(.2f, 3.2f, -.5f), Palette.Mint, .3f),
        (new(-2.2f, 2.8f, 1), Palette.Orange, .46f), (new(2.2f, 1.4f, -1), Palette.Violet, .6f), (new(0, 2.2f, 0), Palette.Blue, .74f),
    ];

    private static readonly ParticleStyle Sparks = new()
    {
        Mesh = Treasure.StarShape, Size = .2f, SizeSpread = .5f, Speed = 4.6f, SpeedSpread = .35f, Spread = 180, Gravity = 3, Drag = .7f, Life = 1.3f,
        Radius = .1f, Spin = 500, Glow = .35f,
    };

    public static SceneObject Build(out ClipPlayer player)
    {
        var clip = new Clip("Level End", 2.4f);
        var sky = new SceneObject("Fireworks");
        for (int i = 0; i < Rockets.Length; i++)
        {
            var (place, colour, at) = Rockets[i];
            string name = $"Rocket {i}";
            // The first rocket has at 0, so both its keys say true and it is on from the start;
            // the next is off at 0 and on at .14. The name must be that of the object added below,
            // and differ for each rocket.
            clip.Switch(name, (0, at == 0), (at, true));
            sky.Add(new SceneObject(name, place, active: false)
            {
                new Particles { Style = Sparks, Burst = 36, IsPassing = false, StartColour = colour },
                new SoundSource { Clip = SoundBook.Confetti }, new Bang(),
            });
        }

        sky.Add(player = new(clip));
        return sky;
    }
}
