namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Tells whoever has steered over the rim for the first time why he flies straight on while the chute turns away below him.</summary>
internal static class RimHint
{
    private const string Topic = "Over the rim";
    private const float Near = 1.2f, Lasts = 2.2f;

    public static SceneObject Build(Slider racer, BackToChute back)
    {
        float aside = 0, until = 0;
        bool wasFlying = false;
        return HintLine.While(() =>
        {
            if (racer.IsFlying && !wasFlying && aside > Chute.HalfWidth - Near && Told.Note(Topic)) until = Clock.Time + Lasts;
            if (racer.IsSliding) aside = MathF.Abs(racer._character.LocalPosition.X);
            wasFlying = racer.IsFlying;
            return Clock.Time < until && back.Place == null ? "Over the rim: you fly!" : "";
        });
    }
}
