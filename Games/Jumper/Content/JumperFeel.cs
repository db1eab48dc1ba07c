/*
 * Watches the jumper and answers each change in its state with sound, a face, a shake or a text.
 * OnLateUpdate hands the state on to the spring, compares it with what was remembered from the
 * frame before, calls Tick, Leap, Land or Sink, and only then remembers the new state. They share
 * one sound source, whose pitch stays as the last of them left it.
 */
namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What one hears and sees of a jump: a rising note while he charges, a hippo that sags, and the end in the water.</summary>
public sealed class JumperFeel : Component
{
    private const float TickSeconds = .09f;
    private const int MostSteps = 18;

    /// <summary>So much deeper than the foot of his stick he goes down, until he is up to his chest in it.</summary>
    private const float ToTheChest = .4f, SinkSeconds = .9f;

    /// <summary>
    /// Empty at first, so the platform he starts on counts as a landing too.
    /// </summary>
    private Platform? stoodOn;
    private bool wasOnGround = true, wasCharging, wasDead;
    private float nextTick, charge;

    public required global::Jumper Jumper { get; init; }
    public required PogoSpring Spring { get; init; }
    public required SoundSource Source { get; init; }
    public required ImpulseSource Jolt { get; init; }
    public required GrowingRiver River { get; init; }
    public required Template Splash { get; init; }

    /// <summary>What the end is called.</summary>
    public required Label Cry { get; init; }

    /// <summary>Below it: what was wrong with the last jump, how far he came, and how well.</summary>
    public required Label Ride { get; init; }
    public required Bullseye Bullseye { get; init; }

    protected override void OnStarted() => River.Snapped += () => Source.Play(SoundBook.Chop, .7f);

    protected override void OnLateUpdate()
    {
        bool onGround = Jumper.IsOnGround, isCharging = Jumper.IsCharging;
        Spring.Charge = Jumper.Charge;
        // The dead don't count as in the air, or the spring would stay stretched while he sinks.
        Spring.IsInAir = !onGround && !Jumper.IsDead;
        Spring.IsWaiting = onGround && !isCharging;
        if (isCharging) Tick();
        // Must come before Leap, Land and Sink: letting go ends the charge and may start the leap
        // in the same frame, and then the gasp has to win.
        if (isCharging != wasCharging) Spring.Mouth.Mesh = isCharging ? Faces.Clench : Faces.Tongue;
        if (wasOnGround && !onGround) Leap();
        // A landing is a new platform, or the same one again after a time in the air.
        if (Jumper.Standing is var standing && standing != null && (standing != stoodOn || !wasOnGround && onGround)) Land(standing);
        if (Jumper.IsDead && !wasDead) Sink();
        (wasOnGround, wasCharging, wasDead, charge) = (onGround, isCharging, Jumper.IsDead, Jumper.Charge);
    }

    private void Tick()
    {
        // Within one charge the value only rises, so a lower one than last frame means a new
        // start.
        if (Jumper.Charge < charge)      // it has begun anew, at the wrong moment
        {
            Source.Pitch = 1;
            Source.Play(SoundBook.Error, .5f);
        }

        if (Clock.Time < nextTick) return;
        nextTick = Clock.Time + TickSeconds;
        // From .8 when empty to 2 when full; a half charge gives 1.4.
        Source.Pitch = .8f + Jumper.Charge * 1.2f;
        Source.Play(SoundBook.Tick, .5f);
    }

    private void Leap()
    {
        Spring.Mouth.Mesh = Faces.Gasp;
        // Ticking has left the pitch high.
        Source.Pitch = 1;
        Source.Play(SoundBook.Bounce);
    }

    private void Land(Platform standing)
    {
        stoodOn = standing;
        Spring.Mouth.Mesh = Faces.Tongue;
        // Each landing sounds higher than the one before, up to step 18.
        Source.TuneTo(Math.Min(Jumper.Score, MostSteps));
        Source.Play(SoundBook.Pop);
        Jolt.Shake(.5f);
        if (standing.Object.GetInChildren<HippoLook>() is { } hippo) hippo.Sag();
    }

    private void Sink()
    {
        Spring.Mouth.Mesh = Faces.Gasp;
        Source.Pitch = 1;
        Source.Play(SoundBook.Splash);
        Jolt.Shake(3);
        var place = Jumper._player.Position with { Y = RiverScene.WaterHeight + .01f };
        Splash.Create(place, Quaternion.Identity);
        River.Object.Add(new SceneObject("Rings", place, scale: 1.1f) { Waves.Ring.Airy(), new Breathing { Amount = .12f, PerSecond = .8f } });
        // The clips turn "Flip" above it and the spring moves what is below it, so nothing else
        // fights this tween for "Stand". The name must match the one in PogoFigure.
        var stand = Spring.Object.FindDeep("Stand")!.Transform;
        stand.TweenLocalMove(stand.LocalPosition - Vector3.UnitY * ToTheChest, SinkSeconds).Ease(Ease.InOutSine);
        bool isCaught = false;
        // No short cut with ||: each crocodile has to be asked, as Snap also makes it act.
        foreach (var crocodile in Scenes.FindAll<Crocodile>()) isCaught |= crocodile.Snap(Jumper._player.Position);
        Cry.Text = isCaught ? "Snap!" : "Splash!";
        // Measured against the middle of the next back; without a next one it counts as too short.
        string miss = Jumper.Next is var next && next != null && next.Transform.Position.Z < Jumper._player.Position.Z ? "Too far!" : "Too short!";
        string far = Jumper.Score switch { 0 => "", 1 => " 1 hippo", var hippos => $" {hippos} hippos" };
        // With a score of 3 and 2 hits: "Too far! 3 hippos, 2 perfect".
        Ride.Text = miss + far + (Bullseye.Hits > 0 ? $", {Bullseye.Hits} perfect" : "");
    }
}
