namespace Slide;

using Quandrel.Runtime;

/// <summary>The goal: the player who comes here dives into the pool.</summary>
public sealed class EndCollider : Component, ITriggerEnter
{
    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.TryGet<SlidePlayerController>(out var player)) player.FinalJump();
    }
}
