/*
 * Plays the appearing clip each time the hole is enabled and, once HoleReady has been called,
 * closes it at the player's step and destroys it 4 seconds later.
 */
using Quandrel.Runtime;

/// <summary>A hole that a pet has dug. It closes when the player steps in.</summary>
public sealed class PetHole : Component, ITriggerEnter
{
    public const string APPEAR = "Pet Hole Appear", DISAPPEAR = "Pet Hole Disappear";
    private const string PLAYER_TAG = "Player";
    private const float GoneAfter = 4;

    public required ClipPlayer anim;

    private bool _ready;

    public void HoleReady() => _ready = true;

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!_ready || other.Object.Tag != PLAYER_TAG) return;
        // Another step during those seconds would restart the clip and set a second timer.
        _ready = false;
        anim.Play(DISAPPEAR);
        Tweens.After(GoneAfter, Destroy).For(this);
    }

    protected override void OnEnabled() => anim.Play(APPEAR);

    private void Destroy() => Object.Destroy();
}
