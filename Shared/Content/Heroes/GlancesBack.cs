namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs on whatever carries a puppet that mostly shows us its back. While it stands and has nothing to do, it turns round to us. It looks over
/// its shoulder at us when it comes, when its ride has stood still for two seconds, now and then on his way or at work, and whenever the game
/// calls <see cref="Now"/>.
/// </summary>
public sealed class GlancesBack : Component
{
    private const float Lasts = 1.7f, StandsStill = 2, Again = 7, PerSecond = 7, Still = .3f;

    /// <summary>So long one may see nothing but the back of somebody who is busy.</summary>
    public float Away { get; init; } = 1.75f;

    /// <summary>Degrees that the body and the head turn at most, and by how much he looks up.</summary>
    private const float MostBody = 42, MostHead = 98, BodyShare = .32f, MostUp = 16;

    /// <summary>After so many seconds of idleness he comes round, and leaves so many degrees between his chest and us.</summary>
    private const float Idles = .6f, Quarter = 34, RoundPerSecond = 6, BackPerSecond = 16;

    private Joint rig, hips, neck;
    private Animator? moves;
    private Vector3 place;
    private float stillFor, idleFor, until, share, round, side;
    private bool isIdle;

    /// <summary>A part that clips and other components may turn as well; what they do is kept.</summary>
    private struct Joint
    {
        private Quaternion own, written;

        public Transform? Part;

        public void Turn(float up, float aside)
        {
            if (Part!.LocalRotation != written) own = Part.LocalRotation;
            Part.LocalRotation = Angles3.ToRotation(up, aside, 0) * own;
            written = Part.LocalRotation;
        }
    }

    /// <summary>The hero of the scene has done something well, and looks whether we have seen it.</summary>
    public static void Now() => Scenes.Find<GlancesBack>()?.Glance();

    public void Glance() => (until, isIdle, side) = (Clock.Time + Lasts, false, 0);

    protected override void OnStarted() => Glance();

    protected override void OnLateUpdate()
    {
        if (!FindJoints()) return;
        bool hasMoved = Vector3.Distance(place, Transform.Position) > Still * Clock.Delta;
        place = Transform.Position;
        stillFor = hasMoved ? 0 : stillFor + Clock.Delta;
        if (hasMoved && isIdle) (until, isIdle) = (Clock.Time, false);
        if (stillFor > StandsStill)
        {
            Glance();
            (isIdle, stillFor) = (true, StandsStill - Again);
        }

        bool isBusy = hasMoved || !IsIdle();
        if (isBusy && Clock.Time > until + Away && Vector3.Dot(rig.Part!.Parent!.Forward, Stage.Current.Camera.Forward) > 0) Glance();
        idleFor = isBusy ? 0 : idleFor + Clock.Delta;
        bool wasTurned = share > 0 || round > 0;
        var picture = OutputCamera.Main;
        bool isShownAlready = picture != null && picture.Aside is not null;     // somebody turns him to us, and behind him there is nobody
        bool comesRound = idleFor > Idles && !isShownAlready;
        share = Approach(share, comesRound || Clock.Time < until && !isShownAlready, PerSecond);
        round = Approach(round, comesRound, comesRound ? RoundPerSecond : BackPerSecond);
        if (share == 0 && round == 0 && !wasTurned) return;

        var toUs = rig.Part!.Parent!.ToLocalDirection(Stage.Current.Camera.Position - neck.Part!.Position);
        float aside = MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI, up = MathF.Atan2(toUs.Y, new Vector2(toUs.X, toUs.Z).Length()) * 180 / MathF.PI;
        if (side == 0 || MathF.Abs(aside) < 90) side = aside < 0 ? -1 : 1;
        if (MathF.Abs(aside) > 90) aside = side * MathF.Abs(aside);     // straight behind him both ways are as long
        float turn = MathF.CopySign(MathF.Max(0, MathF.Abs(aside) - Quarter), aside) * round;
        rig.Turn(0, turn);
        aside -= turn;
        float body = Math.Clamp(aside * BodyShare, -MostBody, MostBody), head = Math.Clamp(aside - body, -MostHead, MostHead);
        hips.Turn(0, body * share);
        neck.Turn(-Math.Clamp(up / 2, 0, MostUp) * share, head * share);
    }

    private static float Approach(float value, bool isWanted, float pace)
    {
        value = value.Nearing(isWanted ? 1 : 0, pace);
        return value < .01f && !isWanted ? 0 : value;
    }

    private bool IsIdle() => moves != null && moves.StateOf() == "Idle" && !moves.IsOn("harvesting");

    /// <summary>Whoever changes his clothes gets a new body.</summary>
    private bool FindJoints()
    {
        if (neck.Part is { } known && known.Object != null && known.Object.IsActive) return true;
        if (Object.FindDeep("Neck") is not { Parent: { } trunk } found) return false;
        (neck, hips, rig) = (new() { Part = found.Transform }, new() { Part = trunk.Transform }, new() { Part = trunk.Transform.Parent });
        moves = trunk.GetInParents<Animator>();
        return true;
    }
}
