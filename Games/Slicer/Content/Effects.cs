namespace Quandrel.Slicing.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What drips and sprays.</summary>
internal static class Effects
{
    private static readonly ParticleStyle Drops = new()
    {
        Mesh = Diner.Puff, Size = .15f, SizeSpread = .6f, Speed = 3.2f, Spread = 180, Radius = .5f, Gravity = 7, Life = .7f, Spin = 0, Colours = [0xFF5B62, 0xFF8C86, 0xFFC2BC],
    };

    /// <summary>Where a part comes off.</summary>
    public static Template Juice { get; } = new(static () => new("Juice") { new Particles { Style = Drops, Burst = 16, IsPassing = true } });

    /// <summary>Out of a full mouth.</summary>
    public static Template Bite { get; } = new(static () => new("Bite")
    {
        new Particles { Style = Drops with { Speed = 4.5f, Size = .2f, Radius = .3f }, Burst = 14, IsPassing = true },
    });
}
