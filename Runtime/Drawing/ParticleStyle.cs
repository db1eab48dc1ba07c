namespace Quandrel.Runtime;

/// <summary>How particles of one kind look and fly. Shared by all that emit them; spreads are shares of their value.</summary>
public sealed record ParticleStyle
{
    public required Mesh Mesh { get; init; }
    public DrawPass Pass { get; init; } = DrawPass.Airy;

    /// <summary>One of them is drawn for each particle; tints the parts of the mesh that take one.</summary>
    public Rgba[] Colours { get; init; } = [Rgba.White];

    /// <summary>0 = lit by the sun, 1 = shines by itself.</summary>
    public float Glow { get; init; }

    public float Size { get; init; } = .15f;
    public float SizeSpread { get; init; } = .4f;

    /// <summary>Size at the end of its life, as a share of that at its start; the last third always shrinks to nothing.</summary>
    public float Growth { get; init; } = 1;

    public float Life { get; init; } = .8f;
    public float LifeSpread { get; init; } = .3f;

    /// <summary>Units a second, away from where it starts.</summary>
    public float Speed { get; init; } = 3;
    public float SpeedSpread { get; init; } = .4f;

    /// <summary>How far the flight may lean away from the object's up: 0 = a jet, 90 = half a ball, 180 = everywhere.</summary>
    public float Spread { get; init; } = 40;

    /// <summary>They start within this distance.</summary>
    public float Radius { get; init; } = .1f;

    /// <summary>Units a second squared, downwards; negative rises.</summary>
    public float Gravity { get; init; } = 9;

    /// <summary>Share of the speed that the air takes in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Degrees a second. What doesn't spin stands upright.</summary>
    public float Spin { get; init; } = 300;

    /// <summary>How many a second while the object emits by itself.</summary>
    public float Rate { get; init; } = 12;

    /// <summary>Seconds of free flight before an attractor pulls, and of the way to it.</summary>
    public float FreeFlight { get; init; } = .35f;
    public float Homing { get; init; } = .4f;
}
