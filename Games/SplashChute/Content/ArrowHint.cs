namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Tells a new racer that the mats and ramps in the chute are there for him, until he has found out.</summary>
internal static class ArrowHint
{
    private const string Topic = "Arrows in the chute";
    private const float From = 1.5f, To = 9;

    public static SceneObject Build(Slider racer)
    {
        float slides = 0;
        racer.SpeedChanged += static isFaster =>
        {
            if (isFaster) Told.Note(Topic);
        };
        return HintLine.While(() =>
        {
            if (racer.IsSliding) slides += Clock.Delta;
            return racer.IsSliding && slides is > From and < To && !Told.Knows(Topic) ? "Slide over the arrows!" : "";
        });
    }
}
