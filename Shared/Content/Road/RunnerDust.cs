namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Little clouds behind the heels of somebody who runs. Stands below the runner.</summary>
public sealed class RunnerDust : Component
{
    private const float Slowest = 2;

    private static readonly ParticleStyle Clouds = new()
    {
        Mesh = Play.PlainBall, Size = .15f, SizeSpread = .6f, Speed = 1.1f, Spread = 60, Gravity = -.6f, Drag = .8f, Life = .7f,
        Radius = .35f, Growth = 1.7f,
        Glow = .5f, Colours = [Palette.White, 0xFFF0F8],
    };

    private readonly Particles dust;

    private Vector3 last;

    private RunnerDust(float rate, float seconds) => dust = new() { Style = Clouds with { Rate = rate, Life = seconds } };

    /// <param name="rate">Clouds a second; less for each runner of a crowd.</param>
    /// <param name="seconds">How long a cloud lasts; short where the camera comes close behind.</param>
    public static SceneObject Build(float rate = 22, float seconds = .7f) =>
        new("Heels", new Vector3(0, .05f, -.4f), angles: new(-62, 0, 0)) { new RunnerDust(rate, seconds) };

    protected override void OnCreated()
    {
        last = Transform.Position;
        Object.Add(dust);
    }

    protected override void OnUpdate()
    {
        var place = Transform.Position;
        dust.IsEmitting = Vector3.DistanceSquared(place, last) > Slowest * Slowest * Clock.Delta * Clock.Delta;
        last = place;
    }
}
