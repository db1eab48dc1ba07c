/*
 * Replaces each sailor who has jumped to the shore with a cheering figure on the lawn. Every
 * update collects new sailors from the children of Shore, then welcomes those whose objects are
 * gone since. The running count of arrivals picks place and angle, and together with those still
 * coming it decides when the captain joins in.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Whoever has jumped ashore stays on the island and cheers; after the last one, the captain cheers with them from his raft.</summary>
internal sealed class Welcoming : Component
{
    private const float PopSeconds = .35f;

    private static readonly ParticleStyle Snips = new()
    {
        Mesh = Play.PlainBall, Size = .13f, Speed = 4.5f, Spread = 35, Gravity = 6, Drag = .7f, Life = 1.1f, Radius = .2f, Spin = 0, Glow = .5f,
        Colours = [Palette.Yellow, Palette.Pink, Palette.Mint, Palette.White, Palette.VioletLight],
    };

    /// <summary>Where there is room on the lawn, from the jetty outwards: each row stands between those before it (x, z).</summary>
    private static readonly Vector2[] Places =
    [
        new(-.85f, -1.3f), new(1.2f, -1.3f), new(-.35f, -.65f), new(.75f, -.65f), new(-1.45f, -.65f), new(1.8f, -.6f), new(1.3f, .05f),
        new(-2.05f, -.05f), new(2.15f, .1f), new(.65f, .05f), new(1.75f, .7f), new(-1.3f, .05f),
    ];

    /// <summary>
    /// Sailors seen at the shore whose objects still exist; each is entered once.
    /// </summary>
    private readonly List<Sailor> coming = [];
    private int arrived;

    /// <summary>Whether all are ashore.</summary>
    public bool HasLanded { get; private set; }

    /// <summary>They jump to it.</summary>
    public required Transform Shore { get; init; }

    public static SceneObject Burst(int count) => new("Confetti") { new Particles { Style = Snips, Burst = count, IsPassing = true } };

    protected override void OnUpdate()
    {
        foreach (var jumper in Shore.Object.Children)
            if (jumper.Get<Sailor>() is { } sailor && !coming.Contains(sailor)) coming.Add(sailor);
        // Backwards, since removing an entry shifts those after it.
        for (int i = coming.Count - 1; i >= 0; i--)
        {
            // Only real sailors were added, so null here means that the component has been
            // destroyed. Its Number is still read afterwards, to dress the figure alike.
            if (coming[i] != null) continue;
            Welcome(arrived++, coming[i].Number);
            coming.RemoveAt(i);
        }

        // Those still jumping count too, once one has arrived: with a goal of 5, three ashore and
        // two coming are enough. Without a level the comparison with null is false, and nobody
        // lands.
        if (!HasLanded && arrived > 0 && arrived + coming.Count >= Scenes.Find<LevelBehaviour>()?.CharacterDeliveryGoal) Land();
    }

    private void Land()
    {
        HasLanded = true;
        var captain = Scenes.FindAll<CharacterResourceBehaviour>().Find(static person => person.IsMainCharacter);
        if (captain != null) captain._animator.Trigger("Cheer");
    }

    private void Welcome(int number, int look)
    {
        // There are twelve places, so the thirteenth arrival shares the first one.
        var place = Places[number % Places.Length];
        var figure = Sailors.Figure(out _);
        Sailors.Dress(figure, Sailors.Crew(look), isCoated: true);
        figure.Add(new Coat { Colour = Teams.Player.Colour });
        figure.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        figure.Add(new ContactShade { Radius = .35f });
        figure.Transform.LocalPosition = new(place.X, Shore.LocalPosition.Y, place.Y);
        // Turns successive figures to 160, 180 and 200 degrees, then begins again.
        figure.Transform.LocalAngles = new(0, 180 + (number % 3 - 1) * 20, 0);
        // Starts from nothing, so that the tween below lets the figure pop up to its full size.
        figure.Transform.LocalScale = default;
        Object.Add(figure);
        figure.Transform.TweenScale(Sailors.Size * Stature.Crew, PopSeconds).Ease(Ease.OutBack);
        var confetti = Burst(10);
        confetti.Add(SeaEffects.Heard(SoundBook.Pop2, .8f));
        confetti.Transform.LocalPosition = figure.Transform.LocalPosition + Vector3.UnitY;
        Object.Add(confetti);
    }
}
