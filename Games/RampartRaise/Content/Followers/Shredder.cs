namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>The machine with the eyes: swallows bad tests, and cheering people come out.</summary>
public static class Shredder
{
    public static readonly Vector3 Place = new(1.75f, 0, 1.75f);

    private const float Size = 1.02f, Turn = 9, Reach = 1.5f;

    /// <summary>Where somebody leads the crowd he stands there himself, and nothing shall come over his head.</summary>
    private const float FarReach = 3.4f;

    /// <summary>Things are thrown in from beside it, from there: before it they would hide its face.</summary>
    private static readonly Vector3 Plate = new(-2.1f, 0, -1.2f);

    /// <summary>What the player leads past it, behind it too, goes there by itself.</summary>
    private const float Calling = 3.5f;

    private static readonly ParticleStyle Strips = new()
    {
        Mesh = Desk.Strip, Size = .8f, SizeSpread = .3f, Speed = 5, Spread = 42, Gravity = 4.5f, Drag = .55f, Life = 1.7f, Radius = .7f, Spin = 260,
        Colours = [Palette.White, 0xFFC9D8, Palette.White, 0xB8E1FF, 0xC4F0DA],
    };

    private static readonly Template Shreds = new(static () => new("Shreds")
    {
        new SceneObject("Strips", new Vector3(0, 2.1f, 0) - Plate) { new Particles { Style = Strips, Burst = 26, IsPassing = true } },
    });

    /// <summary>Whether it stands there, or would make it tight: at the edge of the desk nobody passes.</summary>
    public static bool Covers(float x, float z) => x > Place.X - 1.7f && MathF.Abs(z - Place.Z) < 1.05f;

    public static SceneObject Build(bool walks, out Collector collector)
    {
        SceneObject mouth = new("Mouth", new Vector3(0, 2.15f, 0)), look = new("Look", Vector3.Zero, new(0, Turn, 0), Size) { Desk.Shredder.Drawn() },
            plate = new("Plate", Plate, layer: Layers.IgnorePicks);
        collector = new()
        {
            CollectionArea = plate.Transform, CollectionPoint = mouth.Transform,
            CollectionDistance = walks ? FarReach : Reach, RewardTemplate = Crowd.Template,
            _depositEffect = Shreds,
        };
        plate.Add(collector);
        plate.Add(new SphereCollider { IsTrigger = true, Radius = Calling, Centre = -Plate / 2 });
        var source = new SoundSource();
        return new("Shredder", Place, layer: Layers.IgnorePicks)
        {
            new BoxCollider { Size = new(2.9f, 2, 1.7f), Centre = new(0, 1, 0) }, mouth, look, plate,
            new ContactShade { Sides = new(3.7f, 2.6f) }, source,
            new ShredderFeel { Collector = collector, Look = look.Transform, Source = source },
        };
    }
}

/// <summary>It opens wide, munches, and shakes.</summary>
public sealed class ShredderFeel : Component
{
    private const float UntilBite = .55f, Munching = .9f;

    public required Collector Collector { get; init; }
    public required Transform Look { get; init; }
    public required SoundSource Source { get; init; }

    protected override void OnStarted() => Collector.Deposited += () => Munch(DestroyToken).Forget();

    private async Task Munch(CancellationToken ct)
    {
        Source.Play(SoundBook.Whoosh, .5f);
        await Wait.Seconds(UntilBite, ct);
        Source.Play(SoundBook.Saw, .7f);
        Look.TweenPunchScale(new(.10f, -.16f, .10f), Munching, 7, .7f);
        Look.TweenShakeRotation(new(2, 2, 4), Munching, 18);
    }
}
