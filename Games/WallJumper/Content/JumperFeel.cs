namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;

/// <summary>
/// Gives the leaps their snap: the figure turns in the air, smacks its plungers against the wall and leaves their prints there. Leaps in
/// quick succession sound ever higher. A sting stops time for a blink; then he tumbles down, and the arcade asks whether to try again.
/// </summary>
public sealed class JumperFeel : Component
{
    private const float Turn = 18, Stretch = 16, Lean = 34, QuickSeconds = 1.1f, StingPause = .07f, StingPace = .05f;

    /// <summary>Who falls reels, but never hangs head down: one sees his face.</summary>
    private const float Reels = 24, ReelPace = 9;

    private const float HangsOut = 17, Sways = 8, SwayPace = 2.6f;

    private const float Footing = .95f, Seat = .66f, FallSeconds = .8f, Narrow = 1;
    private const int MostSteps = 24;

    public required global::WallJumper Jumper { get; init; }
    public required Body Body { get; init; }
    public required JumperPose Pose { get; init; }
    public required Particles Dust { get; init; }
    public required Particles Spikes { get; init; }
    public required Particles Stars { get; init; }
    public required ImpulseSource Jolt { get; init; }
    public required SoundSource Source { get; init; }
    public required Trail Trail { get; init; }

    /// <summary>Shown at the end.</summary>
    public required SceneObject Lost { get; init; }

    /// <summary>Says there how high he has come.</summary>
    public required Label High { get; init; }

    /// <summary>No two holds in a row feel alike.</summary>
    private static readonly MeshRecipe[] Landed = [Faces.Tongue, Faces.Clench, Faces.Gasp];

    private readonly Prints prints = new();
    private float facing = -1, air, flail, since;
    private int streak, holds;
    private bool wasClinging = true, wasAlive = true, sits;

    protected override void OnLateUpdate()
    {
        bool clings = Jumper.IsClinging, lives = Jumper.IsAlive;
        float delta = Clock.Delta, way = Jumper.IsFromLeft ? 1 : -1;
        since += delta;
        if (wasClinging && !clings) Leap();
        if (!wasClinging && clings) Land(-way);
        if (wasAlive && !lives) Sting(DestroyToken).Forget();
        (wasClinging, wasAlive) = (clings, lives);

        facing = facing.Nearing(clings ? -way : way, Turn);
        air = air.Nearing(clings ? 0 : 1, Stretch);
        flail = flail.Nearing(lives ? 0 : 1, Turn);
        if (sits) Pose.Sit(Clock.Time);
        else Pose.Show(facing, air, flail, Clock.Time);
        Pose.Gaze = lives ? new(way * (clings ? -.012f : .016f), clings ? .03f : -.01f)
            : new(MathF.Sin(Clock.Time * 17) * .03f, MathF.Cos(Clock.Time * 17) * .03f);
        Transform.LocalAngles = new(0, 0, lives ? -way * (Lean * air * (1 - flail) + Swing() * (1 - air)) : Reeling());
        Trail.IsEmitting = !clings && lives;
        if (!lives && !Body.IsKinematic) Tumble();
        if (!clings) return;
        StandOnSand();
        prints.Slide(Jumper.Transform.Position.Y);
    }

    /// <summary>By how many degrees he hangs out over the alley.</summary>
    private static float Swing() => HangsOut + Sways * MathF.Sin(Clock.Time * SwayPace);

    /// <summary>By how many degrees he leans to either side while he falls.</summary>
    private float Reeling() => sits ? 0 : Reels * MathF.Sin(since * ReelPace);

    private void Leap()
    {
        Pose.Mouth = Faces.Gasp;
        Source.Pitch = 1;
        Source.Play(SoundBook.Jump, .7f);
        Transform.KillTweens(complete: true);
        Transform.TweenPunchScale(new(-.08f, .14f, -.08f), .32f, 3, .6f);
        if (since > QuickSeconds) streak = 0;
    }

    private void Land(float side)
    {
        since = 0;
        streak = Math.Min(streak + 1, MostSteps);
        Pose.Mouth = Landed[holds++ % Landed.Length];
        Source.TuneTo(streak);
        Source.Play(SoundBook.Pop);
        Transform.KillTweens(complete: true);
        Transform.TweenPunchScale(new(-.16f, .12f, 0), .38f, 4, .7f);
        Dust.Transform.LocalPosition = new(side * .62f, .05f, .3f);      // behind him, so that his face is seen
        Dust.Transform.LocalAngles = new(0, 0, side * 40);
        Dust.Emit(5 + streak / 2);
        Jolt.Shake(.35f);
        prints.Press(side, Jumper.Transform.Position.Y, Jumper.Object.Scene!);
    }

    private async Task Sting(CancellationToken ct)
    {
        Pose.Mouth = Faces.Clench;
        Spikes.Emit(16);
        Stars.Emit(7);
        Source.Pitch = 1;
        Source.Play(SoundBook.Thud);
        Source.Play(SoundBook.Meow, .8f);
        Jolt.Shake(2.4f);
        using (Clock.Scale(StingPace, "A sting")) await Wait.Seconds(StingPause * StingPace, ct);
        Jumper.Object.Require<BoxCollider>().Meets = 0;      // nothing catches him
        await Wait.Seconds(FallSeconds, ct);
        Source.Play(SoundBook.Fail, .8f);
        High.Text = $"{(int)Jumper._camereParent.Position.Y} m high!";
        Lost.SetActive(true);
    }

    /// <summary>From wall to wall. However deep he falls, he comes to himself on the beach.</summary>
    private void Tumble()
    {
        var (place, speed) = (Jumper.Transform.Position, Body.Velocity);
        if (MathF.Abs(place.X) > Narrow && place.X * speed.X > 0) Body.Velocity = speed with { X = -speed.X };
        if (place.Y > Footing) return;
        Body.IsKinematic = true;
        Jumper.Transform.Position = Jumper.Transform.Position with { Y = Seat };
        sits = true;
        Object.Add(new SceneObject("Shade", new Vector3(0, -Seat + .03f, 0)) { new ContactShade { Radius = .75f } });
        Stars.Emit(7);
        Jolt.Shake(1.6f);
        Source.Play(SoundBook.Thud, .8f);
    }

    /// <summary>Who slides all the way down stands on the beach.</summary>
    private void StandOnSand()
    {
        var place = Jumper.Transform.Position;
        if (place.Y < Footing) Jumper.Transform.Position = place with { Y = Footing };
    }
}
