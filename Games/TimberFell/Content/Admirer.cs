/*
 * Compares the mill's selling state with its own on each update and triggers an animation only
 * when they differ, so none is restarted every frame; without a mill it does nothing.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;

/// <summary>Is happy for as long as logs are sold.</summary>
public sealed class Admirer : Component
{
    public required Animator Moves { get; init; }

    private MillFeel? mill;
    private bool isHappy;

    protected override void OnStarted() => mill = Scenes.Find<MillFeel>();

    protected override void OnUpdate()
    {
        if (mill == null || mill.IsSelling == isHappy) return;
        isHappy = !isHappy;
        Moves.Trigger(isHappy ? "Happy" : "Idle");
    }
}
