/*
 * Waits until the walker is dead, leaves him to his fall for .85 seconds, then runs Sit once and
 * switches itself off. Sit stops the physics and tweens the figure, its bones, both legs and the
 * hips into a sitting pose at the z where he lies. If he slipped on something, that item is moved
 * beside him and the Near camera takes over.
 */
namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Whoever has fallen soon sits on the boards, his face and his bare soles towards us, and what he slipped on lies beside him.</summary>
internal sealed class SitsUp : Component
{
    private const float After = .85f, Seconds = .4f, Hop = .3f, Low = .13f, Facing = 37, HipsHeight = .93f;

    /// <summary>From his seat, to his left hand.</summary>
    private static readonly Vector3 Beside = new(-.62f, 0, .62f);

    private Quaternion headAtRest;
    private float since;

    public required WalkerCharacter Walker { get; init; }
    public required SceneObject Figure { get; init; }
    public required SceneObject Left { get; init; }
    public required SceneObject Right { get; init; }

    /// <summary>Shows him with what he has slipped on.</summary>
    public required VirtualCamera Near { get; init; }

    protected override void OnStarted() => headAtRest = Head.LocalRotation;

    protected override void OnUpdate()
    {
        if (!Walker.IsDead) return;
        since += Clock.Delta;
        if (since < After) return;
        Enabled = false;
        Sit();
    }

    private Transform Head => Figure.Find("Rig/Hips/Neck/Head")!.Transform;

    private void Sit()
    {
        // Physics must let go before the tweens start, or both would move the same bodies.
        foreach (var body in Object.GetAllInChildren<Body>()) body.IsKinematic = true;
        var seat = Figure.Transform.Position with { X = 0, Y = 0 };
        var turn = Angles3.ToRotation(0, Facing, 0);
        // The figure's origin lies Art.Figure.Hip below its hips, so this target leaves the hips
        // .13 above the floor.
        Figure.Transform.TweenJump(seat + new Vector3(0, Low - Art.Figure.Hip, 0), Hop, Seconds);
        Figure.Transform.TweenRotate(turn, Seconds);
        foreach (var (path, angles) in ((string, Vector3)[])[("Rig/Hips", default), ("Rig/Hips/Neck", new(-4, 0, 6)),
            ("Rig/Hips/Arm.L", new(-10, 0, -64)), ("Rig/Hips/Arm.R", new(-10, 0, 64))])
            Figure.Find(path)!.Transform.TweenLocalRotate(angles, Seconds);
        Head.TweenLocalRotate(headAtRest, Seconds);
        Stretch(Left, -1, seat, turn);
        Stretch(Right, 1, seat, turn);
        Walker._hips.KillTweens();
        Walker._hips.TweenMove(seat with { Y = HipsHeight }, Seconds);
        // Without a trodden slip item, as after waking a sleeper, the camera stays as it is.
        if (Scenes.FindAll<StepableItem>().Find(static item => item.IsStepped && item._reaction == ReactionType.slip) is not { } peel) return;
        // The item's own slide waits .2 seconds and lasts 2, so it can still be running and would
        // work against this move.
        peel.Transform.KillTweens();
        peel.Transform.TweenMove(seat + Beside, Seconds);
        WalkerCharacter.Prefer(Near);
    }

    private static void Stretch(SceneObject leg, int side, Vector3 seat, Quaternion turn)
    {
        // The legs are no children of the figure, so its seat and turn are applied to them here;
        // side mirrors the offset.
        leg.Transform.TweenJump(seat + Vector3.Transform(new(side * Sneaker.Wide, Low, 0), turn), Hop, Seconds);
        leg.Transform.TweenRotate(turn * Angles3.ToRotation(-86, side * 24, 0), Seconds);
        var thigh = leg.Find("Thigh")!;
        thigh.Transform.TweenLocalRotate(Vector3.Zero, Seconds);
        thigh.Find("Knee")!.Transform.TweenLocalRotate(Vector3.Zero, Seconds);
        var foot = leg.Find("Foot")!.Transform;
        // With thigh and knee at zero the leg is straight, so the ankle belongs two bones below
        // the hip.
        foot.TweenLocalMove(new(0, -2 * Midnight.Bone - Midnight.Ankle, 0), Seconds);
        foot.TweenLocalRotate(Vector3.Zero, Seconds);
    }
}
