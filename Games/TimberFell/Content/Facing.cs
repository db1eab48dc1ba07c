namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.Trees;

/// <summary>
/// Turns what is seen of the lumberjack softly: to where he walks; while he chops, beside the nearest tree rather than before it, so that
/// his face is seen; and when he rests, to whoever looks on. On his way he looks over his shoulder at us, or one would see nothing but his cap.
/// </summary>
public sealed class Facing : Component
{
    private const float TurnSeconds = 0.16f, RestTurnSeconds = 0.5f, Remainder = 0.01f, RestsAfter = 0.15f;

    /// <summary>How far from facing the tree he stands, and how far from facing the camera at least.</summary>
    private const float Beside = 50, Askance = 18;

    /// <summary>How far the head turns to the camera, and how much of the swing it takes part in.</summary>
    private const float Glance = 32, FollowsSwing = 0.45f;

    /// <summary>The same for who walks; he looks up, too, as the camera is above him.</summary>
    private const float GlanceWalking = 72, LooksUp = 14, StraightBehind = 150;

    /// <summary>
    /// The load hangs at least so far from straight behind him, as we see him, on the one shoulder or the other: head and hat would hide it. It
    /// changes shoulders only when he has turned so far.
    /// </summary>
    private const float Slung = 72, ChangesShoulders = 24;

    /// <summary>However he swings the axe, and even while he whirls, his eyes keep to us, as a dancer's do.</summary>
    private const float MostSpotting = 105, ToUs = .8f, Spots = 14;

    /// <summary>Farther round, the load on his back would hide his face.</summary>
    private const float MostAway = 86;

    /// <summary>Before a blow his arm is longer than usual, the axe leans away from his head, and lies in his hand at such an angle.</summary>
    private const float Stretched = 1.85f, Lean = .5f, Grip = 35;

    private const string Whirling = "Harvesting With Powerup";

    public required PlayerCharacterBehaviour Character { get; init; }
    public required TreeEngine Trees { get; init; }
    public required Animator Moves { get; init; }
    public required Transform Hips { get; init; }
    public required Transform Neck { get; init; }

    /// <summary>Holds the axe.</summary>
    public required Transform Arm { get; init; }

    /// <summary>Stands upright on his back, however he bends.</summary>
    public required Transform Carrier { get; init; }

    private Quaternion rotation = Quaternion.Identity;
    private float beside, glance, lift, rested, spotting, slung, shoulder = 1, strap = 1;

    public bool IsChopping => !Character.IsMoving && Moves.IsOn("harvesting");

    /// <summary>He sits in the car, where one sees nothing of this figure.</summary>
    public bool IsRiding => !Hips.Object.IsActive;

    /// <summary>Where the tree stands that he fells, if he does.</summary>
    public Vector3? Tree => IsChopping ? NearestTree() : null;

    protected override void OnLateUpdate()
    {
        var (goal, turnSeconds, wantedBeside, wantedGlance) = (Transform.Parent!.Rotation, TurnSeconds, 0f, 0f);
        bool isChopping = IsChopping, isWalking = Character.IsMoving;
        rested = isWalking || isChopping ? 0 : rested + Clock.Delta;
        if (isChopping && Moves.IsOn(Whirling)) goal = Angles3.ToRotation(0, ToCamera, 0);
        else if (isChopping && NearestTree() is { } trunk)
        {
            float tree = Heading(trunk - Transform.Position), toCamera = Angles3.Difference(tree, ToCamera), side = MathF.Sign(toCamera);
            wantedBeside = side * Math.Clamp(MathF.Abs(toCamera) - Askance, 0, Beside);
            wantedGlance = side * MathF.Min(Glance, MathF.Abs(toCamera - wantedBeside));
            goal = Angles3.ToRotation(0, tree + wantedBeside, 0);
        }
        else if (isWalking)
        {
            float toUs = Angles3.Difference(Heading(Transform.Parent!.Forward), ToCamera);
            if (MathF.Abs(toUs) < StraightBehind) shoulder = MathF.Sign(toUs);     // straight away from us he keeps to the one he looked over
            wantedGlance = shoulder * MathF.Min(GlanceWalking, MathF.Abs(toUs));
        }
        else if (rested > RestsAfter) (goal, turnSeconds) = (Angles3.ToRotation(0, ToCamera, 0), RestTurnSeconds);
        else goal = rotation;       // between two trees he does not show his back

        rotation = Quaternion.Slerp(goal, rotation, Left(turnSeconds));
        Transform.Rotation = rotation;
        beside = float.Lerp(wantedBeside, beside, Left(TurnSeconds));
        glance = float.Lerp(wantedGlance, glance, Left(TurnSeconds));
        lift = float.Lerp(isWalking ? LooksUp : 0, lift, Left(TurnSeconds));
        Swing();
    }

