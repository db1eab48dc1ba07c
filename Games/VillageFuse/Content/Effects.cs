namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What flies when something arrives, goes, or becomes something better.</summary>
internal static class Effects
{
    private static readonly ParticleStyle Puffs = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xFF, 0xFF, 0xFF, 210), new(0xFF, 0xF2, 0xDC, 210)], Size = .3f, Growth = 1.9f,
        Life = .55f, Speed = 1.9f,
        Spread = 90, Gravity = -.4f, Drag = .9f, Radius = .4f, Spin = 60,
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

    public static readonly Template
        Placed = Burst("Placed", Puffs, 9, Pieces.Floor), LevelUp = Burst("Level Up", Stars, 12, 0), House = Burst("New House", Chips, 34, .2f),
        Gone = Burst("Gone", Puffs, 12, 0), SmallGone = Burst("Gone", Puffs with { Size = .2f }, 6, 0), Splash = Burst("Splash", Drops, 22, -.2f);

    private static Template Burst(string name, ParticleStyle style, int count, float height) => new(() => new SceneObject(name)
    {
        new SceneObject("Particles", new Vector3(0, height, 0)) { new Particles { Style = style, Burst = count } }, new Ending(),
    });
}

/// <summary>Takes an effect away when it is over.</summary>
internal sealed class Ending : Component
{
    private const float Seconds = 1.6f;

    protected override void OnStarted() => Tweens.After(Seconds, Object.Destroy).For(this);

    protected override void OnDestroyed() => this.KillTweens();
}
