namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The bang of a wall of bricks: the picture jolts, dust flies, and some bricks go up in a fan, clear of who is looked at. What
/// comes to lie between us and who has broken it is gone.</summary>
public sealed class WallBurst : Component
{
    private const int Upwards = 4;
    private const float Rise = 7, Aside = 9, Ahead = 16, Before = .25f, GoneSeconds = .12f;

    private const float Smallest = .1f;

    /// <summary>Of who hits it: his chest and fists.</summary>
    private static readonly Vector3 Hit = new(0, .8f, .4f);

    private static readonly ParticleStyle Puffs = new()
    {
        Mesh = Diner.Puff, Pass = DrawPass.Soft, Size = .7f, SizeSpread = .5f, Speed = 5.5f, Spread = 85, Gravity = -.8f, Drag = .9f,
        Life = .6f, Radius = .35f,
        Growth = 1.6f, Colours = [Rgba.White.Fade(.8f), new(0xFF, 0xF0, 0xF8, 200)],
    };

    private static readonly Template Dust = new(static () => new("Dust") { new Particles { Style = Puffs, Burst = 8, IsPassing = true } });

    private readonly List<Body> flying = [];
    private Transform? breaker;

    private readonly ImpulseSource jolt = new() { Strength = new(0, -.2f, .06f), Seconds = .35f };

    /// <summary>Free to fly by now; from below to the top.</summary>
    public required IReadOnlyList<Body> Bricks { get; init; }

    /// <param name="by">Who has hit it.</param>
    public void Throw(Transform by)
    {
        breaker = by;
        flying.AddRange(Bricks);
        jolt.Shake();
        foreach (var text in Object.GetAllInChildren<WorldPanel>()) text.Object.SetActive(false);
        Dust.Create(by.Position + Hit, Quaternion.Identity);
        var camera = Stage.Current.Camera;
        for (int i = 0; i < Upwards && 1 + i * 2 <= Bricks.Count; i++)
        {
            var brick = Bricks[^(1 + i * 2)];
            brick.Velocity = camera.Right * ((i % 2 * 2 - 1) * Aside) + new Vector3(0, Rise, Ahead);
            brick.Spin = new(9 - i * 4, 5, i * 6 - 6);
        }
    }

    protected override void OnCreated() => Object.Add(jolt);

    protected override void OnUpdate()
    {
        if (breaker == null) return;
        var camera = Stage.Current.Camera.Position;
        var seen = breaker.Position + Hit * breaker.Scale.X;
        var toUs = Vector3.Normalize(camera - seen);
        for (int i = flying.Count - 1; i >= 0; i--)
        {
            var brick = flying[i];
            if (Vector3.Dot(brick.Transform.Position - seen, toUs) < Before) continue;
            flying.RemoveAt(i);
            brick.Transform.TweenScale(Smallest, GoneSeconds).OnComplete(() => brick.Object.SetActive(false));
        }
    }
}
