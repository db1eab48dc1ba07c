/*
 * Drives the animator of the skin now worn, and plays the way into a game. Switch and AnimJump go
 * through _instantiatedCharacter, so without a skin they do nothing. The states set through Switch
 * outlive a change of skin, as InstantiateSkin copies them.
 */
namespace Quandrel.Shared.PlayerCharacter;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How the character moves, as its animator is told by name.</summary>
public sealed partial class PlayerCharacterVisuals
{
    private const string ANIM_BOOL_MOVING = "moving", ANIM_TRIGGER_JUMP = "Jump", ANIM_BOOL_SITTING = "Sitting", ANIM_BOOL_LAYING = "Laying";
    private const float EntrySeconds = 0.3f, LeastLengthSquared = 1e-10f;
    /// <summary>
    /// A new lasting state has to be listed here, or the next skin starts without it; the jump is a
    /// trigger and is not copied.
    /// </summary>
    private static readonly string[] States = [ANIM_BOOL_MOVING, ANIM_BOOL_SITTING, ANIM_BOOL_LAYING];
    private static readonly Vector3 UsualEntry = new(0, 1, 2);

    public void AnimMove() => Switch(ANIM_BOOL_MOVING, true);

    public void AnimStopMove() => Switch(ANIM_BOOL_MOVING, false);

    public void AnimJump()
    {
        foreach (var (_, animator) in _instantiatedCharacter) animator.Trigger(ANIM_TRIGGER_JUMP);
    }

    public void AnimStartSitting() => Switch(ANIM_BOOL_SITTING, true);

    public void AnimStopSitting() => Switch(ANIM_BOOL_SITTING, false);

    public void AnimStartLayingDown() => Switch(ANIM_BOOL_LAYING, true);

    public void AnimStopLayingDown() => Switch(ANIM_BOOL_LAYING, false);

    /// <summary>The character shrinks into a whirl that is drawn to the game. It does not come back: the scene is left.</summary>
    public void AnimGoIntoGame(Vector3 gamePosition)
    {
        // A position within 0.00001 of the origin counts as none given: a character at (3, 0, 4)
        // then gets its entry at (3, 1, 6).
        var entry = gamePosition.LengthSquared() < LeastLengthSquared ? Transform.Position + UsualEntry : gamePosition;
        if (_particleAttractor != null)
        {
            _particleAttractor.SetActive(true);
            // Without a parent it stays at the entry instead of moving with the character.
            _particleAttractor.SetParent(null);
            (_particleAttractor.Transform.Position, _particleAttractor.Transform.Rotation) = (entry, Quaternion.Identity);
        }

        if (_gameEntryEffect != null) _gameEntryEffect.SetActive(true);
        foreach (var (_, animator) in _instantiatedCharacter)
        {
            // Shrinks the animator's object and not the one that carries this component.
            animator.Transform.TweenScale(0, EntrySeconds);
            animator.Transform.TweenMoveY(Transform.Position.Y + 1, EntrySeconds);
        }
    }

    private void Switch(string name, bool on)
    {
        foreach (var (_, animator) in _instantiatedCharacter) animator.Set(name, on);
    }
}