    /// <summary>With the axe comes the whole upper body, as far as the tree.</summary>
    private void Swing()
    {
        float blow = AxeClips.BlowOf(Hips), swing = -beside * blow;
        Hips.LocalRotation = Angles3.ToRotation(0, swing, 0) * Hips.LocalRotation;
        float away = ToUsFrom(Hips);
        if (IsChopping && MathF.Abs(away) > MostAway)
            Hips.LocalRotation = Angles3.ToRotation(0, away - MathF.CopySign(MostAway, away), 0) * Hips.LocalRotation;
        spotting = spotting.Nearing(Moves.IsOn("harvesting") ? 1 : 0, Spots);
        float usual = glance - swing * (1 - FollowsSwing), toUs = Math.Clamp(ToUsFrom(Hips) * ToUs, -MostSpotting, MostSpotting);
        if (IsChopping && !Moves.IsOn(Whirling)) RaiseAxe(blow);
        SlingLoad();
        Neck.LocalAngles = new(-float.Lerp(lift, LooksUp, spotting), float.Lerp(usual, toUs, spotting), 0);
    }

    private void SlingLoad()
    {
        float behind = Angles3.Difference(ToCamera, Heading(Hips.Forward)), wanted = 0;
        if (MathF.Abs(behind) > ChangesShoulders) strap = MathF.Sign(behind);
        if (strap * behind < Slung && !Moves.IsOn(Whirling)) wanted = strap * Slung - behind;
        slung = float.Lerp(wanted, slung, Left(TurnSeconds));
        Carrier.LocalPosition = Vector3.Transform(Lumberjack.Back, Angles3.ToRotation(0, slung, 0));
        Carrier.Rotation = Angles3.ToRotation(0, Heading(Hips.Forward) + slung, 0);
    }

    /// <summary>He holds it up beside his head, as we see him: behind it one would see a blade that grows out of his cap.</summary>
    private void RaiseAxe(float blow)
    {
        float drawn = 1 - blow;
        var right = Stage.Current.Camera.Right;
        Vector3 x = Vector3.Cross(right, Vector3.UnitY), y = Vector3.Normalize(right + Lean * Vector3.UnitY), z = Vector3.Cross(x, y);
        var raised = Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        Arm.Rotation = Quaternion.Slerp(Arm.Rotation, raised * Angles3.ToRotation(0, -Grip, 0), drawn);
        Arm.LocalScale = new(1, float.Lerp(Arm.LocalScale.Y, Stretched, drawn), 1);
    }

    private static float ToUsFrom(Transform part) => Angles3.Difference(Heading(part.Forward), ToCamera);

    private static float ToCamera => Heading(-Stage.Current.Camera.Forward);

    private static float Heading(Vector3 way) => MathF.Atan2(way.X, way.Z) * (180 / MathF.PI);

    private static float Left(float seconds) => MathF.Pow(Remainder, Clock.Delta / seconds);

    private Vector3? NearestTree()
    {
        Vector3? nearest = null;
        float least = float.MaxValue;
        var range = Trees.TreesInPlayerRange;
        for (int i = 0; i < range.Count; i++)
            foreach (var place in Trees.GetTreePosition(range[i]))
            {
                float far = Vector3.DistanceSquared(place, Transform.Parent!.Position);
                if (far < least) (nearest, least) = (place, far);
            }

        return nearest;
    }
}
