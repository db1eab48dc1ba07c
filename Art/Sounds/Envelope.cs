namespace Quandrel.Art;

/// <summary>How loud over time: a quick rise, then a ring that dies away (a hit), or a rounded hill (a swell).</summary>
internal readonly record struct Envelope(double Rise, double Hold, double Fall, bool IsRound)
{
    private const double Tail = 1.15;                           // a ring goes on a little after it has fallen by 60 dB

    public double Length => Rise + Hold + Fall * (IsRound ? 1 : Tail);

    public static Envelope Hit(double rise, double ring, double hold = 0) => new(rise, hold, ring, false);

    public static Envelope Swell(double rise, double hold, double fall) => new(rise, hold, fall, true);

    public float At(double time)
    {
        if (time < Rise) return (float)(.5 - .5 * Math.Cos(Math.PI * time / Rise));
        time -= Rise + Hold;
        if (time <= 0) return 1;
        if (IsRound) return time < Fall ? (float)(.5 + .5 * Math.Cos(Math.PI * time / Fall)) : 0;
        return (float)Math.Exp(-6.9 * time / Fall);
    }
}
