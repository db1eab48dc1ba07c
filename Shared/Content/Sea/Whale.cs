namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Keeps whoever is alone at sea company: comes up where else there would be only water, swims along with its face to us, and dives when there is no
/// room for it.
/// </summary>
public sealed class Whale : Component
{
    private const float Every = .3f, Size = 2.9f, Deep = -2.6f, Rising = 7, Pace = 6.5f, Astray = 2.2f;
    private const float Glance = 20, GlancesPerSecond = .2f, LooksUp = 24;

    private static readonly ParticleStyle Spray = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White, new(0xC8, 0xF0, 0xFF)], Size = .13f, Speed = 3.4f, Spread = 16, Gravity = 6, Life = .9f,
        Radius = .04f, Rate = 16, Glow = .5f, Spin = 0,
    };

    private Vector3? goal;
    private Vector3 drift;
    private float depth = Deep, next;

    /// <summary>One sees it smile.</summary>
    public bool IsUp => depth > Deep / 2;

    /// <summary>Where there is room for it beside its friend, on the side on which it is if possible; none: nowhere.</summary>
    public required Func<Vector3, Vector3?> FindRoom { get; init; }

    /// <param name="foam">The colour of the water around it.</param>
    public static SceneObject Build(Func<Vector3, Vector3?> findRoom, Rgba? foam = null) => new("Whale", new Vector3(0, Deep, 0))
    {
        new Whale { FindRoom = findRoom },
        new SceneObject("Floating", angles: new(LooksUp, 0, 0), scale: Size) { new Afloat { Liveliness = 1.6f }, BathToys.Whale.Drawn() },
        new SceneObject("Spout", new Vector3(0, 1.05f, .2f)) { new Particles { Style = Spray, IsEmitting = true } },
        new SceneObject("Foam", scale: 1.15f) { Waves.Ripple.Airy(foam ?? Rgba.White) },
    };

    protected override void OnUpdate()
    {
        var place = Transform.Position with { Y = 0 };
        if (Clock.Time >= next)
        {
            next = Clock.Time + Every;
            var found = FindRoom(place);
            // Whom it keeps company goes on meanwhile.
            if (found is { } now) drift = goal is { } before && Vector3.Distance(now, before) < Astray ? drift + (now - before) / Every : default;
            goal = found;
        }
        else goal += drift * Clock.Delta;

        bool isThere = goal is { } near && Vector3.Distance(near, place) < Astray;
        depth = depth.Nearing(isThere ? 0 : Deep, Rising);
        if (goal is { } wanted)
        {
            if (!isThere && depth < Deep * .9f) place = wanted;       // nobody sees how it gets there
            var way = wanted - place;
            place += way.Direction() * MathF.Min(way.Length(), Pace * Clock.Delta);
        }
        else if (IsUp) place += drift * Clock.Delta;     // or its friend would run over it while it dives

        Transform.Position = place with { Y = depth };
        Transform.Angles = new(0, Glance * MathF.Sin(Clock.Time * GlancesPerSecond * MathF.Tau), 0);
    }
}
