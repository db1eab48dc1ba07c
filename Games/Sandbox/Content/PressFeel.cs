/*
 * Shows a Converter's work on the model of its machine. Converted sets off a sound, seven puffs
 * and a tilt, once for each time it is raised. Between those, the update polls IsWorking every
 * frame for the squashing and the progress bar.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The press chews while it works, and spits out each brick with a puff.</summary>
public sealed class PressFeel : Component
{
    private const float ChewsPerSecond = 3.4f, Chew = .05f;

    private static readonly ParticleStyle Steam = new()
    {
        Mesh = Gunnery.Puff, Size = .34f, Speed = 1.6f, Spread = 24, Gravity = -1.2f, Drag = .6f, Life = 1, Growth = 2, Spin = 60,
        Colours = [Palette.White, 0xF4EFFF],
    };

    private readonly SoundSource source = new() { Volume = .6f };
    private readonly Particles steam = new() { Style = Steam };

    public required Converter Converter { get; init; }
    public required Transform Look { get; init; }

    /// <summary>The bar at its foot, of use only while it works.</summary>
    public required SceneObject Progress { get; init; }

    protected override void OnStarted()
    {
        Object.Add(source);
        Object.Add(new SceneObject("Steam", new Vector3(-.42f, 2.1f, .3f)) { steam });
        Converter.Converted += () =>
        {
            source.Play(SoundBook.Merge);
            steam.Emit(7);
            // Turns the model instead of scaling it, because OnUpdate overwrites Look's scale
            // every frame.
            Look.TweenPunchRotation(new(0, 0, 7), .35f, 4, .5f);
        };
    }

    protected override void OnUpdate()
    {
        // Swings between -.05 and .05. Height takes the opposite sign, so at the peak Look is 1.05
        // wide and .95 high; idle gives scale 1.
        float chew = Converter.IsWorking ? MathF.Sin(Clock.Time * ChewsPerSecond * MathF.Tau) * Chew : 0;
        Progress.SetActive(Converter.IsWorking);
        Look.LocalScale = new(1 + chew, 1 - chew, 1 + chew);
    }
}
