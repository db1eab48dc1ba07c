/*
 * Counts a timer down by the frame time and triggers the animator's wave when it runs out.
 */
namespace Quandrel.GameSelection.Content;

using Quandrel.Runtime;

/// <summary>Greets whoever looks, now and then.</summary>
public sealed class Waver : Component
{
    private const float First = 0.8f, Pause = 5.5f;

    private float next = First;

    protected override void OnUpdate()
    {
        next -= Clock.Delta;
        if (next > 0) return;
        // A throw of 2 gives 7.5 seconds.
        next = Pause + Dice.Range(0, 3);
        Get<Animator>()?.Trigger("Wave");
    }
}
