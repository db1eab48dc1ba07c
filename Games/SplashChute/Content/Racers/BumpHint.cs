namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Tells whoever comes near a rival how one knocks others out, until he has done it; with pauses, as there is more to be told in a first race.
/// </summary>
internal static class BumpHint
{
    private const string Topic = "Knocking out";
    private const float Near = 7, Longest = 10, Explains = 2.5f, AtOnce = 3, Pause = 5;

    public static SceneObject Build(Slider racer)
    {
        float told = 0, saying = 0, pausesUntil = -1, explainedUntil = 0;
        racer.Bumped += other =>
        {
            if (other.CurrentRaceProgress > racer.CurrentRaceProgress) explainedUntil = Clock.Time + Explains;
        };
        List<Slider>? rivals = null;
        return HintLine.While(() =>
        {
            if (told > Longest || Told.Knows(Topic)) return "";
            if (racer.KillCount.CurrentValue > 0) Told.Note(Topic);
            if (pausesUntil < 0 && racer.IsSliding) pausesUntil = Clock.Time + Pause;       // first he learns to steer
            rivals ??= Scenes.FindAll<Slider>().FindAll(other => other != racer);
            if (!racer.IsSliding || Clock.Time < pausesUntil || !rivals.Exists(IsNear)) return "";
            told += Clock.Delta;
            saying += Clock.Delta;
            if (saying > AtOnce) (saying, pausesUntil) = (0, Clock.Time + Pause);
            return Clock.Time < explainedUntil ? "Draw level, then bump!" : "Bump them from the side!";
        });

        bool IsNear(Slider rival) =>
            rival != null && rival.IsSliding && !rival.IsKnockedOut
            && Vector3.Distance(rival._character.Position, racer._character.Position) < Near;
    }
}
