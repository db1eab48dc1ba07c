namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Everything that flies about for a moment. Sizes count by the eater's own.</summary>
internal static class MunchEffects
{
    private static readonly ParticleStyle Bits = new()
    {
        Mesh = Breakfast.Crumb, Colours = [0xE8AE62, 0xFFD899, 0xFF9DB8, Palette.White], Size = .8f, Speed = 2.4f, Spread = 70, Gravity = 7,
        Life = .5f, Radius = .2f,
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.Yellow, Palette.YellowLight, Palette.White], Size = .26f, Speed = 3.6f, Spread = 88,
        Gravity = 5, Life = .7f, Radius = .45f, Glow = .5f,
    };

    private static readonly ParticleStyle Puffs = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White, 0xF3ECFF], Size = .15f, Speed = 3.6f, Spread = 90, Gravity = 2, Drag = .9f, Life = .4f,
        Radius = .5f, Growth = 1.2f, Glow = .5f,
    };

    private static readonly ParticleStyle Confetti = new()
    {
        Mesh = Play.Cube, Size = .2f, Speed = 13, SpeedSpread = .5f, Spread = 42, Gravity = 9, Drag = .6f, Life = 2.8f, Radius = 1.2f,
        Spin = 700, Glow = .2f,
        Colours = [Palette.Pink, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.Violet, Palette.Red, Palette.White],
    };

    /// <summary>So long after a bite the next one leaves no crumbs: whoever swallows a hundred beads at once shall still be seen.</summary>
    private const float CrumbRest = .07f;

    private const int CrumbsOfBite = 4;

    private const float GainWide = 50;

    private static float lastBite;
    private static int gains;

    /// <summary>Out of the mouth with a bite.</summary>
    public static Template Crumbs { get; } = new(static () => Burst("Crumbs", Bits, CountCrumbs()));

    /// <summary>Around the feet with each size.</summary>
    public static Template Grown { get; } = new(static () => new("Grown")
    {
        new Particles { Style = Puffs, Burst = 14, IsPassing = true },
        new SceneObject("Stars", new Vector3(0, .5f, 0)) { new Particles { Style = Stars, Burst = 9 } },
    });

    /// <summary>A stat was bought.</summary>
    public static Template Raised { get; } = new(static () => Burst("Raised", Stars with { Speed = 5 }, 24));

    /// <summary>Where food hits the boss.</summary>
    public static Template Splash { get; } = new(static () => new("Splash")
    {
        new Particles
        {
            Style = Bits with { Size = 1.6f, Speed = 5.5f, Spread = 100, Radius = .3f, Life = .45f }, Burst = 3, IsPassing = true
        }, new Flash(),
    });

    /// <summary>A whole buffet, when somebody jumps on it.</summary>
    public static Template Crash { get; } =
        new(static () => Burst("Crash", Bits with { Size = 1.3f, Speed = 7, Spread = 40, Radius = 1.4f, Life = 1.1f, Gravity = 12 }, 50));

    public static Template Triumph { get; } = new(static () => Burst("Triumph", Confetti, 170));

    /// <summary>Behind whatever is thrown. It also makes it tumble.</summary>
    public static Template Tail { get; } = new(static () => new("Tail")
    {
        new Trail { Width = .2f, Time = .12f, Gap = .3f, Colour = new(255, 255, 255, 90) }, new Tumbling(),
    });

    /// <summary>What a bite was worth, in three columns before his body: beside him they would hide what he is about to eat.</summary>
    public static Template Gain { get; } = new(static () =>
    {
        int column = ++gains % 3;
        var place = RectTransform.At(Anchor.Centre, (column - 1) * GainWide, 0, 100, 40);
        return new("Gain")
        {
            new WorldPanel { Nearness = 5, SortOrder = 3 }, new OwnColumn { Number = column },
            new SceneObject("Amount", place) { new Label("", Theme.Floating(18, Theme.Go)) },
        };
    });

    public static Template Bigger { get; } = Cry("Bigger!", Theme.Floating(22, Theme.Treat));

    public static Template TooBig { get; } = Cry("Too big!", Theme.Floating(32, Theme.Stop));

    public static Template Full { get; } = Cry("More for the boss!", Theme.Floating(21, Theme.Treat), 1.8f);

    private static Template Cry(string words, TextStyle style, float seconds = .45f) => new(() =>
    {
        var cry = WorldPanel.WithText(words, new Label(words, style));
        (cry.Require<WorldPanel>().Nearness, cry.Require<WorldPanel>().SortOrder) = (6, 4);
        cry.Add(new Cheering { Stay = seconds });
        return cry;
    });

    private static int CountCrumbs()
    {
        if (MathF.Abs(Clock.Time - lastBite) < CrumbRest) return 0;
        lastBite = Clock.Time;
        return CrumbsOfBite;
    }

    private static SceneObject Burst(string name, ParticleStyle style, int count) =>
        new(name) { new Particles { Style = style, Burst = count, IsPassing = true } };

    private sealed class Cheering : Component
    {
        private const float In = .18f, Out = .16f;

        public required float Stay { get; init; }

        protected override void OnStarted()
        {
            Transform.LocalScale = default;
            Tweens.Sequence().Append(Transform.TweenScale(1, In).Ease(Ease.OutBack)).Wait(Stay).Append(Transform.TweenScale(0, Out))
                .Call(Object.Destroy).For(this);
        }
    }

    private sealed class Tumbling : Component
    {
        private static readonly Vector3 PerSecond = new(420, 260, 130);

        protected override void OnUpdate() => Transform.Parent?.Rotate(PerSecond * Clock.Delta);
    }

    /// <summary>Bursts open and is gone at once. One at a time: a volley of them would cover the face that it hits.</summary>
    private sealed class Flash : Component
    {
        private const float Seconds = .14f;

        private static float latest;

        protected override void OnStarted()
        {
            if (MathF.Abs(Clock.Time - latest) < Seconds) return;
            latest = Clock.Time;
            var rays = WorldPanel.With("Rays", new RaysFace { Count = 7, Near = new(255, 250, 200, 235) }, new(120, 120));
            rays.Require<WorldPanel>().Nearness = 1.2f;
            Object.Add(rays);
            rays.Transform.LocalScale = new(.3f);
            rays.Transform.TweenScale(.8f, Seconds).Ease(Ease.OutQuad).OnComplete(rays.Destroy);
        }
    }
}
