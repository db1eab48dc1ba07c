/*
 * Builds the clips for coins, prizes, wins and losses out of short tunes, chords and single
 * strikes. Tune calls back with a pitch and a time for the notes in a string, and the recipes turn
 * these into strikes or tones, often using the time for level or side as well. Chord, Bass and
 * Glitter make up the larger fanfares, and Wobble and Opens are the two halves of the chest,
 * placed by a start time. Room comes last in each recipe, after the layers.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Everything won or lost. C major pentatonic (F only in the bass) on a grid of 50 ms, so that whatever overlaps agrees.
public static partial class SoundBook
{
    /// <summary>
    /// Seconds. Tunes that name it stretch with it, but chords, basses and glitter are placed in
    /// plain seconds, so a new value would pull them apart.
    /// </summary>
    private const double Beat = .1;

    /// <summary>One coin picked up: lands on the counter and tips over once.</summary>
    public static readonly SoundClip Coin = RewardClip(s =>
    {
        s.Climb(C(7), 1900, (f, level) =>
        {
            // Timbre has to be spelled out, since a bare Coin inside this class is the clip and
            // not the timbre.
            s.Strike(Timbre.Coin, f, level: level * .6, hard: .7, pan: -.1);
            // The tip over: 60 ms later, seven semitones higher, at a third of the level and on
            // the other side.
            s.Strike(Timbre.Coin, f * 1.4983, at: .06, level: level * .2, ring: .8, hard: .7, pan: .2);
            s.Strike(Block, f / 4, level: level * .25);
        }, .45, rise: .15);
        s.Room(.2);
    }, -4, rising: 24);

    /// <summary>Money flows out; play it again every 60 ms.</summary>
    public static readonly SoundClip Pay = RewardClip(s =>
    {
        s.Climb(G(6), 1600, (f, level) =>
        {
            s.Strike(Timbre.Coin, f, level: level * .5, ring: .35, hard: .7);
            s.Strike(Plastic, f / 2, level: level * .5);
        }, .45, rise: .15);
        s.Room(.12, .3);
    }, -8, rising: 24);

    /// <summary>A heap of coins at once.</summary>
    public static readonly SoundClip Coins = RewardClip(s =>
    {
        // Counts the notes across the callbacks. It lives inside the recipe, so each rendering
        // starts from 0.
        int i = 0;
        Tune(Beat / 2, "C6 G6 E6 A6 D6 G6 E6 C7 A6 G6 E6 A6 G6 C7", (f, at) =>
        {
            at += s.Between(0, .016);
            // Reads i before the next line raises it: the first of the 14 coins gets .3, the last
            // .56.
            s.Strike(Timbre.Coin, f, at, .3 + .02 * i, .6, .75, s.Between(-.6, .6));
            // Every third coin, beginning with the first, also knocks on wood, an octave lower and
            // at the same shifted time.
            if (i++ % 3 == 0) s.Strike(Block, f / 2, at, .2);
        });
        s.Room(.25);
    }, -1);

    /// <summary>A gem.</summary>
    public static readonly SoundClip Gem = RewardClip(s =>
    {
        s.Strike(Block, A(5), level: .25);
        // The time sets the side: 0, .05 and .1 s become -.4, 0 and .4, a sweep from left to
        // right.
        Tune(Beat / 2, "E6 A6 C7", (f, at) => s.Strike(Glass, f, at, .45, .6, .6, at * 8 - .4));
        s.Strike(Tine, C(6), at: .1, level: .3, hard: .6);
        s.Room(.3, .6);
    }, -2);

    /// <summary>A star, a step of experience.</summary>
    public static readonly SoundClip Star = RewardClip(s =>
    {
        s.Climb(C(6), 1050, (f, level) =>
        {
            s.Tone(Glide.Of(f / 2, .045, f), Hit(.003, .11), level: level * .5);
            s.Strike(Tine, f, at: .02, level: level * .6, ring: .7, hard: .6);
        }, .5);
        s.Room(.2);
    }, -3, rising: 24);

    /// <summary>The next level.</summary>
    public static readonly SoundClip LevelUp = RewardClip(s =>
    {
        // Louder with each note, from .35 to .5, leading into the chord at .2.
        Tune(Beat / 2, "G4 C5 D5 E5", (f, at) => s.Strike(Marimba, f, at, .35 + at, .7, .5));
        Chord(s, .2, "G4 D5 G5", .7, .5);
        Chord(s, .4, "C5 E5 G5 C6 E6", 1, 1.3);
        Bass(s, .2, G(3), .25);
        Bass(s, .4, C(3), .9);
        Glitter(s, .5, "G6 C7 E7 G7 C7 E7", .2);
        s.Room(.35, .7);
    });

    /// <summary>A chest wants to be opened.</summary>
    public static readonly SoundClip ChestWobble = RewardClip(s =>
    {
        Wobble(s, 0);
        s.Room(.18);
    }, -4);

    /// <summary>The whole way of a chest: it lands, cannot wait, and opens 1.2 seconds after the start.</summary>
    public static readonly SoundClip ChestOpening = RewardClip(s =>
    {
        // The fall through the air peaks at .24 and ends at .3, so the landing at .28 covers its
        // end.
        s.Noise(Glide.Of(1500, .28, 400), Swell(.24, 0, .06), level: .12, wide: .6);
        s.Strike(Plank, C(3), .28, 1.1);
        s.Strike(Block, C(4), .28, .6);
        s.Strike(Timbre.Coin, E(6), .3, .12, .5, .6, .3);
        s.Strike(Plank, E(3), .48, .5);
        Wobble(s, .62);
        // Opens lets the lid land .3 s after its start, so .9 gives the 1.2 s of the summary. The
        // last knock of Wobble, at .92, overlaps the latch.
        Opens(s, .9);
        s.Room(.35, .7);
    });

    /// <summary>A prize turns over.</summary>
    public static readonly SoundClip Reveal = RewardClip(s =>
    {
        // Swells until .13, just before the main chord at .15 shows the prize.
        s.Noise(Glide.Of(500, .15, 1900), Swell(.13, 0, .08), level: .16, wide: .8);
        Chord(s, .05, "G4 D5", .45, .4);
        Chord(s, .15, "C5 E5 G5 C6", 1, 1.2);
        Bass(s, .15, C(3), .6);
        Glitter(s, .25, "E7 G7 C7", .18);
        s.Room(.35, .7);
    });

    /// <summary>A padlock, then joy.</summary>
    public static readonly SoundClip Unlock = RewardClip(s =>
    {
        s.Strike(Steel, A(5), level: .22, ring: .3, hard: .7);
        s.Strike(Block, D(5), level: .6, hard: .6);
        s.Strike(Steel, D(6), at: .1, level: .2, ring: .4, hard: .7);
        s.Strike(Block, A(5), at: .1, level: .6, hard: .6);
        // The two turns of the lock at 0 and .1 set the pace, and the chords follow at .2 and .3.
        Chord(s, .2, "G4 D5 G5", .5, .4);
        Chord(s, .3, "C5 E5 G5 C6", .9, 1.1);
        Glitter(s, .4, "G6 C7 E7", .18);
        s.Room(.3, .65);
    });

    /// <summary>A level won: fourth, fifth, home.</summary>
    public static readonly SoundClip Victory = RewardClip(s =>
    {
        Chord(s, 0, "A4 C5 A5 C6", .65, .7);
        Chord(s, .3, "G4 D5 G5 D6", .7, .5);
        Chord(s, .5, "G4 D5 G5 D6", .45, .4);
        Chord(s, .6, "C5 E5 G5 C6 E6", 1, 1.7);
        Bass(s, 0, F(3), .4);
        Bass(s, .3, G(3), .35);
        Bass(s, .6, C(3), 1.1);
        // A dot is a rest. Block therefore strikes at 0, .3, .5 and .6, exactly where the four
        // chords start; keep both in step.
        Tune(Beat, "C6 . . C6 . G5 C6", (f, at) => s.Strike(Block, f, at, .3, hard: .6, pan: -.3));
        // Runs up from .75 to 1.0 while the last chord rings, and hands over to Glitter at 1.1.
        Tune(Beat / 2, "C6 D6 E6 G6 A6 C7", (f, at) => s.Strike(Tine, f, at, .3, 1.2, .55, at - 1), .75);
        Glitter(s, 1.1, "G7 E7 C7 G7 E7", .15);
        s.Room(.38, .8);
    });

    /// <summary>A task done, a small win.</summary>
    public static readonly SoundClip Success = RewardClip(s =>
    {
        Chord(s, 0, "E5 G5", .6, .5);
        Chord(s, .1, "G5 C6", .8, .8);
        s.Room(.25);
    }, -2);

    /// <summary>"Aww", try again.</summary>
    public static readonly SoundClip Fail = RewardClip(s =>
    {
        // The two notes fall at 0 and .15; the long G4 below follows at .3 as the third step down.
        Tune(Beat * 1.5, "C5 A4", (f, at) =>
        {
            s.Tone(Glide.Of(f * .97, .03, f, .14, f * .96), Hit(.012, .22, .06), at, .5, .5, hollow: true);
            s.Strike(Marimba, f, at, .4, .7, .4);
        });
        // Two points of the same value hold the pitch: G4 stays for .12 s, then sinks to E4 by .5.
        s.Tone(Glide.Of(G(4), .12, G(4), .5, E(4)), Hit(.012, .35, .22), .3, .5, bright: .5, hollow: true, vibrato: .3);
        s.Strike(Marimba, G(4), .3, .4, 1, .4);
        s.Room(.25);
    }, -3);

    /// <summary>The run has ended.</summary>
    public static readonly SoundClip GameOver = RewardClip(s =>
    {
        Tune(Beat * 2, "C6+E5 A5+C5 G5+C5", (f, at) =>
        {
            s.Strike(Marimba, f, at, .5, 1.2, .45);
            s.Tone(f / 2, Hit(.015, .4, .05), at, .12, .3, hollow: true);
        });
        Chord(s, .65, "C4 G4 C5 E5", .6, 1.6);
        // The rest leaves .4 empty, so C3 comes at .6, just ahead of the closing chord at .65.
        Tune(Beat * 2, "A3 F3 . C3", (f, at) => Bass(s, at, f, .5));
        s.Room(.35, .8);
    }, -2);

    /// <summary>Upgrades and wins; play it on top of another clip.</summary>
    public static readonly SoundClip Confetti = RewardClip(s =>
    {
        s.Tone(Glide.Of(900, .04, 300), Hit(.001, .08), level: .7);
        s.Strike(Plastic, G(5), level: .5);
        // The power gathers the ticks early: a draw of .5 lands at about .22 s, although the last
        // may come at .59.
        for (int i = 0; i < 22; i++)   // paper ticks, thinning out
            s.Strike(Block, s.Between(1300, 3200), .04 + .55 * Math.Pow(s.Between(0, 1), 1.6), s.Between(.04, .13), .5, .5, s.Between(-.9, .9));
        // Starting at .05, the four notes move from -.4 on the left to .8 on the right.
        Tune(Beat / 2, "C6 E6 G6 C7", (f, at) => s.Strike(Tine, f, at, .12, .8, .5, at * 8 - .8), .05);
        s.Room(.25);
    }, -4);

    /// <summary>
    /// Four knocks, 100 ms apart, that rock from side to side; from is the time of the first.
    /// </summary>
    private static void Wobble(Strip s, double from)
    {
        foreach (var (at, note, level) in new[] { (0.0, E(4), .8), (.1, G(4), .6), (.2, E(4), .9), (.3, G(4), .5) })
        {
            // 350 lies between E4, about 330 Hz, and G4, about 392 Hz, so the low knocks go left
            // and the high ones right. Other notes may need another limit.
            s.Strike(Plank, note, from + at, level, pan: note > 350 ? .3 : -.3);
            s.Strike(Block, note * 2, from + at, level * .5, hard: .4);
            s.Strike(Timbre.Coin, E(6), from + at + .02, level * .1, .5, .6, .4);
        }
    }

    /// <summary>
    /// Latch at from, a creak from .06 to .32 s later, and the lid at .3. The run up starts with
    /// the lid and ends at .6, so the chord at .65 closes it. Callers that need the lid at a
    /// certain time have to start .3 s earlier.
    /// </summary>
    private static void Opens(Strip s, double from)
    {
        s.Strike(Steel, A(5), from, .2, .4, .7);
        s.Strike(Block, A(4), from + .02, .7, hard: .6);
        s.Tone(Glide.Of(300, .2, 520, .3, 480), Swell(.06, .08, .12), at: from + .06, level: .14, bright: .55, hollow: true);
        s.Strike(Plank, C(4), from + .3, .7);
        s.Strike(Block, C(5), from + .3, .5);
        // Subtracting from keeps the sweep the same wherever the chest is placed: -.15 at the
        // first note, .15 at the last.
        Tune(Beat / 2, "C5 E5 G5 A5 C6 E6 G6", (f, at) => s.Strike(Tine, f, at, .4, 1.2, .55, at - from - .45), from + .3);
        Chord(s, from + .65, "C5 G5 C6", .5, 1.2);
        Glitter(s, from + .7, "E7 C7 G7 E7 C7", .15);
    }

    // Marimba for the wood, a music box for the shine, a soft hum that holds the notes together.
    private static void Chord(Strip s, double at, string notes, double level, double ring)
    {
        // Notes have to be listed from low to high, since the last is taken for the tune and the
        // roll follows this order.
        var keys = notes.Split(' ');
        double roll = 0;
        foreach (var key in keys)
            Tune(0, key, (f, t) =>
            {
                // Dividing by the root keeps chords of any size about equally strong. Four notes
                // at level 1 give .65 for the top and .45 for each of the others.
                double each = level / Math.Sqrt(keys.Length) * (key == keys[^1] ? 1.3 : .9);   // the top note is the tune
                // Each 8 ms of roll also moves the note .16 to the right, starting at -.4, while
                // Tine mirrors it from the other side.
                s.Strike(Marimba, f, t + roll, each, 1.1 * ring, .65, roll * 20 - .4);
                s.Strike(Tine, f * 2, t + roll, each * .25, ring, .75, .4 - roll * 20);
                s.Tone(f, Hit(.02, .9 * ring, .1 * ring), t + roll, each * .16, bright: .3, thick: 9, vibrato: .08);
                roll += .008;   // a hand is never quite together
            }, at);
    }

    /// <summary>
    /// Starts about a semitone sharp and settles within 20 ms, which gives the note an edge. Its
    /// brightness glides too, from .6 to .3 in .15 s.
    /// </summary>
    private static void Bass(Strip s, double at, double note, double ring) =>
        s.Tone(Glide.Of(note * 1.06, .02, note), Hit(.004, ring), at, .55, Glide.Of(.6, .15, .3));

    /// <summary>
    /// Notes are 50 ms apart and come up to 20 ms late, so they sound loose but keep their order.
    /// </summary>
    private static void Glitter(Strip s, double at, string notes, double level) =>
        Tune(.05, notes, (f, t) => s.Strike(Tine, f, t + s.Between(0, .02), level * s.Between(.5, 1), 1.3, .85, s.Between(-.9, .9)), at);
}
