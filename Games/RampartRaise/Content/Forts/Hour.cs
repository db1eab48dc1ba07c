namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The light, the water and the weather in which a battle is fought.</summary>
public sealed record Hour
{
    public required Func<Mood> Air { get; init; }

    public Rgba Shallow { get; init; } = 0x6FEBE4;
    public Rgba Middle { get; init; } = 0x3FD0EC;
    public Rgba Deep { get; init; } = 0x1FA8E6;

    /// <summary>What comes down from the sky, and how much of it in a second.</summary>
    public ParticleStyle? Falling { get; init; }
    public float PerSecond { get; init; } = 90;

    public bool HasLightning { get; init; }

    /// <summary>Lamps are lit.</summary>
    public bool IsDark { get; init; }

    /// <summary>Snow lies on the decks.</summary>
    public bool IsWhite { get; init; }

    /// <summary>Sky, sea and weather around a land.</summary>
    /// <param name="heading">Where the camera looks; the sun shines from its left.</param>
    public IEnumerable<SceneObject> Build(Land land, float heading, float waterLevel, float shoreReach)
    {
        var air = Air();
        air.SunHeading = heading;
        yield return new("Air") { air };
        yield return new("Sea", new Vector3(0, waterLevel, 0))
        {
            new Water { Shore = land.DistanceTo, ShoreReach = shoreReach, Shallow = Shallow, Middle = Middle, Deep = Deep },
        };
        if (Falling is not null) yield return Weather.Build(Falling, PerSecond);
        if (HasLightning) yield return new("Lightning") { new Lightning { Air = air } };
    }
}
