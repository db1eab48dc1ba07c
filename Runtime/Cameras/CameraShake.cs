/*
 * Keeps a list of running jolts, each a fading sine wave, which CameraSystem ages with Advance and
 * then sums into a copy of the pose with Apply.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Jolts of the picture that die away. They move only what is seen, never a camera.</summary>
internal sealed class CameraShake
{
    private const float SwingsPerSecond = 11, DegreesPerUnit = 1.5f;

    private readonly List<(Vector3 By, float Seconds, float Time)> jolts = [];

    public void Add(Vector3 by, float seconds)
    {
        // A jolt without length is dropped, so Apply never divides by zero seconds.
        if (seconds > 0) jolts.Add((by, seconds, 0));
    }

    public void Advance(float seconds)
    {
        // Runs backwards, so that RemoveAt shifts only entries that have already been aged.
        for (int i = jolts.Count - 1; i >= 0; i--)
        {
            var jolt = jolts[i] with { Time = jolts[i].Time + seconds };
            if (jolt.Time >= jolt.Seconds) jolts.RemoveAt(i);
            else jolts[i] = jolt;
        }
    }

    public CameraPose Apply(in CameraPose pose)
    {
        if (jolts.Count == 0) return pose;
        var by = Vector3.Zero;
        float roll = 0;
        foreach (var (strength, seconds, time) in jolts)
        {
            // The fade is squared: halfway through, left is 0.5 and the swing has a quarter of its
            // strength.
            float left = 1 - time / seconds, swing = MathF.Sin(time * SwingsPerSecond * MathF.Tau) * left * left;
            by += strength * swing;
            roll += strength.Length() * DegreesPerUnit * left * left * MathF.Sin(time * SwingsPerSecond * MathF.Tau * 0.8f);
        }

        return pose with { Position = pose.Position + by, Rotation = pose.Rotation * Angles3.ToRotation(0, 0, roll) };
    }
}
