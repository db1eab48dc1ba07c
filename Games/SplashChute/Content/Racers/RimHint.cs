namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Tells whoever has steered over the rim what has happened, until he has come back twice; and to steer, if he would miss it.</summary>
internal static class RimHint
{
    private const string Topic = "Over the rim", Again = "Over the rim again";
    private const float Near = 1.2f, Lasts = 2.2f;

    public static SceneObject Build(Slider racer, BackToChute back)
    {
        float aside = 0, until = 0;
        bool wasFlying = false;
        return HintLine.While(() =>
        {
            bool isOverRim = aside > Chute.HalfWidth - Near;
            if (racer.IsFlying && !wasFlying && isOverRim && !Told.Knows(Again)) until = Clock.Time + Lasts;
            if (wasFlying && racer.IsSliding && isOverRim) Told.Note(Told.Knows(Topic) ? Again : Topic);
            if (racer.IsSliding) aside = MathF.Abs(racer._character.LocalPosition.X);
            wasFlying = racer.IsFlying;
            return back.Goal == null ? "" : Clock.Time < until ? "Off the edge! Follow the arrow!"
                : back.Place == null || back.Landing.IsFound ? "" : "Steer back to the chute!";
        });
    }
}
