/*
 * Builds the storm with its funnel and camera, and holds the components that move it, darken the
 * sky and end the level. Build returns the storm switched off and its camera disabled, so nothing
 * happens until somebody turns them on. Once the storm is active, StormWay leads it over the sea
 * and round the island and repeats its sound. StormLight and StormEnd are told nothing: the one
 * watches whether the storm is active, the other what the engine has announced and how many houses
 * the tornado has taken.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The storm that takes the first village: comes over the sea while everybody watches, and goes to and fro over the island.</summary>
internal static class Tornado
{
    private const int Rings = 16;
    /// <summary>
    /// Foot and Crown are the scales of the lowest and the highest ring. The rings are 3.9 / 15 =
    /// .26 apart.
    /// </summary>
    private const float Height = 3.9f, Foot = .42f, Crown = 1.4f;

    /// <summary>White spray at the foot, and above it the colour of clouds: dark, it would be a hole in the picture.</summary>
    private static readonly (Rgba Pale, Rgba Deep)[] Bands = [(0xFFFFFF, 0xC3D3EC), (0xD3E4EE, 0x9DB2D8)];

    /// <summary>Closed above: we look down into the funnel.</summary>
    private static readonly MeshRecipe Ring = new("Twister Ring", 700, static () =>
        Kit.Lathe([(.80f, 0, 0), (1, .16f, .1f), (1.04f, .44f, .1f), (.84f, .56f, .1f), (.3f, .3f, 0), (0, .2f, 0)], 26,
            static t => 1 + .08f * MathF.Sin(3 * t), 1)
            .TintA().Glow(.25f));

    /// <summary>
    /// Slow at first: after .4 of the time only .12 of the way is done. One curve serves both
    /// movement and scale, so the two keep step.
    /// </summary>
    private static readonly Curve Accelerating = new((0, 0), (.4f, .12f), (1, 1));

    public static SceneObject Build(out VillageFuseTornado tornado, out VirtualCamera camera)
    {
        // Made before their objects, because the tornado needs them as fields and the tree as
        // places. High ends up at 4.6, above the funnel's 3.9, and low at 2.8, inside of it.
        Transform points = new(), high = new(), low = new();
        tornado = new()
        {
            _suckPointsParent = points, _suckPoint = high, _groundSuckPoint = low, _suckPointRadius = 1.4f, _sucktime = 2.2f,
            _suckMoveCurve = Accelerating,
            _suckScaleCurve = Accelerating,
            _buildingBrick =
                new(static () => new SceneObject("Brick", scale: .01f) { new SceneObject("Look", scale: .2f) { Play.Cube.Drawn(Brick()) } }),
        };
        var look = new SceneObject("Look");
        for (int i = 0; i < Rings; i++)
        {
            // Runs from 0 to exactly 1, since it is divided by one less than the number of rings.
            // The f keeps it from being a division of whole numbers, which would give 0 for all
            // but the last.
            float share = i / (Rings - 1f);
            // White and cloud take turns from ring to ring, and each darkens towards its deep
            // colour higher up.
            var (pale, deep) = Bands[i % Bands.Length];
            var band = Ring.Drawn(Rgba.Lerp(pale, deep, share));
            (band.Pass, band.Opacity) = (DrawPass.Airy, 1);
            // The power keeps the funnel slim below and opens it late: halfway up the scale is
            // about .80, where a straight line would give .91.
            look.Add(new SceneObject("Ring", new Vector3(0, share * Height, 0), scale: float.Lerp(Foot, Crown, MathF.Pow(share, 1.35f)))
            {
                // The foot turns fastest, 620 degrees a second against 360 at the top, and sways
                // least, .08 against .50. Phases grow by .42 a ring, to 6.3 at the last, so the
                // funnel winds about once around its middle.
                band, new Whirling { DegreesPerSecond = 620 - 260 * share }, new Swaying { Phase = i * .42f, Reach = .08f + share * .42f },
            });
        }

        // Stands where StormWay begins, so it does not leap when it is switched on. The capsule
        // reaches from -2 to 78.
        var storm = new SceneObject("Storm", position: StormWay.Far, active: false)
        {
            tornado, look, new SceneObject("Points", points) { new SceneObject("High", high), new SceneObject("Low", low) },
            new CapsuleCollider { Radius = 2.3f, Height = 80, Centre = new(0, 38, 0), IsTrigger = true },     // however high somebody has built
            new SceneObject("Spray", position: new(0, .3f, 0)) { new Particles { Style = Effects.Spray, IsEmitting = true } }, new StormWay(),
            new SoundSource { Clip = SoundBook.Tornado },
        };
        (high.LocalPosition, low.LocalPosition) = (new(0, 4.6f, 0), new(0, 2.8f, 0));
        // Made after the storm, whose transform it follows.
        camera = new VirtualCamera
        {
            Follow = storm.Transform, FollowOffset = new(3.7f, 9, -26.3f), FieldOfView = 34, Damping = .2f, Enabled = false
        };
        // An object of its own, outside the storm, so the camera does not depend on the storm
        // being active. Callers reach it through the out parameter.
        _ = new SceneObject("Storm Shot", angles: new(20, -8, 0)) { camera };       // past the village, whose towers would hide it
        return storm;
    }

    private static Rgba Brick() => Dice.Next(3) switch { 0 => Palette.Red, 1 => Palette.Cream, _ => Palette.WoodLight };
}

/// <summary>Swings out of line, so that the whole is never straight.</summary>
internal sealed class Swaying : Component
{
    private float height;

    public required float Phase { get; init; }
    public required float Reach { get; init; }

    /// <summary>
    /// Kept because each update writes the whole position. Whatever x and z the object had are
    /// replaced by the circle.
    /// </summary>
    protected override void OnCreated() => height = Transform.LocalPosition.Y;

    protected override void OnUpdate()
    {
        var (sin, cos) = MathF.SinCos(Clock.Time * 2.6f + Phase);
        Transform.LocalPosition = new(cos * Reach, height, sin * Reach);
    }
}

/// <summary>Takes the sun away while the storm is there.</summary>
internal sealed class StormLight : Component
{
    /// <summary>
    /// At the darkest .28 of the sun is left, with a little blue added: white light of (1, 1, 1)
    /// becomes (.36, .38, .44).
    /// </summary>
    private const float Pace = .45f, Darkest = .72f;

    private static readonly Rgba Cloud = 0x8FA3BE, Haze = 0xA9BCC9;

    private Vector3 sun;
    private Rgba top, horizon, bottom;
    private float gloom;

    public required Mood Mood { get; init; }
    public required SceneObject Storm { get; init; }

    /// <summary>
    /// The light as it was before the storm. Each update blends from these values and not from the
    /// last result, which would grow darker and darker. It also writes them on every update, so
    /// changes that others make to these four do not last.
    /// </summary>
    protected override void OnStarted() => (sun, top, horizon, bottom) = (Mood.Sun, Mood.SkyTop, Mood.SkyHorizon, Mood.SkyBottom);

    protected override void OnUpdate()
    {
        // Goes back to 0 once the storm is switched off, and the old light returns with it.
        gloom = gloom.Nearing(Storm.IsActive ? 1 : 0, Pace);
        Mood.Sun = Vector3.Lerp(sun, sun * (1 - Darkest) + new Vector3(.08f, .1f, .16f), gloom);
        (Mood.SkyTop, Mood.SkyHorizon, Mood.SkyBottom) =
            (Rgba.Lerp(top, Cloud, gloom), Rgba.Lerp(horizon, Haze, gloom), Rgba.Lerp(bottom, Haze, gloom));
    }
}

/// <summary>Over the sea to the island, and then in loops over all of it.</summary>
internal sealed class StormWay : Component
{
    public static readonly Vector3 Far = new(-6.6f, 0, 9.7f);

    private const float Arrival = 15.5f, LoopSeconds = 5.5f, SoundSeconds = 3;

    private static readonly Vector3 Near = new(-2, 0, 3.2f);

    /// <summary>
    /// nextSound is counted from begun, like time in OnUpdate, and not by the clock.
    /// </summary>
    private float begun, nextSound;

    protected override void OnEnabled() => begun = Clock.Time;

    protected override void OnUpdate()
    {
        float time = Clock.Time - begun, share = MathF.Min(time / Arrival, 1);
        // Starts and lands softly: after a quarter of the time about .16 of the way is done, after
        // half of it exactly half.
        var place = Vector3.Lerp(Far, Near, share * share * (3 - 2 * share));
        if (time > Arrival)
        {
            // One turn of z takes 5.5 seconds and x goes half as fast again, so the figure closes
            // after 11. wide grows over two seconds and leads from Near into the loop without a
            // jump.
            float loop = (time - Arrival) / LoopSeconds * MathF.Tau, wide = MathF.Min((time - Arrival) / 2, 1);
            place = Vector3.Lerp(Near, new Vector3(MathF.Sin(loop * 1.5f) * 1.7f, 0, MathF.Cos(loop) * 1.9f), wide);
        }

        // A small unrest on top of the way, at most .25 along either axis.
        Transform.LocalPosition = place + new Vector3(MathF.Sin(time * 3.1f), 0, MathF.Cos(time * 2.3f)) * .25f;
        if (time < nextSound) return;
        nextSound = time + SoundSeconds;
        Get<SoundSource>()!.Play();
    }
}

/// <summary>When the storm has had its way, what is left of the land is played on.</summary>
internal sealed class StormEnd : Component
{
    private const float LongestStorm = 9, LastLook = 1.6f;

    /// <summary>
    /// Seconds since the announcement, and seconds during which no house was left to take.
    /// </summary>
    private float announced, bare;

    public required VillageFuseEngine Engine { get; init; }
    public required VillageFuseTornado Tornado { get; init; }

    protected override void OnUpdate()
    {
        if (!Engine.HasAnnouncedTornado) return;
        Prototype.PrototypeMainBehaviour.Instance.Win();
        announced += Clock.Delta;
        // With no houses at all this holds from the start, and the level ends after the last look.
        if (Tornado.Taken >= Engine.HouseCount) bare += Clock.Delta;
        // Whichever comes first: if the last house goes 5 seconds after the announcement, the end
        // comes at about 6.6, and otherwise at 9.
        if (bare < LastLook && announced < LongestStorm) return;
        // Switched off first, so the level is ended only once.
        Enabled = false;
        Prototype.PrototypeMainBehaviour.Instance.EndLevel(completed: true, returnToGameSelection: false);
    }
}
