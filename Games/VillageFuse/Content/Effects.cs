/*
 * Holds the particle styles of the village and the templates of its short effects. Puffs is the
 * base from which Smoke and Spray are derived; these two have a Rate and so go on for as long as
 * they are used, while the templates each throw a fixed number at once. Burst joins such a throw
 * with an Ending, which removes the whole effect, so whoever creates one need not clean up.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What flies when something arrives, goes, or becomes something better.</summary>
internal static class Effects
{
    /// <summary>Small clouds with an outline of their own: a veil would lie over the houses like a stain.</summary>
    private static readonly ParticleStyle Puffs = new()
    {
        Mesh = Gunnery.Puff, Colours = [Palette.White, 0xFFF2DC], Size = .2f, Growth = 1.4f, Life = .45f, Speed = 2.1f, Spread = 90, Gravity = -.4f,
        Drag = .9f, Radius = .4f, Spin = 60,
    };

    /// <summary>Of a chimney.</summary>
    public static readonly ParticleStyle Smoke = Puffs with
    {
        Size = .1f, Growth = 2, Life = 1.5f, Speed = .5f, Spread = 9, Gravity = -.06f, Rate = 1.8f, Radius = .02f, Spin = 20,
    };

    /// <summary>Where the storm touches the sea.</summary>
    public static readonly ParticleStyle Spray = Puffs with
    {
        Colours = [Palette.White, 0xD8F4F0], Size = .3f, Growth = 1.6f, Life = .8f, Speed = 3.2f, Spread = 85, Gravity = -1, Drag = .8f, Radius = .9f,
        Rate = 32, Spin = 120,
    };

    private static readonly ParticleStyle Splinters = new()
    {
        Mesh = Play.Cube, Colours = [Palette.WoodLight, 0xFFDCA6, Palette.White], Size = .08f, Speed = 2.6f, Spread = 60, Gravity = 8, Life = .6f,
        Radius = .25f, Spin = 500,
    };

    private static readonly ParticleStyle Chips = new()
    {
        Mesh = Play.Cube, Colours = [Palette.Yellow, Palette.White, Palette.MintLight, Palette.Pink, Palette.Red], Size = .1f, Speed = 4.6f,
        Spread = 55, Gravity = 10,
        Life = .8f, Radius = .3f, Glow = .3f, Spin = 500,
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Size = .2f, Speed = 3.6f, Spread = 70, Gravity = 7, Life = .7f, Radius = .3f, Glow = .4f,
    };

    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Play.PlainBall, Colours = [0xC9FBF0, Palette.White, 0x8DEBD8], Size = .15f, Speed = 5, Spread = 36, Gravity = 12, Life = .8f,
        Radius = .5f, Glow = .4f,
    };

    /// <summary>
    /// Static fields are set in the order of the text, so these must stay below the styles they
    /// use; further up, Burst would be given styles that are not set yet.
    /// </summary>
    public static readonly Template
        Placed = Burst("Placed", Puffs, 9, Pieces.Floor), LevelUp = Burst("Level Up", Stars, 12, 0), House = Burst("New House", Chips, 34, .2f),
        Gone = Burst("Gone", Puffs, 12, 0), SmallGone = Burst("Gone", Splinters, 8, 0), Splash = Burst("Splash", Drops, 22, -.2f);

    /// <summary>
    /// Only the particles are moved by the height, not the effect itself: a splash put at the
    /// water's surface starts .2 below it.
    /// </summary>
    private static Template Burst(string name, ParticleStyle style, int count, float height) => new(() => new SceneObject(name)
    {
        new SceneObject("Particles", new Vector3(0, height, 0)) { new Particles { Style = style, Burst = count } }, new Ending(),
    });
}

/// <summary>Takes an effect away when it is over.</summary>
internal sealed class Ending : Component
{
    /// <summary>
    /// Must outlast the longest Life among the bursts, now .8 seconds, or particles would vanish in
    /// flight.
    /// </summary>
    private const float Seconds = 1.6f;

    protected override void OnStarted() => Tweens.After(Seconds, Object.Destroy).For(this);

    /// <summary>
    /// If the effect is destroyed early, the call that is still waiting goes with it.
    /// </summary>
    protected override void OnDestroyed() => this.KillTweens();
}
