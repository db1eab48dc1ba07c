/*
 * Polls its land each frame until that is unlocked, then switches itself off and hides the plants:
 * at once if the land was never seen locked, otherwise with an effect and a staggered shrinking.
 */
namespace Quandrel.OlderHome;

using Quandrel.Runtime;
using global::Home;

/// <summary>Wild plants on land that nobody owns. Once it is bought they go, one after the other.</summary>
internal sealed class Overgrown : Component
{
    private const float Pause = .025f, Seconds = .3f;

    private bool wasWild;

    public required GroundSegment Land { get; init; }

    protected override void OnUpdate()
    {
        if (!Land.unlocked)
        {
            wasWild = true;
            return;
        }

        Enabled = false;
        if (!wasWild)
        {
            Object.SetActive(false);
            return;
        }

        HomeEffects.Bought.Create(Transform.Position, System.Numerics.Quaternion.Identity);
        for (int i = 0; i < Object.Children.Count; i++) Object.Children[i].Transform.TweenScale(0, Seconds).Delay(i * Pause).Ease(Ease.InBack);
        // With 4 children the last shrink starts at .075 s and ends at .375 s; hiding waits .4 s,
        // so none is cut off.
        Tweens.After(Object.Children.Count * Pause + Seconds, () => Object.SetActive(false)).For(this);
    }
}
