/*
 * Receives what the runner runs into and passes it to the one callback hooked for that kind of
 * thing, then shows the effect that fits. The callbacks hold the rules; here only the looks, the
 * camera and the steering are changed. Walls and traps turn the camera to the body and take the
 * steering away, which comes back later through EnableMovementInput. Every callback gets the
 * DestroyToken, so that its work can end with the runner.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>What the runner touches: told to whoever has asked, then shown.</summary>
public sealed partial class TitanDashCharacterVisuals
{
    private Func<CollectableType, Color, CancellationToken, bool>? _onCollectableCollected;
    private Func<Color, CancellationToken, bool>? _onColorGatePass;
    private Func<Color, int, CancellationToken, bool>? _onSizeColorGatePass;
    private Func<Color, int, CancellationToken, CancellationTokenSource>? _wallCollision;
    private Func<VirtualCamera, DeathSource, CancellationToken, bool>? _trapCollision;
    private Func<CancellationToken, bool>? _onRunSegmentCompleted;
    /// <summary>
    /// Set by a wall of his own colour and kept until ResetRightColorWallTrigger clears it, as
    /// reviving and the return to the start both do.
    /// </summary>
    private bool _triggeredRightColorWall;

    /// <summary>Whether he has just touched a wall of his own colour, which decides over one beside it.</summary>
    public bool TriggeredRightColorWall => _triggeredRightColorWall;

    public void ResetRightColorWallTrigger() => _triggeredRightColorWall = false;

    /// <summary>
    /// Like the other hooks, this holds a single callback: hooking again replaces the one before.
    /// </summary>
    public void HookCollectableCollected(Func<CollectableType, Color, CancellationToken, bool> callback) => _onCollectableCollected = callback;

    public void HookColorGatePass(Func<Color, CancellationToken, bool> callback) => _onColorGatePass = callback;

    public void HookSizeColorGatePass(Func<Color, int, CancellationToken, bool> callback) => _onSizeColorGatePass = callback;

    public void HookWallCollision(Func<Color, int, CancellationToken, CancellationTokenSource> callback) => _wallCollision = callback;

    public void HookTrapCollision(Func<VirtualCamera, DeathSource, CancellationToken, bool> callback) => _trapCollision = callback;

    public void HookRunSegmentCompleted(Func<CancellationToken, bool> callback) => _onRunSegmentCompleted = callback;

    public void OnCollectableCollide(CollectableVisual collectable)
    {
        // Called before the switch, so the colour and the rage are read as the callback leaves
        // them. Without a callback the effects are still shown.
        _onCollectableCollected?.Invoke(collectable.CollectableType, collectable.Color, DestroyToken);
        switch (collectable.CollectableType)
        {
            case CollectableType.Shoe:
                SpawnCharacterEffect(_rageModeTransitionEffectTemplate);
                ShowShoes(true);
                break;
            case CollectableType.Gem:
                SpawnCoinPickupEffect(collectable);
                break;
            // Must stand before the plain Character case, which takes whatever is left. A figure
            // of another colour shows plus one during the rage and minus one outside it.
            case CollectableType.Character when collectable.Color == _color || _rageModeOn:
                // The colour is the index, so the array needs an entry for each colour a figure
                // can have, in the order of the enum.
                SpawnCharacterEffect(_characterCollectedEffectTemplate[(int)collectable.Color]);
                SpawnSizeEffect(_sizePlusOneEffect);
                break;
            case CollectableType.Character:
                SpawnSizeEffect(_sizeMinusOneEffect);
                break;
        }
    }

    public void OnColorGateCollide(ColorGateVisual gate)
    {
        _onColorGatePass?.Invoke(gate.Color, DestroyToken);
        SpawnCharacterEffect(_colorGateEnteredEffectTemplate[(int)gate.Color]);
    }

    public void OnSizeColorGateCollide(SizeColorGateVisual gate)
    {
        // Unlike the plain colour gate, the effect waits for a true answer; with no callback the
        // result is null and nothing is shown.
        if (_onSizeColorGatePass?.Invoke(gate.Color, gate.SizeScore, DestroyToken) == true)
            SpawnCharacterEffect(_colorGateEnteredEffectTemplate[(int)gate.Color]);
    }

    /// <returns>By this the wall can still call off what it has done to the runner.</returns>
    public CancellationTokenSource OnWallCollision(Color color, int wallLevel, VirtualCamera wallCamera)
    {
        // Steering goes off before the callback runs, so a callback that gives it back at once is
        // not overruled.
        Watch(wallCamera);
        // Without a callback a fresh source is returned, so the wall has something to cancel in
        // either case.
        var undoing = _wallCollision?.Invoke(color, wallLevel, DestroyToken) ?? new();
        // Set after the callback, which therefore still sees the mark as it was before this wall.
        // A wall of NoColor does not set it, even if the runner has no colour either.
        if (color != Color.NoColor && color == _color) _triggeredRightColorWall = true;
        return undoing;
    }

    public void OnTrapCollision(VirtualCamera trapCamera, DeathSource deathSource)
    {
        // In rage a trap does nothing at all: no camera, no callback, and the level label stays.
        if (_rageModeOn) return;
        DisableLevelText();
        Watch(trapCamera);
        _trapCollision?.Invoke(trapCamera, deathSource, DestroyToken);
    }

    public void OnRunSegmentCompleted() => _onRunSegmentCompleted?.Invoke(DestroyToken);

    /// <summary>Until the picture is back with the runner, he cannot be steered.</summary>
    private void Watch(VirtualCamera camera)
    {
        // Following and looking both aim at the main body of the fight animator, not at the
        // runner's root.
        camera.Follow = camera.LookAt = _fightAnimator.MainRigidBody.Transform;
        EnableMovementInput(false);
    }
}
