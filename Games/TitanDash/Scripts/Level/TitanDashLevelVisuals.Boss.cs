/*
 * Creates the titan, sizes it for the level and points the cameras at it. InitializeBoss must run
 * before anything asks for BossAnimator, which throws until then; the name plate and the fighting
 * position depend on it too.
 */
namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>The titan at the end of the road.</summary>
public sealed partial class TitanDashLevelVisuals
{
    public required Transform _bossParent;
    public required Template<TitanDashFightAnimator> _bossTemplate;

    private TitanDashFightAnimator? _bossFightAnimator;

    public TitanDashFightAnimator BossAnimator =>
        _bossFightAnimator != null ? _bossFightAnimator : throw new InvalidOperationException("This level has no titan yet.");

    /// <summary>Where the runner is to stand; from there he needs no name plate to know who it is.</summary>
    public Vector3 GetFightingPosition()
    {
        DisableBossLevelText();
        return _endSection.Transform.Position;
    }

    public void DisableBossLevelText()
    {
        if (BossAnimator.BossLevelObject != null) BossAnimator.BossLevelObject.SetActive(false);
    }

    public void InitializeBoss(TitanDashFightAnimator playerFightAnimator, int bossSize, float visualSizeMultiplier)
    {
        var titan = _bossFightAnimator = _bossTemplate.Create(_bossParent.Object);
        // Size 10 with a multiplier of 0.05 gives scale 1.5.
        float scale = 1 + bossSize * visualSizeMultiplier;
        titan.Transform.LocalScale = new(scale);
        // Reach grows with scale, so a larger titan is set further back along Z from its parent's
        // place by the same factor.
        titan.Transform.LocalPosition = new(0, 0, -CHARACTER_REACH_PER_SCALE * scale);
        if (titan.BossLevelText != null) titan.BossLevelText.Text = "Lv. " + bossSize.ToInvariantString();
        titan.Initialize(playerFightAnimator, 0);
        // The titan's collider needs this level to report the score walls that it bursts.
        titan.SetLevelVisualsForBossCollider(this);
        _kickFlyFollowCamera.Follow = _kickFlyFollowCamera.LookAt = titan.MainRigidBody.Transform;

        // Emptied first, so that the group frames only these two, each from root to head.
        _fightCameraTargetGroup.Clear();
        foreach (var fighter in (ReadOnlySpan<TitanDashFightAnimator>)[titan, playerFightAnimator])
        {
            _fightCameraTargetGroup.Include(fighter.FigureRoot);
            _fightCameraTargetGroup.Include(fighter.FigureHead);
        }
    }
}
