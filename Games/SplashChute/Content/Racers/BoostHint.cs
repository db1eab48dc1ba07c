/*
 * Builds a hint line whose text is asked for by a callback; an empty text means nothing to say.
 * The racer's SpeedChanged event ends it by noting the topic as known.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Tells whoever comes near a mat with arrows what it is for, until he has slid over one.</summary>
internal static class BoostHint
{
    private const string Topic = "Speed mats";
    private const float Far = 60;

    public static SceneObject Build(Slider racer)
    {
        List<SlideSpeedBoost>? mats = null;
        racer.SpeedChanged += isFaster =>
        {
            if (isFaster) Told.Note(Topic);
        };
        return HintLine.While(() =>
        {
            if (!racer.IsSliding || Told.Knows(Topic)) return "";
            // Searched when he first slides, then kept: mats added later wouldn't be found.
            mats ??= Scenes.FindAll<SlideSpeedBoost>();
            return mats.Exists(IsAhead) ? "Purple mats make you fast!" : "";
        });

        bool IsAhead(SlideSpeedBoost mat)
        {
            if (mat == null || !mat.Object.IsActive) return false;
            var way = mat.Transform.Position - racer.CharacterWorldPosition;
            // A positive dot product leaves out mats he has already passed.
            return way.Length() < Far && Vector3.Dot(way, racer.Heading) > 0;
        }
    }
}
