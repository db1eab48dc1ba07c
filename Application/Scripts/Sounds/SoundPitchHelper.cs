namespace Quandrel.Application.Sounds;

/// <summary>Musical steps as pitch factors, for streaks that climb.</summary>
public static class SoundPitchHelper
{
    private static readonly int[] MAJOR_SCALE = [2, 2, 1, 2, 2, 2, 1];
    private static readonly int[] MINOR_SCALE = [2, 1, 2, 2, 1, 2, 2];

    /// <summary>Which steps a scale takes.</summary>
    public enum Scale
    {
        Major = 0,
        Minor = 1,
    }

    public static float GetTonePitch(int halfTonesDelta) => MathF.Pow(2, halfTonesDelta / 12f);

    /// <summary>The factor of so many steps up or down the scale.</summary>
    public static float GetMusicalScalePitch(Scale scale, int delta)
    {
        int[] steps = GetScaleSteps(scale);
        var (octaves, index) = Math.DivRem(delta, steps.Length);
        int semitones = octaves * 12;
        for (int i = 0; i < Math.Abs(index); i++) semitones += index > 0 ? steps[i] : -steps[^(i + 1)];
        return GetTonePitch(semitones);
    }

    public static int[] GetScaleSteps(Scale scale) => scale == Scale.Major ? MAJOR_SCALE : MINOR_SCALE;
}
