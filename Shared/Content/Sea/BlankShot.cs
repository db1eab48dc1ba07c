namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A cannon ball for the eye alone: it meets nobody on its way, and is gone where it lands.</summary>
public static class BlankShot
{
    private const float Volume = .3f;

    /// <param name="ball">What is seen of it.</param>
    /// <param name="height">Of its arc.</param>
    public static void Throw(SceneObject ball, Vector3 from, Vector3 to, float height, float seconds, Action lands)
    {
        var shot = new SceneObject("Blank Shot", from) { ball, SeaEffects.Heard(SoundBook.Cannon, Volume) };
        Scenes.Active.Add(shot);
        shot.Transform.TweenJump(to, height, seconds).OnComplete(() =>
        {
            lands();
            shot.Destroy();
        });
    }
}
