/*
 * Compares the ball's height with that of the frame before and triggers a jump when sinking turns
 * into rising. In the same update the friend changes sides whenever the tower's turning changes
 * its sign. Both rest on what earlier frames left in the fields, so each change is acted on once
 * and not in every frame.
 */
namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The friend is with the ball heart and soul: he hops whenever it does, on the side from which the ground comes.</summary>
public sealed class Rooting : Component
{
    private const float Height = .42f;

    /// <summary>As long as a bounce of the ball, with both arms up.</summary>
    public static readonly Clip Hop = new Clip("Hop", .56f) { FadeIn = .04f }
        .Move("Rig", [(0, default), (.5f, new(0, Height, 0)), (1, default)], Ease.InOutSine)
        .Turn("Arm.L", [(0, new(0, 0, -40)), (.4f, new(0, 0, -150)), (.7f, new(0, 0, -140)), (1, new(0, 0, -40))])
        .Turn("Arm.R", [(0, new(0, 0, 40)), (.4f, new(0, 0, 150)), (.7f, new(0, 0, 140)), (1, new(0, 0, 40))])
        .Turn("Leg.L", [(0, default), (.5f, new(-34, 0, 0)), (1, default)]).Turn("Leg.R", [(0, default), (.5f, new(26, 0, 0)), (1, default)])
        .Turn("Head", [(0, Figure.HeadTip), (.5f, new(-14, 0, 6)), (1, Figure.HeadTip)]);

    private BallBehaviour? ball;
    private float height;
    private bool isMirrored, wasSinking;

    public required Stack Tower { get; init; }

    protected override void OnStarted() => ball = Scenes.Find<PileDelveEngine>()?._ball;

    protected override void OnUpdate()
    {
        HopAlong();
        // A speed of 0 counts as not negative, so a tower at rest has him on the side where he was
        // first placed.
        if (Tower._defaultRotateSpeed < 0 == isMirrored) return;
        isMirrored = !isMirrored;
        var place = Transform.LocalPosition;
        Transform.LocalPosition = place with { X = -place.X };
        Transform.LocalAngles = -Transform.LocalAngles;
    }

    private void HopAlong()
    {
        // height and wasSinking keep their last values meanwhile. A ball that comes back lower
        // than that height counts as sinking, so its next rise makes him jump.
        if (ball == null || !ball.Object.ActiveSelf || ball.IsFalling || ball._victoryEffect.ActiveSelf) return;
        float now = ball._ball.Position.Y;
        // Equal heights keep the flag, or a bounce with a still frame at its lowest point would be
        // missed: 5, 4.8, 4.8, 4.9 triggers at 4.9.
        if (wasSinking && now > height) Get<Animator>()!.Trigger("Jump");
        (wasSinking, height) = (now < height || now == height && wasSinking, now);
    }
}
