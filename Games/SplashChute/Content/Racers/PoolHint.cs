namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Tells a new racer on his last stretch what waits at the end of the chute: a great leap.</summary>
internal static class PoolHint
{
    private const string Topic = "The pool below the chute";
    private const float Before = 130;

    public static SceneObject Build(Slider racer) => HintLine.While(() =>
    {
        if (racer.IsFinishing) Told.Note(Topic);
        bool isNear = racer.IsSliding && (1 - racer.GetCachedFollowerPercent()) * racer._follower.Spline!.Length < Before;
        return isNear && !Told.Knows(Topic) ? "Jump into the pool!" : "";
    });
}
