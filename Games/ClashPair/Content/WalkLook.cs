namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Moves the legs of whoever is on his way, and lets him cheer once he is there. Until the next turn begins he shows us his face.</summary>
public sealed class WalkLook : Component
{
    /// <summary>Degrees for each unit off the middle: friends at both edges look at each other, and no blade sticks out of the picture.</summary>
    private const float Inwards = 9;

    private const float Cheers = 1.1f;

    /// <summary>The sword over his head, always ready to leap.</summary>
    private static readonly Clip Threat = new Clip("Threat", 1.1f, loops: true)
        .Turn("Arm.R", [(0, new(-14, 0, 140)), (.5f, new(-14, 0, 164)), (1, new(-14, 0, 140))])
        .Turn("Sword", [(0, new(72, 0, 0))]).Scale("Sword", [(0, 1.2f)])
        .Turn("Arm.L", [(0, new(-20, 0, -48)), (.5f, new(-34, 0, -62)), (1, new(-20, 0, -48))])
        .Turn("Hips", [(0, new(4, -8, 0)), (.5f, new(-3, 8, 0)), (1, new(4, -8, 0))])
        .Turn("Leg.L", [(0, new(-14, 0, 0))]).Turn("Leg.R", [(0, new(14, 0, 0))]);

    private static readonly StateTable Body = FigureMoves.Gaits().Add("Threat", Threat)
        .Go("Idle", "Threat", When.On("threatens")).Go("Threat", "Idle", When.Off("threatens"))
        .AddTriggered("Cheer", FigureClips.Cheer).Go("Cheer", "Idle", When.On("moving"))
        .Go("Cheer", "Idle", When.Off("glad"));

    private bool hasWalked;
    private float until;

    public required Character Character { get; init; }
    public required Animator Moves { get; init; }

    public static Animator Animator() => new(Body);

    /// <summary>Arms up, for a moment or for good.</summary>
    public void Cheer(float seconds = Cheers)
    {
        until = Clock.Time + seconds;
        Moves.Trigger("Cheer");
    }

    protected override void OnUpdate()
    {
        bool isOnHisWay = Character.movePath.Count > 0 && Character.busy;
        Moves.Set("moving", isOnHisWay);
        Moves.Set("running", true);
        Moves.Set("threatens", !isOnHisWay && !Character.dying);
        if (isOnHisWay) hasWalked = true;
        else if (hasWalked && Character.movePath.Count == 0)
        {
            hasWalked = false;
            if (!Character.dying) Cheer();
        }

        bool isGlad = Clock.Time < until && !Character.dying;
        Moves.Set("glad", isGlad);
        if (isGlad && !Character.anim.IsPlaying) Character.FaceTarget(Transform.Position - Vector3.UnitZ);
    }

    protected override void OnLateUpdate()
    {
        if (!Character.anim.IsPlaying) Moves.Transform.LocalAngles = new(0, Character.movePath.Count > 0 ? 0 : Transform.Position.X * Inwards, 0);
    }
}
