namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>The machine with the eyes: swallows bad tests, and cheering people come out.</summary>
public static class Shredder
{
    public static readonly Vector3 Place = new(1.35f, 0, 1.75f);

    /// <summary>Before it there is free ground from here on.</summary>
    public const float Front = .4f;

    /// <summary>As far as its lever.</summary>
    public const float RightEdge = 3.1f;

    private const float Wide = 2.9f, Deep = 1.7f, Size = 1.02f, Turn = 9, Reach = 1.5f;

    /// <summary>Where somebody leads the crowd he stands there himself, and nothing shall come over his head.</summary>
    private const float FarReach = 3.4f;

    /// <summary>Things are thrown in from beside it, from there: before it they would hide its face.</summary>
    private static readonly Vector3 Plate = new(-2.6f, 0, -1.2f);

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
            sheet = new("Sheet", new Vector3(0, ShredderFeel.Whole, 0), new(-90, 0, 0), .64f) { Desk.Test.Airy() },
            plate = new("Plate", Plate, layer: Layers.IgnorePicks);
        collector = new()
        {
            CollectionArea = plate.Transform, CollectionPoint = mouth.Transform,
            CollectionDistance = walks ? FarReach : Reach, RewardTemplate = Crowd.Template,
            _depositEffect = Shreds,
        };
        look.Add(sheet);
        plate.Add(collector);
        plate.Add(new SphereCollider { IsTrigger = true, Radius = Calling, Centre = -Plate / 2 });
        var source = new SoundSource();
        return new("Shredder", Place, layer: Layers.IgnorePicks)
        {
            new BoxCollider { Size = new(Wide, 2, Deep), Centre = new(0, 1, 0) }, mouth, look, plate,
            new ContactShade { Sides = new(3.7f, 2.6f) }, source,
            new ShredderFeel { Collector = collector, Look = look.Transform, Sheet = sheet, Source = source },
        };
    }
}

/// <summary>It opens wide, munches, and shakes; and goes on chewing at the paper that still looks out of it.</summary>
public sealed class ShredderFeel : Component
{
    /// <summary>How high the middle of the sheet stands before the first bite, and when nothing more is seen of it.</summary>
    public const float Whole = 2.72f, Eaten = 1.4f;

    private const float UntilBite = .55f, Munching = .9f, PerBite = .1f, BetweenBites = .55f, BiteSeconds = .16f;

    private float rest = BetweenBites;

    public required Collector Collector { get; init; }
    public required Transform Look { get; init; }
    public required SceneObject Sheet { get; init; }
    public required SoundSource Source { get; init; }

    protected override void OnStarted() => Collector.Deposited += () => Munch(DestroyToken).Forget();

    protected override void OnUpdate()
    {
        if (!Sheet.ActiveSelf || (rest -= Clock.Delta) > 0) return;
        rest = BetweenBites;
        float high = Sheet.Transform.LocalPosition.Y - PerBite;
        if (high < Eaten) Sheet.SetActive(false);
        else Sheet.Transform.TweenLocalMove(new(0, high, 0), BiteSeconds);
    }

    private async Task Munch(CancellationToken ct)
    {
        Source.Play(SoundBook.Whoosh, .5f);
        await Wait.Seconds(UntilBite, ct);
        Source.Play(SoundBook.Saw, .7f);
        Sheet.Transform.KillTweens();
        Sheet.Transform.LocalPosition = new(0, Whole, 0);
        Sheet.SetActive(true);
        rest = BetweenBites;
        Look.TweenPunchScale(new(.10f, -.16f, .10f), Munching, 7, .7f);
        Look.TweenShakeRotation(new(2, 2, 4), Munching, 18);
    }
}
