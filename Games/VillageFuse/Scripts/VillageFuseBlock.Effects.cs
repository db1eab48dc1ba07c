/*
 * Animates a block's moves, flashes and info bar for its other half and the engine. Dragged
 * switches the collider off and Move switches it on again, so a Move after a drag brings the block
 * back under the finger. The flash and bar methods do nothing when their material, clip or bar is
 * absent, and UpdateInfoBar creates the bar when it is first needed.
 */
namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How a piece moves and flashes, and the bar that counts its stack.</summary>
public sealed partial class VillageFuseBlock
{
    private const float JUMP_HEIGHT = 1, JUMP_SECONDS = .5f, MOVE_SECONDS = .2f, PUNCH_SECONDS = .3f, FLASH_SECONDS = .1f, MERGE_FLASH_SECONDS = .2f;
    private const float RESTORE_DELAY = .5f, RESTORE_SECONDS = .2f;

    private static readonly Vector3 Punch = new(.2f);

    public void Move(Vector3 position, bool jump)
    {
        if (_collider != null) _collider.Enabled = true;
        // Running tweens jump to their end first, so that two moves or a half-done punch do not
        // pull at the same transform.
        Transform.CompleteTweens();
        var way = jump ? Transform.TweenJump(position, JUMP_HEIGHT, JUMP_SECONDS) : Transform.TweenMove(position, MOVE_SECONDS).Ease(Ease.Linear);
        way.OnComplete(() => Transform.TweenPunchScale(Punch, PUNCH_SECONDS, 1, .2f));
    }

    /// <summary>The finger must see what lies below it.</summary>
    public void Dragged()
    {
        if (_collider != null) _collider.Enabled = false;
    }

    public void Flash()
    {
        if (_additiveMaterial == null) return;
        var coat = _additiveMaterial;
        Tweens.Sequence().Append(coat.TweenFlash(1, FLASH_SECONDS)).Append(coat.TweenFlash(0, FLASH_SECONDS)).For(coat);
    }

    public void MergeIntoAnimation() => FlashTo(1);

    public void CancelMergeIntoAnimation() => FlashTo(0);

    public void DepositAnimation()
    {
        if (_animation != null) _animation.Play();
    }

    public void UpdateInfoBar()
    {
        if (_infoBar == null && Engine != null) _infoBar = Engine.InfoBarTemplate.Create(Object);
        // StackCount leaves out the block itself, so a lone one with a requirement of 5 shows 1/6.
        if (_infoBar != null) _infoBar.UpdateUI(StackCount + 1, GetLevelUpRequirement() + 1);
    }

    public void ExpandInfoBar(bool expand)
    {
        _infobarExpanded = expand;
        if (_infoBar != null) _infoBar.Expand(expand);
    }

    public void HideInfoBar(bool hide)
    {
        if (_infoBar != null) _infoBar.Hide(hide);
    }

    private void FlashTo(float strength)
    {
        if (_additiveMaterial != null) _additiveMaterial.TweenFlash(strength, MERGE_FLASH_SECONDS);
    }

    /// <summary>Swings that met each other may have left it too large or too small.</summary>
    private async Task RestoreScale(CancellationToken ct)
    {
        // Half a second outlasts the .2 second punch that a merge starts right after the level-up.
        await Wait.Seconds(RESTORE_DELAY, ct);
        if (Transform.LocalScale != Vector3.One) Transform.TweenScale(1, RESTORE_SECONDS);
    }
}
