namespace Quandrel.Runtime;

/// <summary>
/// A short sound made in code: stereo, interleaved, rendered anew for each who asks. Several takes keep what is heard often from
/// sounding mechanical; a clip that is meant to climb has a rendering for every few semitones.
/// </summary>
public sealed class SoundClip
{
    /// <summary>Samples a second on each side.</summary>
    public const int Rate = 48000;

    /// <summary>Semitones between two renderings of a rising clip.</summary>
    public const int Stride = 4;

    private const float LowestBend = .5f, HighestBend = 2;      // beyond an octave a clip turns into a click or a groan

    private readonly Func<int, int, float[]> render;
    private float seconds;

    /// <param name="rising">How many semitones it is meant to climb in a streak.</param>
    /// <param name="render">Makes the samples of a take and step; may be called on any thread.</param>
    public SoundClip(string name, int takes, int rising, Func<int, int, float[]> render)
    {
        this.render = render;
        (Name, Takes, Steps) = (name, takes, 1 + (rising + Stride - 1) / Stride);
    }

    public string Name { get; }
    public int Takes { get; }
    public int Steps { get; }

    /// <summary>How long it sounds at its own pitch.</summary>
    public float Seconds
    {
        get
        {
            if (seconds == 0) Render();
            return seconds;
        }
    }

    /// <summary>Takes some milliseconds, on any thread. The samples belong to the caller.</summary>
    public float[] Render(int take = 0, int step = 0)
    {
        var samples = render(take, step);
        if (take == 0 && step == 0) seconds = samples.Length / (2f * Rate);
        return samples;
    }

    /// <summary>The rendering nearest to a pitch factor.</summary>
    public int StepFor(float pitch) =>
        pitch > 1 ? (int)MathF.Min(MathF.Round(12f / Stride * MathF.Log2(pitch)), Steps - 1) : 0;

    /// <summary>How much faster a rendering has to be played to reach a pitch, held within an octave either way.</summary>
    public static float BendFor(float pitch, int step) =>
        pitch > 0 ? Math.Clamp(pitch * MathF.Pow(2, -step * Stride / 12f), LowestBend, HighestBend) : LowestBend;

    public override string ToString() => Name;
}
