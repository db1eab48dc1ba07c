/*
 * Moves a climber's legs, neck and face from the state of his Climber, which it reads each late
 * update. Holds and falls are noticed by comparing that state with the values kept from the update
 * before, while being swallowed arrives as an event from the water. Only the player gets a sound
 * source, and its presence also decides whether the face is moved.
 */
namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Legs that follow the swing, a gasp at the end, and for the player the sounds of both. He looks where he reaches, and after a while of hanging down
/// to the shark.
/// </summary>
public sealed class ClimberFeel : Component
{
    private const float Lag = 7, Kick = .55f, MostKick = 62, StreakSeconds = 1.2f;
    private const int MostSteps = 19;

    /// <summary>Whoever falls swings out before the shark, and vanishes in its mouth.</summary>
    private const float Outwards = -2.1f, OutSeconds = .45f, GulpSeconds = .16f;

    /// <summary>For so long after a hold he thinks of nothing but the next one.</summary>
    private const float Brave = 1.3f;

    private static readonly Vector3 ToHand = new(.03f, .035f, 0), ToShark = new(0, -.045f, 0);

    private Transform legLeft = null!, legRight = null!, neck = null!, pupils = null!;
    private MeshRenderer mouth = null!;
    private SoundSource? source;
    private float angle, swing, since;
    private int streak;
    private bool wasRight, wasDead;

    public required global::Climber Climber { get; init; }
    public required SceneObject Figure { get; init; }

    protected override void OnStarted()
    {
        // The event names its prey, and every climber listens, so Vanish has to pick out its own.
        if (Scenes.Find<global::Water>() is var sea && sea != null) sea.Swallowed += Vanish;
        (legLeft, legRight, neck) = (Joint("Rig/Leg.L"), Joint("Rig/Leg.R"), Joint("Rig/Hips/Neck"));
        wasRight = Climber._lastPointWasRight;
        // For a rival source, pupils and mouth stay null, which is why Look runs only when source
        // is set.
        if (!Climber.IsPlayer) return;
        Faces.Frighten(Figure, 0, 0, Faces.Tongue);
        (pupils, mouth) = (Joint("Rig/Hips/Neck/Head/Eyes/Pupils"), Joint("Rig/Hips/Neck/Head/Mouth").Object.Require<MeshRenderer>());
        source = new();
        Object.Add(source);
    }

    protected override void OnLateUpdate()
    {
        // Twice the sine of the half angle stands in for the angle: 40 degrees give about 39. The
        // least delta keeps the division below finite when the clock stands still.
        float now = Climber.Character.Rotation.Z * 2 * 180 / MathF.PI, delta = MathF.Max(Clock.Delta, .001f);
        // Smooths the speed independently of the frame rate: at 60 frames a second about 89% of
        // the old value stays.
        swing = float.Lerp((now - angle) / delta, swing, MathF.Exp(-Lag * delta));
        angle = now;
        since += delta;
        // The kick reaches its limit at about 113 degrees a second. In a fall the legs paddle in
        // opposite directions.
        float kick = Math.Clamp(swing * Kick, -MostKick, MostKick), paddle = Climber.Dead ? MathF.Sin(Clock.Time * 24) * 50 : 0;
        legLeft.LocalAngles = new(-26 + paddle, 0, kick * .6f);
        legRight.LocalAngles = new(-8 - paddle, 0, kick * .6f);
        neck.LocalAngles = new(Climber.Dead ? -14 : 2, 0, now * .45f);
        if (Climber._lastPointWasRight != wasRight) Latch();
        if (Climber.Dead && !wasDead) Fall();
        (wasRight, wasDead) = (Climber._lastPointWasRight, Climber.Dead);
        if (source != null) Look();
    }

    private void Look()
    {
        bool isBrave = since < Brave && !Climber.Dead;
        mouth.Mesh = isBrave ? Faces.Tongue : Faces.Gasp;
        // The figure is turned by 180 degrees, so its +x points to the cliff's -x: with
        // _lastPointWasRight set, the pupils go towards the left hand.
        pupils.LocalPosition = isBrave ? ToHand with { X = Climber._lastPointWasRight ? ToHand.X : -ToHand.X } : ToShark;
    }

    private void Latch()
    {
        // Must read since before it is reset. After a hold at streak 0, gaps of .8, .9 and 1.5
        // seconds give 1, 2 and 0.
        streak = since < StreakSeconds ? Math.Min(streak + 1, MostSteps) : 0;
        since = 0;
        if (source == null) return;
        source.TuneTo(streak);
        source.Play(SoundBook.Pop);
        source.Play(SoundBook.Land, .5f);
    }

    private void Vanish(global::Climber prey)
    {
        if (prey != Climber || Object == null) return;
        Transform.TweenScale(0, GulpSeconds).Ease(Ease.InQuad);
    }

    private void Fall()
    {
        Transform.TweenLocalMove(new(0, 0, Outwards), OutSeconds).Ease(Ease.OutQuad);
        if (source == null) return;
        // Undoes the tuning of the last streak before the sounds of the fall.
        source.Pitch = 1;
        source.Play(SoundBook.Crack);
        source.Play(SoundBook.Whoosh);
    }

    private Transform Joint(string path) => Figure.Find(path)!.Transform;
}
