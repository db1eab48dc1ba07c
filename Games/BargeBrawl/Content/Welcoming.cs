namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Whoever has jumped ashore stays on the island and cheers.</summary>
internal sealed class Welcoming : Component
{
    private const float PopSeconds = .35f, Golden = 137.5f, Nearest = .5f, Further = .14f;

    private static readonly ParticleStyle Snips = new()
    {
        Mesh = Play.PlainBall, Size = .13f, Speed = 4.5f, Spread = 35, Gravity = 6, Drag = .7f, Life = 1.1f, Radius = .2f, Spin = 0, Glow = .5f,
        Colours = [Palette.Yellow, Palette.Pink, Palette.Mint, Palette.White, Palette.VioletLight],
    };

    private int coming, arrived;

    /// <summary>They jump to it.</summary>
    public required Transform Shore { get; init; }

    public static SceneObject Burst(int count) => new("Confetti") { new Particles { Style = Snips, Burst = count, IsPassing = true } };

    protected override void OnUpdate()
    {
        int count = Shore.Object.Children.Count;
        for (; coming > count; coming--) Welcome(arrived++);
        coming = count;
    }

    /// <summary>Around the place where they land, each a little further from it.</summary>
    private void Welcome(int number)
    {
        var (sin, cos) = MathF.SinCos(number * Golden * MathF.PI / 180);
        float away = number == 0 ? 0 : Nearest + Further * number;
        var figure = Sailors.Figure(out _);
        Sailors.Dress(figure, Sailors.Crew(number * 5 + 2), isCoated: false);
        figure.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        figure.Add(new ContactShade { Radius = .35f });
        figure.Transform.LocalPosition = Shore.LocalPosition + new Vector3(cos * away, 0, sin * away * .6f);
        figure.Transform.LocalAngles = new(0, 180 + (number % 3 - 1) * 20, 0);
        figure.Transform.LocalScale = default;
        Object.Add(figure);
        figure.Transform.TweenScale(Sailors.Size, PopSeconds).Ease(Ease.OutBack);
        var confetti = Burst(10);
        confetti.Add(SeaEffects.Heard(SoundBook.Pop2, .8f));
        confetti.Transform.LocalPosition = figure.Transform.LocalPosition + Vector3.UnitY;
        Object.Add(confetti);
    }
}
