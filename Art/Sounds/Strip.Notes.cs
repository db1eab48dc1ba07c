namespace Quandrel.Art;

internal sealed partial class Strip
{
    // Notes of C major, such as G(5).
    public static double C(int octave) => 261.6256 * Math.Pow(2, octave - 4);
    public static double D(int octave) => C(octave) * 1.122462;
    public static double E(int octave) => C(octave) * 1.259921;
    public static double F(int octave) => C(octave) * 1.334840;
    public static double G(int octave) => C(octave) * 1.498307;
    public static double A(int octave) => C(octave) * 1.681793;

    /// <summary>Plays a line such as "C5 E5 G5 . C6+E6": one note, rest or chord every <paramref name="step"/> seconds.</summary>
    public static void Tune(double step, string notes, Action<double, double> play, double at = 0)
    {
        foreach (string slot in notes.Split(' '))
        {
            if (slot != ".")
                foreach (string note in slot.Split('+')) play(Hertz(note), at);
            at += step;
        }
    }

    /// <summary>
    /// A note for rising streaks: octaves side by side, those near <paramref name="middle"/> loudest. While the scale climbs
    /// an octave, the middle climbs only a part of one: the tune always goes up and never gets shrill.
    /// </summary>
    public void Climb(double note, double middle, Action<double, double> play, double reach = .8, double rise = .33)
    {
        middle *= Math.Pow(transpose, rise);
        for (int octave = -4; octave <= 2; octave++)
        {
            double hertz = note * Math.Pow(2, octave), far = Math.Log2(hertz * transpose / middle) / reach;
            if (far * far < 6) play(hertz, Math.Exp(-.5 * far * far));
        }
    }

    private static double Hertz(string note)
    {
        int octave = note[1] - '0';
        return note[0] switch
        {
            'C' => C(octave),
            'D' => D(octave),
            'E' => E(octave),
            'F' => F(octave),
            'G' => G(octave),
            'A' => A(octave),
            _ => throw new ArgumentException($"\"{note}\" is no note of the scale.", nameof(note)),
        };
    }
}
