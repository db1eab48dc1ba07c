namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Bright dots that burst out of an element, fall and shrink away: for everything on a screen that succeeds.</summary>
public sealed class SparksFace : Graphic
{
    private const int Most = 256;
    private const float Life = 0.9f, LifeSpread = 0.35f, Fall = 900, Drag = 2.2f;

    private static readonly Rgba[] Colours = [Theme.Treat.Top, Theme.Treat.Bottom, 0xFFFFFF, Theme.Way.Top, Theme.Go.Top, Theme.Stop.Top];

    private readonly Spark[] sparks = new Spark[Most];
    private int count;

    private readonly record struct Spark(float Start, float Life, float Angle, float Speed, float Size, int Colour);

    /// <summary>Emitted each time the object is switched on.</summary>
    public int Burst { get; set; }

    /// <summary>How fast the quickest leave, in units a second.</summary>
    public float Speed { get; set; } = 1300;

    public float Size { get; set; } = 26;

    /// <summary>The latest replace the oldest.</summary>
    public void Emit(int number)
    {
        for (int i = 0; i < Math.Min(number, Most); i++)
        {
            float chance = Chance(count, 1), quick = 0.25f + 0.75f * Chance(count, 2);
            float life = Life * (1 + LifeSpread * (2 * chance - 1)), angle = MathF.Tau * Chance(count, 3);
            sparks[count % Most] = new(Clock.Time, life, angle, Speed * quick, Size * (0.5f + chance), count % Colours.Length);
            count++;
        }
    }

    protected override void OnEnabled() => Emit(Burst);

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float now = Clock.Time;
        for (int i = 0; i < Math.Min(count, Most); i++)
        {
            ref readonly var spark = ref sparks[i];
            float age = now - spark.Start, left = 1 - age / spark.Life;
            if (left <= 0) continue;
            var (sine, cosine) = MathF.SinCos(spark.Angle);
            float way = spark.Speed * (1 - MathF.Exp(-Drag * age)) / Drag, size = spark.Size * MathF.Min(1, left * 2.5f);
            var at = new Vector2(box.X + cosine * way, box.Y + sine * way + Fall * age * age / 2);
            batch.Fill(new Box(at.X, at.Y, size, size), size / 2, Colours[spark.Colour]);
        }
    }

    /// <summary>Its own numbers: what flies about must not change what the game draws by lot.</summary>
    private static float Chance(int number, int salt)
    {
        uint mix = (uint)number * 2654435761 + (uint)salt * 40503 * 65537;
        mix = (mix ^ (mix >> 15)) * 2246822519;
        return (mix ^ (mix >> 13)) % 10007 / 10007f;
    }
}
