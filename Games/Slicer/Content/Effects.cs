namespace Quandrel.Slicing.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What drips and sprays, in the colours of the dish.</summary>
internal static class Effects
{
    private static readonly ParticleStyle Juice = new()
    {
        Mesh = Diner.Puff, Size = .15f, SizeSpread = .6f, Speed = 3.2f, Spread = 180, Radius = .5f, Gravity = 7, Life = .7f, Spin = 0,
    };

    /// <summary>Where a part comes off.</summary>
    public static Template Drops(Rgba[] colours) => Burst(Juice with { Colours = colours }, 16);

    /// <summary>Out of a full mouth.</summary>
    public static Template Bite(Rgba[] colours) => Burst(Juice with { Speed = 4.8f, Size = .22f, Radius = .3f, Colours = colours }, 18);

    private static Template Burst(ParticleStyle style, int count) =>
        new(() => new("Juice") { new Particles { Style = style, Burst = count, IsPassing = true } });
}
