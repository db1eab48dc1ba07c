/*
 * Moves the player and the character between the house and the outside. Transition starts on a
 * touch or on a call from GridManager, reads the direction from the interior camera, and fades the
 * picture in. Arrive then does the moving and fades it out again. isUnderWay spans the time
 * between the two, so a second call meanwhile does nothing.
 */
namespace Home;

using Quandrel.Runtime;

/// <summary>Leads into the house or out of it, behind a picture that fades.</summary>
public sealed class WarpPoint : Component, ITriggerEnter
{
    private const float LeavingFade = .4f, EnteringFade = 1, FadeBack = 1, ExteriorSeconds = .1f, UsualDamping = 1;
    private const string Enter = "Enter", Exit = "Exit";

    /// <summary>Where one arrives.</summary>
    public required Transform destination;

    /// <summary>Taken at the start.</summary>
    public GridManager? grid;
    public UIManager? ui;

    private bool isUnderWay;

    /// <param name="goToMap">On to the map, once outside.</param>
    public void Transition(bool goToMap)
    {
        if (isUnderWay || grid == null) return;
        isUnderWay = true;
        // The direction does not depend on this point, but destination does, so a point used
        // inside must lead outside.
        bool isLeaving = grid.IsInside;
        if (!isLeaving) grid.houseAnimator.Trigger(Enter);
        if (ui == null)
        {
            Arrive(isLeaving, goToMap);
            return;
        }

        ui.fade.KillTweens();
        ui.fade.TweenFade(1, isLeaving ? LeavingFade : EnteringFade).For(grid).OnComplete(() => Arrive(isLeaving, goToMap));
    }

    public void RestoreCamera()
    {
        if (grid == null) return;
        grid.exteriorCamera.Object.SetActive(false);
        grid.joyStickCamera.Damping = UsualDamping;
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.Get<PlayerController>() != null || other.Object.Get<Character>() != null) Transition(false);
    }

    protected override void OnStarted() => (grid, ui) = (GridManager.instance, UIManager.Instance);

    private void Arrive(bool isLeaving, bool goToMap)
    {
        isUnderWay = false;
        if (grid == null) return;
        if (ui != null) ui.fade.TweenFade(0, FadeBack);
        // Until Arrive runs the figures still count as outside, so ShowMap can open the map during
        // the fade. Then nobody is moved, and Exit answers the Enter given before.
        if (!isLeaving && grid.IsOnMap)     // he has changed his mind before the door
        {
            grid.houseAnimator.Trigger(Exit);
            return;
        }

        grid.player.Transform.Position = destination.Position;
        grid.cameraPivot.Position = destination.Position;
        // Cleared first, or the character could walk on towards a target from before the warp.
        grid.character.agent.Destination = null;
        grid.character.agent.Warp(destination.Position);
        // IsInside reads this, so the next Transition goes the other way.
        grid.interiorCamera.Object.SetActive(!isLeaving);
        if (CurveOffset.Exists(out var curve)) curve.CurveEnabled = isLeaving;
        if (isLeaving)
        {
            grid.exteriorCamera.Object.SetActive(true);
            // Without damping the camera follows the jump at once; RestoreCamera brings it back
            // after .1 seconds.
            grid.joyStickCamera.Damping = 0;
            Tweens.After(ExteriorSeconds, RestoreCamera).For(grid);
            grid.houseAnimator.Trigger(Exit);
        }
        else
        {
            grid.leanDrag.Enabled = false;
            if (ItemInventoryMenu.Exists(out var menu) && menu.IsOpen) menu.ButtonToggleMenu();     // opened on the way in
        }

        if (goToMap) grid.worldAnimation.Play(GridManager.MAP_ENTER);
    }
}
