/*
 * Two separate effects for the sky, both driven frame by frame. Weather drops particles around the
 * point the camera looks at, and Lightning brightens the light of the mood it was given and plays
 * a sound at a fixed interval.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Rain or snow, over whatever the camera shows.</summary>
public sealed class Weather : Component
{
    private const float Height = 9, Beside = 8, Behind = 13;

    private readonly Random random = new(5);       // its own: the weather must not change what the game draws by lot
    private float owed;

    public required Particles Falling { get; init; }
    public required float PerSecond { get; init; }

    public static SceneObject Build(ParticleStyle style, float perSecond)
    {
        var falling = new Particles { Style = style };
        return new("Weather", angles: new(176, 0, 0)) { falling, new Weather { Falling = falling, PerSecond = perSecond } };
    }

    protected override void OnUpdate()
    {
        if (Stage.Current.Focus is not { } focus) return;
        // The fraction left over is carried on, so the rate holds at any frame rate: 90 a second
        // at 60 frames gives 1.5 a frame, emitted as one, then two.
        for (owed += PerSecond * Clock.Delta; owed >= 1; owed--)
        {
            float aside = (random.NextSingle() * 2 - 1) * Beside, ahead = random.NextSingle() * (Behind + Beside) - Beside;
            // The emitter moves before each single particle, or all of a frame would start from
            // one point.
            Transform.Position = focus + new Vector3(aside, Height, ahead);
            Falling.Emit(1);
        }
    }
}

/// <summary>Now and then the sky lights up, and it thunders.</summary>
public sealed class Lightning : Component
{
    private const float Between = 11, Seconds = .5f, Brightness = .55f;

    private readonly SoundSource source = new() { Volume = .4f };
    private Vector3 calm;
    private float next = Between / 2;

    public required Mood Air { get; init; }

    protected override void OnStarted()
    {
        // Every flash is reckoned from this stored light; multiplying the current one would add up
        // frame after frame.
        calm = Air.SkyLight;
        Object.Add(source);
    }

    protected override void OnUpdate()
    {
        next -= Clock.Delta;
        if (next <= 0)
        {
            next = Between;
            source.Play(SoundBook.Cannon);
        }

        // Light is 1.55 times the calm at the strike, 1.275 times after a quarter second, and calm
        // again from half a second on.
        float since = Between - next;
        Air.SkyLight = calm * (1 + (since < Seconds ? Brightness * (1 - since / Seconds) : 0));
    }
}
