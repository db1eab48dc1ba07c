namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Tells whoever keeps sliding beside the stream, and over no mats, what he misses there; not more often than it helps.</summary>
internal static class StreamHint
{
    private const float Stream = 1.8f, Patience = 2.5f, Lasts = 3;
    private const int Most = 2;

    public static SceneObject Build(Slider racer)
    {
        float aside = 0, until = 0;
        int told = 0;
        racer.SpeedChanged += isFaster =>
        {
            if (isFaster) aside = 0;
        };
        return HintLine.While(() =>
        {
            aside = racer.IsSliding && MathF.Abs(racer._character.LocalPosition.X) > Stream ? aside + Clock.Delta : 0;
            if (aside > Patience && told < Most && Clock.Time > until)
            {
                until = Clock.Time + Lasts;
                aside = -Lasts;
                told++;
            }

            return racer.IsSliding && Clock.Time < until ? "The middle is fastest!" : "";
        });
    }
}
