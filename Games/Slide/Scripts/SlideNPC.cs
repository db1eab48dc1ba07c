/*
 * Takes a rival from his place at the start down the chute and into the pool. GameManager's two
 * signals drive him: at the first his look leaps onto the follower, at the second the follower
 * begins to move. At the goal FinalJump parts the look from the follower, and from then on this
 * object's own Transform dives with the look tracking it.
 */
namespace Slide;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A rival: jumps into the chute when it is his turn, and rides down its middle as fast as he is today.</summary>
public sealed class SlideNPC : Component
{
    private const float JumpHeight = 1.5f, TestFrom = .90f, TestTo = .92f;

    /// <summary>His own look.</summary>
    public required CharacterVisuals cv;
    public required SplineFollower follower;
    /// <summary>
    /// One speed between this and maxSpeed is drawn in OnStarted, so a later change has no effect
    /// on his ride.
    /// </summary>
    public float minSpeed = 14;
    public float maxSpeed = 17;
    public required SplineProjector splineProjector;

    /// <summary>Seconds between the signal and his jump.</summary>
    public float jumpDelay { get; set; }

    /// <summary>He has dived into the pool.</summary>
    public bool HasArrived { get; private set; }

    /// <summary>To be called when he has come to the end of the chute.</summary>
    public void FinalJump()
    {
        if (!GameManager.Exists(out var race)) return;
        // Standing counts him as ahead of the player from now on, whatever the follower's Percent
        // says.
        HasArrived = true;
        Transform.Position = follower.Transform.Position;
        // Must come before the follower is switched off: the look has been its child since the
        // jump and would vanish with it.
        cv.Object.SetParent(null);
        cv.SetTrackingPoint(Transform);
        follower.Object.SetActive(false);
        Submerged.Below(0, cv, race.waterFogColor);
        cv.AnimFly();
        Dive.Begin(Transform, cv, race.endCollider, race.splashEffect, () =>
        {
            if (cv.particleSplashChute != null) cv.particleSplashChute.IsEmitting = false;
        });
        cv.RemoveRighHandItem();
    }

    protected override void OnStarted()
    {
        cv.RemoveRighHandItem();
        // Both need the same spline, or the share that the projector finds would mean another
        // place to the follower.
        if (GameManager.Exists(out var race)) follower.Spline = splineProjector.Spline = race.splashChuteSpline;
        cv.SetRandomCharacter(0, 0);
        cv.SetRandomProp();
        if (cv.dustEffect != null) cv.dustEffect.SetActive(false);
        (follower.IsFollowing, follower.FollowSpeed) = (false, Dice.Range(minSpeed, maxSpeed));
        GameManager.ReadyRace += JumpToTrack;
        GameManager.StartRace += Race;
    }

    protected override void OnDisabled()
    {
        GameManager.ReadyRace -= JumpToTrack;
        GameManager.StartRace -= Race;
    }

    private void JumpToTrack()
    {
        // Sets the seat before anybody leaps, since LeapIn reads its position when the jump
        // begins.
        follower.Percent = splineProjector.Project();
        Jump(DestroyToken).Forget();
    }

    private async Task Jump(CancellationToken ct)
    {
        // GameManager deals the delays out in random order, .1 apart: counted from 0, the third
        // rival jumps after .3 seconds.
        await Wait.Seconds(jumpDelay, ct);
        cv.Object.SetParent(follower.Object);
        LeapIn.Begin(cv.Transform, cv, follower.Transform, JumpHeight, () =>
        {
            if (cv.dustEffect != null) cv.dustEffect.SetActive(true);
            cv.SetTrackingPoint(follower.Transform);
        }, slid: () =>
        {
            if (cv.particleSplashChute != null) cv.particleSplashChute.Object.SetActive(true);
        });
    }

    private void Race()
    {
        follower.IsFollowing = true;
        if (GameManager.Exists(out var race) && race.testEnd) MoveToEnd();
    }

    /// <summary>
    /// The player's test start is .92, so no rival begins ahead of him.
    /// </summary>
    private void MoveToEnd() => follower.Percent = Dice.Range(TestFrom, TestTo);
}
