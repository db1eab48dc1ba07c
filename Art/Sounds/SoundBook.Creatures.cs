/*
 * Builds the clips for eating, talking and animals. Bites and swallows are made of struck pieces
 * and gliding tones; the others go through Voice, which takes a string of vowels, a pitch Glide
 * and an Envelope. The last pitch point lies close to the end of the envelope, so a change to one
 * needs a change to the other.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Envelope;
using static Quandrel.Art.Strip;
using static Quandrel.Art.Timbre;

// Eaters, talkers and animals.
public static partial class SoundBook
{
    /// <summary>Three bites.</summary>
    public static readonly SoundClip Crunch = WorldClip(s =>
    {
        for (int bite = 0; bite < 3; bite++)
        {
            s.Strike(Block, s.Between(520, 640), bite * .09, .6, .7);
            // The pieces fall within 45 ms and bites come every 90 ms, which leaves a gap between
            // bites.
            Splinters(s, bite * .09, .045, 9, 700, 1600, .4);
        }
        s.Room(.08, .3);
    }, -3, takes: 3);

    /// <summary>A swallow.</summary>
    public static readonly SoundClip Gulp = WorldClip(s =>
    {
        s.Tone(Glide.Of(560, .07, 300), Hit(.005, .07, .03), level: .5, bright: .2);
        // Starts at .09 while the first tone, about .115 s long, is still fading, so the two join
        // into one swallow.
        s.Tone(Glide.Of(280, .06, 760), Hit(.005, .11), .09, .8, .2);
        s.Room(.08, .3);
    }, -2);

    /// <summary>Two syllables of chatter.</summary>
    public static readonly SoundClip Villager = WorldClip(s =>
    {
        // Two vowel strings, then the note for each. Take picks the entry, so takes below has to
        // match the number of entries.
        string[] words = ["ea ao G4 C5", "ie oa A4 G4", "oa ea E4 A4", "ao ie C5 A4"];
        var word = words[s.Take].Split(' ');
        for (int i = 0; i < 2; i++)
            Tune(0, word[2 + i], (f, at) =>
                s.Voice(word[i], Glide.Of(f * .93, .04, f, .11, f * .97), Swell(.02, .04, .05), at, .7, 1.35, .06), i * .12);
        s.Room(.12);
    }, -4, takes: 4);

    /// <summary>A dog.</summary>
    public static readonly SoundClip Bark = WorldClip(s =>
    {
        // A bark lasts .122 s and the next starts at .17, a little softer: .9, then .75.
        for (int i = 0; i < 2; i++) s.Voice("uau", Glide.Of(330, .035, 620, .11, 380), Swell(.012, .03, .08), i * .17, .9 - i * .15, 1.4, .12);
        s.Room(.15);
    }, -3);

    /// <summary>A cat.</summary>
    public static readonly SoundClip Meow = WorldClip(s =>
    {
        s.Voice("iaou", Glide.Of(520, .12, 760, .4, 480), Swell(.06, .16, .2), small: 1.5, breath: .05, bright: .75);
        s.Room(.15);
    }, -4);

    /// <summary>A boss, more plush than danger.</summary>
    public static readonly SoundClip Roar = WorldClip(s =>
    {
        s.Voice("uoaou", Glide.Of(165, .18, 262, .5, 208, .85, 139), Swell(.08, .35, .4), small: 1.15, breath: .06, growl: .7, bright: .85);
        s.Room(.25, .6);
    }, 1);
}
