namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>Everything that flies about for a moment.</summary>
internal static class TitanEffects
{
    /// <summary>Dust that flies up any higher lies on the face of whoever has come down there.</summary>
    private const float OnGround = -.1f;

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Size = .34f, SizeSpread = .5f, Speed = 4.6f, Spread = 80, Gravity = 9, Life = .6f, Radius = .3f, Glow = .4f,
    };

    private static readonly ParticleStyle Beads = new()
    {
        Mesh = Play.PlainBall, Size = .2f, SizeSpread = .6f, Speed = 5.5f, Spread = 85, Gravity = 8, Life = .5f, Radius = .35f,
        Growth = .4f, Glow = .5f,
    };

    private static readonly ParticleStyle Puffs = new()
    {
        Mesh = Diner.Puff, Pass = DrawPass.Soft, Size = .4f, SizeSpread = .5f, Speed = 2.4f, Spread = 85, Gravity = .4f, Drag = .9f,
        Life = .45f, Radius = .35f,
        Growth = 1.2f, Colours = [Rgba.White.Fade(.8f), new(0xFF, 0xF0, 0xF8, 200)],
    };

    private static readonly ParticleStyle Confetti = new()
    {
        Mesh = Play.Cube, Size = .24f, Speed = 12, SpeedSpread = .5f, Spread = 50, Gravity = 9, Drag = .6f, Life = 2.6f, Radius = .6f,
        Spin = 700, Glow = .2f,
        Colours = [Palette.Pink, Palette.Yellow, Palette.Mint, Palette.Blue, Palette.Violet, Palette.Red, Palette.White],
    };

    public static ParticleStyle Flames { get; } = new()
    {
        Mesh = Diner.Puff, Pass = DrawPass.Soft, Size = .42f, SizeSpread = .4f, Speed = 1.2f, Spread = 70, Gravity = -2.5f, Life = .4f,
        Radius = .4f, Rate = 70,
        Growth = .35f, Colours = [Palette.Orange.Fade(.8f), Palette.Red.Fade(.7f), Palette.Yellow.Fade(.8f), Palette.YellowLight.Fade(.8f)],
    };

    /// <summary>One burst for each colour.</summary>
    public static Template[] Collected { get; } = ByColour(static colour =>
        Burst(Beads with { Size = .15f, Life = .32f }, 7, Teams.Of(colour), ahead: .9f));
    public static Template[] GateEntered { get; } = ByColour(static colour =>
        Burst(Beads with { Speed = 8, Size = .17f, Life = .35f }, 20, Teams.Of(colour), ahead: 1.3f));

    public static Template CoinCollected { get; } = new(static () => Burst(Stars with { Mesh = Treasure.Bill, Size = .6f }, 5));
    public static Template Transition { get; } = new(static () => Burst(Stars with { Speed = 7, Size = .42f }, 16));
    public static Template Impact { get; } = new(static () => Burst(Puffs with { Speed = 5.5f }, 8, above: OnGround, isPassing: true));

    /// <summary>A fist that lands: a flash, and stars to see.</summary>
    public static Template Blow { get; } = new(static () => new("Blow")
    {
        new Particles
        {
            Style = Stars with { Speed = 6.5f, Size = .3f, Colours = [Palette.YellowLight, Palette.Yellow, Rgba.White], Glow = .8f }, Burst = 9,
            IsPassing = true,
        },
        new Flash(),
    });

    public static Template SmallImpact { get; } = new(static () => Burst(Puffs, 3, above: OnGround, isPassing: true));
    public static Template Triumph { get; } = new(static () => Burst(Confetti, 110, isPassing: true));

    public static Template PlusOne { get; } = new(static () => Amount("+", Theme.Way, 40));
    public static Template MinusOne { get; } = new(static () => Amount("-", Theme.Stop, 28));

    /// <param name="ahead">Of him who runs: before him it covers nobody's back.</param>
    /// <param name="isPassing">It ends by itself; the runner's own effects are taken away by him.</param>
    private static SceneObject Burst(
        ParticleStyle style, int count, Rgba? colour = null, float ahead = 0, float above = .7f, bool isPassing = false) =>
        new("Burst", position: new(0, above, ahead))
        {
            new Modest(), new Particles { Style = style, Burst = count, IsPassing = isPassing, StartColour = colour },
        };

    private static Template[] ByColour(Func<Color, SceneObject> build) => [.. Teams.All.Select(colour => new Template(() => build(colour)))];

    /// <summary>Rides along with the runner, beside his shoulder: his level stands over his head. What he gains is told louder than a loss.</summary>
    private static SceneObject Amount(string sign, Tone tone, float size)
    {
        var text = new Label(sign + "1", Theme.Floating(size, tone));
        var amount = WorldPanel.WithText("Amount", text);
        amount.Require<WorldPanel>().Nearness = 2;
        amount.Add(new Floating { Text = text, Sign = sign });
        return amount;
    }

    /// <summary>As drawn in comics.</summary>
    private sealed class BangFace : Graphic
    {
        private const int Tips = 10;

        protected override void Draw(ShapeBatch batch, in Box box)
        {
            batch.Star(box.Centre, Tips, box.W / 2, box.W * .30f, 3, Theme.Treat.Top, Theme.Treat.Bottom, Rgba.White, 5);
            batch.Star(box.Centre, Tips, box.W * .27f, box.W * .16f, 2, Rgba.White, Theme.Treat.Top, Rgba.White);
        }
    }

    /// <summary>Bursts open behind both faces, and is gone at once.</summary>
    private sealed class Flash : Component
    {
        private const float Seconds = .17f, Widest = .9f, Behind = .8f;

        protected override void OnStarted()
        {
            var bang = WorldPanel.With("Bang", new BangFace(), new(120, 120));
            bang.Require<WorldPanel>().Nearness = -Behind;
            Object.Add(bang);
            bang.Transform.LocalScale = new(.4f);
            bang.Transform.TweenScale(Widest, Seconds).Ease(Ease.OutBack).OnComplete(bang.Destroy);
        }
    }

    /// <summary>Pops up beside him, over the road, and counts on as long as more comes: there is one at a time.</summary>
    private sealed class Floating : Component
    {
        private const float Arm = .5f, Beside = .4f, Shoulder = -.75f, Stays = .45f, Goes = .2f, PopSeconds = .1f;

        /// <summary>It changes sides once he has run so far past the middle of the road.</summary>
        private const float PastMiddle = .5f;

        private static Floating? latest;

        private int count = 1;
        private float side, away;
        private Vector3 level;

        public required Label Text { get; init; }
        public required string Sign { get; init; }

        protected override void OnStarted()
        {
            if (latest != null)
            {
                if (latest.Sign == Sign) count += latest.count;
                latest.Object.Destroy();
            }

            latest = this;
            Text.Text = Sign + count.ToInvariantString();
            float size = 1 / MathF.Sqrt(Transform.Parent!.Scale.X);       // beside a giant it is not one itself
            (side, away, level) = (Transform.Parent!.Position.X > 0 ? -1 : 1, Arm + Beside * size, Transform.LocalPosition);
            OnUpdate();
            Transform.LocalScale = new(size * .7f);
            Tweens.Sequence().Append(Transform.TweenScale(size, PopSeconds).Ease(Ease.OutBack)).Wait(Stays)
                .Append(Transform.TweenScale(0, Goes)).Call(Object.Destroy);
        }

        protected override void OnUpdate()
        {
            if (Transform.Parent!.Position.X * side > PastMiddle) side = -side;
            Transform.LocalPosition = level + new Vector3(side * away, Shoulder, 0);
        }
    }
}
