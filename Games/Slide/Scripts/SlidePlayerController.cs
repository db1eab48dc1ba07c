namespace Slide;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// The player in the chute: carried along its way while he steers from side to side, in the air wherever he leaves its surface, and back in
/// it as soon as it lies below him.
/// </summary>
public sealed class SlidePlayerController : SingletonBehaviour<SlidePlayerController>
{
    private const float LandingSeconds = .5f, LeastFlight = 1, TestStart = .92f;
    private const float ProbeAbove = 5, ProbeLength = 10, CatchAbove = 1, CatchLength = 2;

    private static readonly Vector3 OverSurface = new(0, .1f, 0);

    /// <summary>Where the finger wants him, from the middle of the chute.</summary>
    public required Transform dragTarget;

    /// <summary>Carries him down the chute.</summary>
    public required SplineFollower follower;
    public float speed = 10;

    /// <summary>Degrees that he leans for each unit aside; 0 leaves it to the surface.</summary>
    public float rotationMultiplier = 20;
    public float flySpeed = 15;
    public float fallSpeed = 5;

    /// <summary>Degrees that he turns in the air for each unit of the pointer's way.</summary>
    public float flyRotateSpeed = 10;
    public required VirtualCamera flyCamera;
    public required Particles slideParticles, flyParticles;
    public required SplineProjector splineProjector;

    /// <summary>The layers on which one can slide, as bits.</summary>
    public int layerMask = Layers.Everything;

    /// <summary>Where he waits for the start.</summary>
    public required Transform startScreenPoint;

    public bool flying { get; private set; }

    /// <summary>Seconds since he set out, took off or came down; it stops once nobody asks for it any more.</summary>
    public float time { get; private set; }

    /// <summary>Between the start and the goal.</summary>
    public bool active { get; private set; }

    /// <summary>What he looks like everywhere in the older games.</summary>
    public CharacterVisuals? cv { get; private set; }

    /// <summary>Nothing catches him any more.</summary>
    public bool IsLost { get; private set; }

    private Routine? landing;
    private Submerged? depth;

    /// <summary>The goal is reached: a high dive into the pool.</summary>
    public void FinalJump()
    {
        if (!active || IsLost || cv == null || !GameManager.Exists(out var race)) return;
        race.Endrace();
        FlyOffParticles();
        depth = Submerged.Below(0, cv, race.waterFogColor);
        active = false;
        landing?.Stop();        // or it would carry him back into the chute
        cv.AnimFly();
        Object.SetParent(null);
        race.endCamera.Object.SetActive(true);
        Dive.Begin(Transform, cv, race.playerEndCollider, race.splashEffect, () => slideParticles.IsEmitting = flyParticles.IsEmitting = false);
    }

    /// <summary>Too deep for any flume: he falls on, past the goal too.</summary>
    public void GetLost() => IsLost = true;

    protected override void OnEnabled()
    {
        if (!Manager.Exists(out var manager) || manager.characterVisuals == null) return;
        cv = manager.characterVisuals;
        cv.SetTrackingPoint(Transform);
    }

    protected override void OnStarted()
    {
        if (!GameManager.Exists(out var race)) return;
        follower.Spline = splineProjector.Spline = race.splashChuteSpline;
        follower.Percent = 0;
        (follower.FollowSpeed, follower.IsFollowing) = (speed, false);
        flyParticles.Object.SetActive(false);
        slideParticles.IsEmitting = false;
        if (cv != null)
        {
            if (cv.particleBubbles != null) cv.particleBubbles.Object.SetActive(false);
            cv.RemoveRighHandItem();
            if (cv.animator != null) cv.animator.Play("Idle");
            if (cv.dustEffect != null) cv.dustEffect.SetActive(false);
        }

        (Transform.Position, Transform.Rotation) = (startScreenPoint.Position, startScreenPoint.Rotation);
        GameManager.ReadyRace += JumpToTrack;
        GameManager.PlayerStartRace += Race;
    }

    protected override void OnDisabled()
    {
        GameManager.ReadyRace -= JumpToTrack;
        GameManager.PlayerStartRace -= Race;
        if (depth != null) depth.Remove();      // his look goes along into other games
    }

