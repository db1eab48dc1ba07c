namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The friend rides on the ball: he sits on it while it waits, hops with it, and goes down with his arms up and his mouth open. What he is to the
/// game stands on the ring meanwhile; there he lands when the ride has ended badly.
/// </summary>
public sealed class Rooting : Component
{
    private const float Height = .30f, PerSecond = 6, Shouts = .15f, Seat = DelveMeshes.BallRadius * 1.86f;

    /// <summary>As long as a bounce of the ball, with both arms up.</summary>
    public static readonly Clip Hop = new Clip("Hop", .56f) { FadeIn = .04f }
        .Move("Rig", [(0, default), (.5f, new(0, Height, 0)), (1, default)], Ease.InOutSine)
        .Turn("Arm.L", [(0, new(0, 0, -105)), (.4f, new(0, 0, -150)), (.7f, new(0, 0, -140)), (1, new(0, 0, -105))])
        .Turn("Arm.R", [(0, new(0, 0, 105)), (.4f, new(0, 0, 150)), (.7f, new(0, 0, 140)), (1, new(0, 0, 105))])
        .Turn("Leg.L", [(0, default), (.5f, new(-34, 0, 0)), (1, default)]).Turn("Leg.R", [(0, default), (.5f, new(26, 0, 0)), (1, default)])
        .Turn("Head", [(0, Figure.HeadTip), (.5f, new(-14, 0, 6)), (1, Figure.HeadTip)]);

    public static readonly Clip Down = new Clip("Down", .24f, loops: true) { FadeIn = .06f }
        .Move("Rig", [(0, new(0, -.12f, 0)), (1, new(0, -.12f, 0))])
        .Turn("Arm.L", [(0, new(0, 0, -142)), (.5f, new(0, 0, -164)), (1, new(0, 0, -142))])
        .Turn("Arm.R", [(0, new(0, 0, 164)), (.5f, new(0, 0, 142)), (1, new(0, 0, 164))])
        .Turn("Leg.L", [(0, new(-78, 0, -14)), (1, new(-78, 0, -14))]).Turn("Leg.R", [(0, new(-78, 0, 14)), (1, new(-78, 0, 14))])
        .Turn("Head", [(0, new(-10, 0, -4)), (.5f, new(-10, 0, 4)), (1, new(-10, 0, -4))]);

    private BallBehaviour? ball;
    private Transform rig = null!;
    private SceneObject mouth = null!;
    private Vector3 own, at;
    private float height, ground;
    private bool isMirrored, wasSinking;

    public required Stack Tower { get; init; }

    protected override void OnStarted()
    {
        ball = Scenes.Find<PileDelveEngine>()?._ball;
        rig = Object.FindDeep("Rig")!.Transform;
        mouth = new("Mouth", new Vector3(0, Figure.HeadMiddle, 0), active: false) { Faces.Gasp.Airy() };
        Object.FindDeep("Head")!.Add(mouth);
        own = rig.LocalPosition;
    }

    /// <summary>Puts him back to where his clips have him: a clip that fades in begins at where it finds him.</summary>
    protected override void OnUpdate()
    {
        rig.LocalPosition = own;
        HopAlong();
        if (Tower._defaultRotateSpeed < 0 == isMirrored) return;
        isMirrored = !isMirrored;
        var place = Transform.LocalPosition;
        Transform.LocalPosition = place with { X = -place.X };
        Transform.LocalAngles = -Transform.LocalAngles;
    }

    /// <summary>After the clips, which move him as if he stood on the ring.</summary>
    protected override void OnLateUpdate()
    {
        if (ball == null) return;
        bool hasWon = ball._victoryEffect.ActiveSelf, isLost = !ball.Object.ActiveSelf;
        Get<Animator>()!.Set("Falling", ball.IsFalling && !hasWon && !isLost);
        mouth.SetActive(isLost || !hasWon && (ball.IsFalling || ball._ball.Position.Y - ground > Shouts));
        var ring = Transform.Position;      // he may still be on his way down to it
        at = isLost ? at.Nearing(ring with { Y = MathF.Min(ring.Y, at.Y) }, PerSecond) : ball._ball.Position + new Vector3(0, Seat, 0);
        own = rig.LocalPosition;
        rig.LocalPosition = own + Transform.ToLocal(at);
    }

    private void HopAlong()
    {
        if (ball == null || !ball.Object.ActiveSelf || ball.IsFalling || ball._victoryEffect.ActiveSelf) return;
        float now = ball._ball.Position.Y;
        if (wasSinking && now > height)
        {
            ground = height;
            Get<Animator>()!.Trigger("Jump");
        }

        (wasSinking, height) = (now < height || now == height && wasSinking, now);
    }
}
