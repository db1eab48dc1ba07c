/*
 * Builds the clips for steps, handling things, jumps and flights, and holds three helpers that
 * other groups of sounds use too. Thump is a tone that falls during the first .4 of its ring,
 * Splinters scatters short strikes, and Drop is a rising blip at a random place between left and
 * right. Recipes add their layers first and call Room last; Step, Whoosh and Slide do without it.
 * Clips made with rising build on Climb, which hands them a pitch and a level, and scale their
 * layers by both.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Hands and feet.
public static partial class SoundBook
{
    /// <summary>Footsteps.</summary>
    public static readonly SoundClip Step = WorldClip(s =>
    {
        // One draw shifts the whole step by up to a tenth, so that heel, toe and weight still
        // belong to the same foot.
        double f = s.Between(.9, 1.1);
        Thump(s, 330 * f, 190 * f, .06, .5);
        s.Noise(1000 * f, Hit(.003, .04), level: .3, wide: 1.3);   // heel
        // Peaks at 40 ms, when the heel, about 49 ms long, has nearly died away.
        s.Noise(1900 * f, Swell(.01, 0, .03), at: .03, level: .07, wide: 1.2);   // toe
    }, -8, takes: 4);

    /// <summary>Take something up.</summary>
    public static readonly SoundClip PickUp = WorldClip(s =>
    {
        s.Climb(G(5), 784, (f, level) =>
        {
            // Starts about 15 semitones low and slides up to f within 60 ms. The strike below has
            // f from the start, so the step of the streak is clear at once.
            s.Tone(Glide.Of(f * .42, .06, f), Hit(.003, .10), level: level * .6);
            s.Strike(Block, f, level: level * .5, hard: .55);
        }, .5);
        s.Room(.12, .3);
    }, -2, rising: 24);

    /// <summary>Set it down.</summary>
    public static readonly SoundClip PutDown = WorldClip(s =>
    {
        // The strikes share one draw and so stay an octave apart; Thump keeps its pitch in every
        // take.
        double f = s.Between(.95, 1.05);
        s.Strike(Block, E(5) * f);
        s.Strike(Plank, E(4) * f, level: .6);
        Thump(s, 330, 190, .08, .4);
        s.Room(.12, .3);
    }, -2, takes: 3);

    /// <summary>Stacking up, for long rising streaks.</summary>
    public static readonly SoundClip Pop = WorldClip(s =>
    {
        s.Climb(C(4), 680, (f, level) =>
        {
            // Rises nearly nine semitones in 22 ms. The Marimba at 8 ms falls into that rise and
            // hides the seam between the two.
            s.Tone(Glide.Of(f * .6, .022, f), Hit(.002, .14), level: level);
            s.Strike(Marimba, f, at: .008, level: level * .5, ring: .5);
        });
        s.Room(.1, .3);
    }, -1, rising: 41);

    /// <summary>Unstacking and selling; drier than <see cref="Pop"/>.</summary>
    public static readonly SoundClip Pop2 = WorldClip(s =>
    {
        // Climb gets the same arguments here as in Pop, and rising is 41 in both. Change them
        // together, or stacking and unstacking no longer match step for step.
        s.Climb(C(4), 680, (f, level) =>
        {
            s.Strike(Block, f, level: level * .6, hard: .55);
            s.Strike(Marimba, f, level: level * .7, ring: .4);
        });
        s.Room(.1, .3);
    }, -1, rising: 41);

    /// <summary>A jump.</summary>
    public static readonly SoundClip Jump = WorldClip(s =>
    {
        s.Tone(Glide.Of(350, .12, 930), Hit(.005, .14, .03), level: .55, bright: .25);
        s.Noise(Glide.Of(800, .12, 2100), Swell(.02, .04, .1), level: .1, wide: .6);
        s.Strike(Plastic, G(5), level: .4);
        s.Room(.1, .3);
    }, -3);

    /// <summary>A landing.</summary>
    public static readonly SoundClip Land = WorldClip(s =>
    {
        Thump(s, 380, 150, .11, .8);
        s.Strike(Plank, G(4), level: .5, hard: .45);
        s.Noise(Glide.Of(1500, .08, 700), Hit(.002, .06), level: .2, wide: 1.4);
        s.Room(.1, .3);
    }, -4);

    /// <summary>A ball or figure bounces.</summary>
    public static readonly SoundClip Bounce = WorldClip(s =>
    {
        double f = s.Between(.95, 1.05);
        // Each point is scaled by f, so a take moves the whole curve and keeps its shape: up an
        // octave in 25 ms, then a slow sag.
        s.Tone(Glide.Of(390 * f, .025, 784 * f, .10, 640 * f), Hit(.0015, .12), level: .8, bright: .2);
        s.Strike(Plastic, C(6) * f, level: .4);
        s.Room(.1, .3);
    }, -3, takes: 3);

    /// <summary>The camera flies, things pass.</summary>
    public static readonly SoundClip Whoosh = WorldClip(s =>
    {
        // Pitch and loudness both peak at .13 s, the moment of passing. The envelope ends at .33,
        // just after the last pitch point, and the tone below follows the same times.
        s.Noise(Glide.Of(450, .13, 1500, .32, 550), Swell(.13, 0, .2), level: .5, wide: .9);
        s.Tone(Glide.Of(240, .13, 620, .32, 300), Swell(.13, 0, .18), level: .08, thick: 30);
    }, -5);

    /// <summary>Down a chute, on ice.</summary>
    public static readonly SoundClip Slide = WorldClip(s =>
    {
        s.Noise(Glide.Of(650, .28, 1500), Swell(.07, .08, .17), level: .35, wide: .7);
        s.Tone(Glide.Of(330, .3, 660), Swell(.07, .08, .17), level: .14, bright: .3, thick: 14, vibrato: .3);
    }, -6);

    /// <summary>Something pops into being.</summary>
    public static readonly SoundClip Appear = WorldClip(s =>
    {
        s.Tone(Glide.Of(300, .05, 880), Hit(.004, .1), level: .6);
        s.Noise(Glide.Of(700, .08, 2200), Swell(.04, 0, .12), level: .16, wide: .9);
        // Tine doubles each note an octave higher. The start at .04 lets the two notes fall on the
        // end of the upward glide.
        Tune(.05, "G5 C6", (f, at) => { s.Strike(Marimba, f, at, .4, .6); s.Strike(Tine, f * 2, at, .15, .8, .7); }, .04);
        s.Room(.18);
    }, -3);

    /// <summary>Something is gone: "poof".</summary>
    public static readonly SoundClip Vanish = WorldClip(s =>
    {
        // Appear turned round: noise and tone fall instead of rising, and the two notes come in
        // the opposite order.
        s.Noise(Glide.Of(1700, .14, 600), Hit(.004, .16), level: .3, wide: 1);
        s.Tone(Glide.Of(820, .09, 300), Hit(.004, .1), level: .45);
        Tune(.05, "C6 G5", (f, at) => s.Strike(Tine, f, at, .2, .6, .6));
        s.Room(.18);
    }, -5);

    // Weight: a tone that drops at once.
    private static void Thump(Strip s, double from, double to, double ring, double level, double at = 0) =>
        s.Tone(Glide.Of(from, .4 * ring, to), Hit(.0015, ring), at, level, .2);

    // Small pieces flying off, most of them at once.
    private static void Splinters(Strip s, double at, double during, int count, double low, double high, double level)
    {
        for (int i = 0; i < count; i++)
        {
            // The power crowds the pieces towards the start: a draw of .5 becomes about .35, so
            // half of them fall in the first third or so of the stretch.
            double when = at + during * Math.Pow(s.Between(0, 1), 1.5);
            // One piece in three is Block, the others Plank; of nine pieces that makes three and
            // six. Level, ring and side are drawn anew for each piece.
            s.Strike(i % 3 == 0 ? Block : Plank, s.Between(low, high), when, level * s.Between(.3, 1), s.Between(.4, .8), .65, s.Between(-.7, .7));
        }
    }

    // A drop or bubble: a sine that rises as it closes.
    private static void Drop(Strip s, double hertz, double at, double level) =>
        s.Tone(Glide.Of(hertz, .06, hertz * 1.7), Hit(.003, .075), at, level, .03, pan: s.Between(-.6, .6));
}
