namespace Quandrel.Art;

/// <summary>What rings when a thing is struck: its partials, how loud they are and how long they last.</summary>
/// <param name="Ratios">The partials as multiples of the note.</param>
/// <param name="Ring">Seconds that a partial at 500 Hz takes to fall by 60 dB.</param>
/// <param name="Damp">How much faster high partials die; 1 halves the ring with each octave.</param>
/// <param name="Knock">Noise of the contact itself.</param>
/// <param name="Split">Cents between the two halves of each partial: a slow shimmer, wide in stereo.</param>
internal sealed record Timbre(double[] Ratios, double[] Levels, double Ring, double Damp, double Knock = 0, double Split = 0)
{
    // Tuned, for melodies. The tine is a music box; the bell's third is major; one coin is a small major chord.
    public static readonly Timbre
        Marimba = new([1, 4, 9.9], [1, .24, .08], .75, .85, .14),
        Tine = new([1, 2, 6], [1, .12, .22], 1.1, .5, .05, 2),
        Bell = new([1, 2, 2.5, 3, 4, 5], [1, .5, .16, .22, .12, .06], 1.6, .6, .02, 4),
        Coin = new([1, 1.5, 2.5, 4], [1, .55, .22, .07], .9, .6, .05, 5),
        Glass = new([1, 2.32, 4.25], [1, .30, .10], 1.5, .5, .02, 4);

    // Untuned, for things. The block is hollow wood, the plank solid.
    public static readonly Timbre
        Block = new([1, 2.42, 3.9, 5.6], [1, .34, .14, .05], .12, .8, .22),
        Plank = new([1, 1.58, 2.24, 2.92, 3.76, 4.8], [1, .7, .5, .34, .2, .1], .11, .75, .35),
        Plastic = new([1, 1.94, 3.1], [1, .25, .08], .075, .7, .10),
        Steel = new([1, 1.51, 2.26, 3.2, 4.4], [1, .6, .45, .25, .12], .35, .6, .2, 6);
}
