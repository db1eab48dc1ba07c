/*
 * Makes the marks, particles, clips and sounds of the grid, as shared styles and as templates
 * whose factories build fresh objects. HomeScene hands the tile, the cell marks, the landing and
 * the sale sign to the grid manager, and adds the supply emitter last, once the player has hands
 * to fly to. The two components at the end play through the SoundSource on their own object, which
 * must therefore be there.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using global::Home;

/// <summary>What shows where things fit, land, grow and fly in the home.</summary>
internal static class HomeEffects
{
    public const string Graphic = "Graphic";

    private static readonly Rgba Fits = 0x8BF06A, Blocked = 0xFF6B6B, Free = 0xE9FFF4;

    private static readonly MeshRecipe Square = new("Cell Mark", 60, static () => Kit.Lathe([(.46f, 0, 0), (0, 0, 0)], 28, Soft, 1).TintA()
        .Glow(.5f));

    /// <summary>Land comes up out of the ground, with a last swing.</summary>
    public static readonly Clip LandRises = new Clip("Rise", .6f)
        .Scale("", [(0, new Vector3(.6f, 1, .6f)), (.6f, new(1.04f, 1, 1.04f)), (1, Vector3.One)], Ease.OutSine);

    /// <summary>
    /// Key times are shares of the clip's length, so GridAppears swells to 1.1 at .7 of .25 s, or
    /// .175 s. The graphic is switched off only at 1, when it has shrunk to nothing; any earlier
    /// and the shrinking would be cut short.
    /// </summary>
    private static readonly Clip
        GridAppears = new Clip(global::Home.Ground.GridAppear, .25f).Switch(Graphic, (0, true)).Scale(Graphic, [(0, 0), (.7f, 1.1f), (1, 1)]),
        GridDisappears = new Clip(global::Home.Ground.GridDisappear, .2f).Scale(Graphic, [(0, 1), (1, 0)]).Switch(Graphic, (0, true), (1, false));

    public static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.YellowLight, Palette.White, Palette.PinkLight, Palette.Mint], Glow = .8f, Size = .34f,
        Speed = 5.5f, Spread = 55, Radius = 1.6f,
        Gravity = 8, Drag = .5f, Life = 1.1f,
    };

    private static readonly ParticleStyle
        Dust = new()
        {
            Mesh = Play.PlainBall, Colours = [0xFFF3DC, Palette.White, 0xD8F5E4], Glow = .5f, Size = .15f, SizeSpread = .5f, Speed = 1.9f,
            Spread = 88, Radius = .35f,
            Gravity = -.4f, Drag = .93f, Life = .55f, Growth = 1.5f,
        },
        Supplies = new()
        {
            Mesh = Art.Garden.Pumpkin, Size = .62f, SizeSpread = .1f, Speed = 4.2f, Spread = 32, Gravity = 7, Spin = 260, FreeFlight = .28f,
            Homing = .34f, Glow = .25f,
        };

    public static readonly Template
        Landing = new(static () => new("Dust", angles: default)
        {
            new Particles { Style = Dust, Burst = 16, IsPassing = true }, new SoundSource(), new Sounding { Clip = SoundBook.PutDown },
        }),
        Bought = new(static () => new("Bought")
        {
            new Particles { Style = Stars, Burst = 34, IsPassing = true }, new SoundSource(), new Sounding { Clip = SoundBook.Unlock },
        }),
        Here = new(static () => new("Here")
        {
            new SceneObject("Ring", new Vector3(0, .05f, 0), scale: .55f) { Play.Ring.Airy(0xFFF3A8), new Fading { After = .12f, Seconds = .35f } },
            new Fading { After = 1 },
        }),
        CellFits = new(static () => Mark("Fits", Fits)), CellBlocked = new(static () => Mark("Does Not Fit", Blocked)),
        ForSale = new(static () => new("For Sale")
        {
            new SceneObject("Sign", new Vector3(0, .05f, 0), scale: 1.25f)
            {
                Play.Zone.Airy(0x7FD3A8), new SceneObject(Graphic), new Breathing { Amount = .03f },
            },
        });

    public static readonly Template<global::Home.Ground> Tile = new(static () =>
    {
        // The same player and graphic go to the Ground and into the object around it, since the
        // clips find the graphic there by its name.
        var player = new ClipPlayer(GridAppears, GridDisappears);
        var graphic = Mark(Graphic, Free);
        // Relies on Mark putting the square in the first child; a free cell gets .3 in place of
        // Mark's .7.
        graphic.Children[0].Get<MeshRenderer>()!.Opacity = .3f;
        return new("Ground")
        {
            player, new global::Home.Ground { anim = player, graphic = graphic }, graphic, new SceneObject("Sprout") { new Sprouting() },
        };
    });

    /// <summary>Who takes what flies is told later.</summary>
    public static SceneObject Emitter(Transform taker)
    {
        // One Particles instance is shared by the object and its controller, and through that by
        // the credit and the chime, so they all follow the same flight.
        var particles = new Particles { Style = Supplies, Attractor = taker };
        var controller = new ParticleController { particles = particles };
        return new("Supplies")
        {
            new SupplyCredit { controller = controller }, particles, controller, new SoundSource { Volume = .7f },
            new SupplyChime { Controller = controller },
        };
    }

    private static SceneObject Mark(string name, Rgba colour)
    {
        var square = Square.Airy(colour);
        square.Opacity = .7f;
        return new(name, new Vector3(0, .035f, 0)) { new SceneObject("Square") { square } };
    }

    /// <summary>
    /// Radius of a rounded square at angle t: 1 towards the sides (t = 0), about 1.28 at 45
    /// degrees, where a sharp square would have 1.41. A higher power than 7 makes the corners
    /// sharper.
    /// </summary>
    private static float Soft(float t) => MathF.Pow(MathF.Pow(MathF.Abs(MathF.Cos(t)), 7) + MathF.Pow(MathF.Abs(MathF.Sin(t)), 7), -1 / 7f);
}

/// <summary>Is heard once, when it comes.</summary>
internal sealed class Sounding : Component
{
    public required SoundClip Clip { get; init; }

    protected override void OnStarted() => Object.Require<SoundSource>().Play(Clip);
}

/// <summary>Each piece that reaches the player sounds a note higher than the one before.</summary>
internal sealed class SupplyChime : Component
{
    private const float Pause = .6f, Note = 1.0595f;
    private const int Highest = 14;

    private float last;
    private int row;

    public required ParticleController Controller { get; init; }

    protected override void OnEnabled() => Controller.Arrived += Ring;

    /// <summary>
    /// Undoes OnEnabled; otherwise enabling again would ring twice for one piece.
    /// </summary>
    protected override void OnDisabled() => Controller.Arrived -= Ring;

    private void Ring()
    {
        // Pieces less than .6 s apart climb a row each, up to 14, where the pitch stays at about
        // 2.25. A longer gap starts again at 0.
        row = Clock.Time - last < Pause ? Math.Min(row + 1, Highest) : 0;
        last = Clock.Time;
        var source = Object.Require<SoundSource>();
        // One row is about a semitone: 12 rows give 1.0595 to the power of 12, about 2, which is
        // an octave.
        source.Pitch = MathF.Pow(Note, row);
        source.Play(SoundBook.Pop);
    }
}
