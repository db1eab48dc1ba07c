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

    private static float lastBite;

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
    /// <param name="served">What flies along.</param>
    public static Template Tail(Servings served) => new(() => new("Tail")
    {
        new Trail { Width = .2f, Time = .12f, Gap = .3f, Colour = new(255, 255, 255, 90) }, new Tumbling { Served = served },
    });

    /// <summary>What a bite was worth: each beside the last one.</summary>
    public static Template Gain { get; } = new(static () =>
    {
        var gain = WorldPanel.WithText("Gain", new Label("", Theme.Floating(14, Theme.Go)));
        (gain.Require<WorldPanel>().Nearness, gain.Require<WorldPanel>().SortOrder) = (5, 3);
        gain.Add(new Beside());
        return gain;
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

    /// <summary>Keeps the numbers of a good mouthful apart and inside the picture, and leaves some of them out.</summary>
    private sealed class Beside : Component
    {
        private const float Apart = .42f, Steps = .14f;

        private const float Rest = .34f, Inside = .8f;

        /// <summary>A number that has faded so far is gone: pale ones only dirty the picture.</summary>
        private const int Pale = 200;

        private static int number;
        private static float latest;

        protected override void OnCreated()
        {
            if (MathF.Abs(Clock.Time - latest) < Rest)
            {
                Object.SetActive(false);
                return;
            }

            latest = Clock.Time;
            number++;
            Transform.LocalPosition += new Vector3((number % 2 * 2 - 1) * (Apart + number % 3 * .06f), number % 4 * Steps, 0);
        }

        protected override void OnLateUpdate()
        {
            if (Object.GetInChildren<Label>() is { } label && label.Colour.A < Pale) Object.SetActive(false);
            var place = Transform.Position;
            float middle = Stage.Current.Camera.Position.X, most = InPicture.HalfWidthAt(place) * Inside;
            float x = Math.Clamp(place.X, middle - most, middle + most), y = MathF.Min(place.Y, InPicture.RoomAbove(place));
            Transform.Position = place with { X = x, Y = y };
        }
    }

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

        public required Servings Served { get; init; }

        protected override void OnStarted() => Served.GoOn();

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
