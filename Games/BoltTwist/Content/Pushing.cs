namespace Quandrel.BoltTwist.Content;

using Quandrel.Runtime;

/// <summary>Those behind the boards throw themselves against them again and again, and all that is nailed there gives way a little.</summary>
internal static class Pushing
{
    private const float Period = 1.5f, Seconds = .8f, Beats = 3;

    /// <summary>From 0 at rest to 1 and back, dying away, the same for all of them.</summary>
    public static float Now
    {
        get
        {
            float time = Clock.Time % Period / Seconds;
            return time >= 1 ? 0 : MathF.Abs(MathF.Sin(time * Beats * MathF.PI)) * (1 - time);
        }
    }

    /// <summary>So that neighbours don't shake alike.</summary>
    public static float Aside(float number) => Now * MathF.Sin(Clock.Time * 31 + number * 2.3f);
}