    protected override void OnUpdate()
    {
        if (!active) return;
        if (flying) Fly();
        else Ride();
    }

    private void JumpToTrack()
    {
        if (cv != null) LeapIn.Begin(Transform, cv, follower.Transform, .5f, () => Transform.TweenRotate(follower.Transform.Rotation, 1));
    }

    private void Race()
    {
        (active, follower.IsFollowing) = (true, true);
        if (GameManager.Exists(out var race) && race.testEnd) follower.Percent = TestStart;
        slideParticles.IsEmitting = true;
    }

    private void Ride()
    {
        if (time <= LandingSeconds)
        {
            time += Clock.Delta;
            return;
        }

        if (landing is { IsRunning: true }) return;
        if (Input.Pointer.IsHeld) Transform.LocalPosition = Transform.LocalPosition with { X = dragTarget.LocalPosition.X };
        MatchSurface();
    }

    private void MatchSurface()
    {
        if (!Probe(ProbeAbove, ProbeLength, out var hit))
        {
            JumpOverEdge();
            return;
        }

        var way = follower.Transform.Angles;
        float roll = rotationMultiplier > 0 ? Transform.LocalPosition.X * rotationMultiplier : RollOn(hit.Normal);
        Transform.Rotation = Angles3.ToRotation(way.X, way.Y, roll);
        Transform.Position = hit.Point + OverSurface;
    }

    private float RollOn(Vector3 normal)
    {
        var ahead = Transform.Forward - normal * Vector3.Dot(Transform.Forward, normal);
        return Angles3.From(Angles3.Look(ahead, normal)).Z;
    }

    private void JumpOverEdge()
    {
        (follower.IsFollowing, flying, time) = (false, true, 0);
        flyCamera.Follow = flyCamera.LookAt = Transform;
        Object.SetParent(null);
        Transform.Rotation = Angles3.ToRotation(0, Transform.Angles.Y, 0);
        if (cv != null) cv.AnimFly();
        FlyOffParticles();
    }

    private void Fly()
    {
        if (Input.Pointer.IsHeld) Transform.Rotate(new(0, flyRotateSpeed * PointerAxis.X, 0));
        Transform.Position += (Transform.Forward * flySpeed - new Vector3(0, fallSpeed, 0)) * Clock.Delta;
        if (time <= LeastFlight) time += Clock.Delta;
        else if (!IsLost) CheckForSlide();
    }

    private void CheckForSlide()
    {
        if (!Probe(CatchAbove, CatchLength, out _)) return;
        float share = splineProjector.Project();
        Log.Info($"Moving player to {share}");
        (follower.Percent, follower.IsFollowing, flying, time) = (share, true, false, 0);
        landing ??= new(this);
        landing.Start(TweenPosition);
        if (cv != null) cv.AnimSlide();
        dragTarget.LocalPosition = default;
        (slideParticles.IsEmitting, flyParticles.IsEmitting) = (true, false);
    }

    /// <summary>Into the middle of the chute, which carries him along meanwhile.</summary>
    private async Task TweenPosition(CancellationToken ct)
    {
        var (place, rotation) = (Transform.Position, Transform.Rotation);
        var middle = follower.Transform;
        for (float t = 0; t < 1; t += Clock.Delta / LandingSeconds)
        {
            Transform.Position = Vector3.Lerp(place, middle.Position, t);
            Transform.Rotation = Quaternion.Slerp(rotation, middle.Rotation, t);
            await Wait.NextFrame(ct);
        }

        Transform.Position = middle.Position;
        Object.SetParent(follower.Object);
        flyCamera.Follow = flyCamera.LookAt = middle;
    }

    private void FlyOffParticles()
    {
        (slideParticles.IsEmitting, flyParticles.IsEmitting) = (false, true);
        flyParticles.Object.SetActive(false);
        flyParticles.Object.SetActive(true);
    }

    private bool Probe(float above, float length, out CastHit hit) =>
        Physics.Raycast(Transform.Position + new Vector3(0, above, 0), -Vector3.UnitY, out hit, length, layerMask);
}
