namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs on whatever carries a puppet that would mostly show us its back, and lets us see its face. While it stands and has nothing to do, it turns
/// round to us. It looks over its shoulder at us when it comes, when its ride has stood still for two seconds, now and then on its way or at work,
/// and whenever the game calls <see cref="Now"/>.
/// </summary>
public sealed class GlancesBack : Component
{
    private const float Lasts = 1.7f, StandsStill = 2, Again = 7, PerSecond = 7, Still = .3f;

    /// <summary>Degrees that the body and the head turn at most, and by how much he looks up.</summary>
    private const float MostBody = 42, MostHead = 98, BodyShare = .32f, MostUp = 16;

    /// <summary>After so many seconds of idleness he comes round, and leaves so many degrees between his chest and us.</summary>
    private const float Idles = .6f, Quarter = 34, RoundPerSecond = 6, BackPerSecond = 16;

    /// <summary>An actor turns his whole body as soon as there are so many degrees between his way and us, and his head so much more.</summary>
    private const float Profile = 80, ActorsBody = 46, ActorsHead = 82, HeadPerBody = 3.3f;

    /// <summary>From here on both ways round to us are about as long, and he keeps to the one he took.</summary>
    private const float StraightBehind = 150;

    private Joint rig, hips, neck, head;
    private Animator? moves;
    private Vector3 place;
    private float stillFor, idleFor, until, share, round, acted, lifted, side, raised;
    private bool isIdle;

    /// <summary>So long one may see nothing but the back of somebody who is busy.</summary>
    public float Away { get; set; } = 1.75f;

    /// <summary>Actors don't turn their backs on those who watch: whatever he does, he is seen from the side at least, and looks round.</summary>
    public bool IsActor { get; set; }

    /// <summary>Whether he turns round to us as soon as he stands still. Somebody who aims must not.</summary>
    public bool ComesRound { get; set; } = true;

    /// <summary>By how much of the way he lifts his head from his work to us: who bends over it shows nothing but his cap.</summary>
    public float LooksUp { get; set; }

    /// <summary>By how much of the way he always holds his face up to us: a cap with a load on it would hide it from above.</summary>
    public float HoldsHeadUp { get; init; }

    /// <summary>Whether he lies flat in the air just now. He would show us nothing but his cap, and lifts his head to us.</summary>
    public Func<bool>? LiesFlat { get; init; }

    /// <summary>Whether somebody else turns him to us: behind him there is nobody then.</summary>
    internal static bool IsShownAlready
    {
        get
        {
            var picture = OutputCamera.Main;
            return picture != null && picture.Aside is not null;
        }
    }

    /// <summary>Something has been done well, and those who did it look whether we have seen it.</summary>
    public static void Now()
    {
        foreach (var somebody in Scenes.FindAll<GlancesBack>()) somebody.Glance();
    }

    public void Glance() => (until, isIdle, side) = (Clock.Time + Lasts, false, 0);

    protected override void OnStarted() => Glance();

    protected override void OnLateUpdate()
    {
        if (!FindJoints()) return;
        bool isShownAlready = IsShownAlready;
        bool wasTurned = share > 0 || round > 0 || lifted > 0, isFlat = LiesFlat != null && LiesFlat();
        LookWhatHeDoes();
        bool comesRound = ComesRound && idleFor > Idles && !isShownAlready && !isFlat;
        share = Approach(share, comesRound || Clock.Time < until && !isShownAlready && !isFlat, PerSecond);
        round = Approach(round, comesRound, comesRound ? RoundPerSecond : BackPerSecond);
        lifted = Approach(lifted, isFlat, PerSecond);
        if (share == 0 && round == 0 && lifted == 0 && !wasTurned && !IsActor) return;
        var eye = Stage.Current.Camera.Position;
        Turn(rig.Part!.Parent!.ToLocalDirection(eye - neck.Part!.Position), IsActor && !isFlat);
        raised = raised.Nearing(LooksUp > HoldsHeadUp && moves != null && moves.IsOn("harvesting") ? LooksUp : HoldsHeadUp, PerSecond);
        head.Face(eye, MathF.Max(lifted, raised));
    }

    private static float Approach(float value, bool isWanted, float pace)
    {
        value = value.Nearing(isWanted ? 1 : 0, pace);
        return value < .01f && !isWanted ? 0 : value;
    }

    private void LookWhatHeDoes()
    {
        bool hasMoved = Vector3.Distance(place, Transform.Position) > Still * Clock.Delta;
        place = Transform.Position;
        stillFor = hasMoved ? 0 : stillFor + Clock.Delta;
        if (hasMoved && isIdle) (until, isIdle) = (Clock.Time, false);
        if (stillFor > StandsStill)
        {
            Glance();
            (isIdle, stillFor) = (true, StandsStill - Again);
        }

        bool isBusy = hasMoved || moves == null || moves.StateOf() != "Idle" || moves.IsOn("harvesting");
        bool isAway = Vector3.Dot(rig.Part!.Parent!.Forward, Stage.Current.Camera.Forward) > 0;
        if (isBusy && isAway && !IsActor && Clock.Time > until + Away) Glance();
        idleFor = isBusy ? 0 : idleFor + Clock.Delta;
    }

    private void Turn(Vector3 toUs, bool acts)
    {
        float aside = MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI, up = MathF.Atan2(toUs.Y, new Vector2(toUs.X, toUs.Z).Length()) * 180 / MathF.PI;
        if (side == 0 || MathF.Abs(aside) < StraightBehind) side = aside < 0 ? -1 : 1;
        aside = side * MathF.Abs(aside);
        acted = acted.Nearing(acts ? side * Math.Clamp(MathF.Abs(aside) - Profile, 0, ActorsBody) : 0, BackPerSecond);
        float turn = Farther(MathF.CopySign(MathF.Max(0, MathF.Abs(aside) - Quarter), aside) * round, acted);
        rig.Turn(0, turn);
        aside -= turn;
        float body = Math.Clamp(aside * BodyShare, -MostBody, MostBody), head = Math.Clamp(aside - body, -MostHead, MostHead);
        float actorsHead = Math.Clamp(acted * HeadPerBody, -ActorsHead, ActorsHead) * (1 - round);
        hips.Turn(0, body * share);
        float lifts = acts ? 1 : MathF.Max(share, MathF.Abs(actorsHead) / ActorsHead);      // or his cap would hide his eyes
        neck.Turn(-Math.Clamp(up / 2, 0, MostUp) * lifts, Farther(head * share, actorsHead));
    }

    private static float Farther(float one, float other) => MathF.Abs(one) > MathF.Abs(other) ? one : other;

    /// <summary>Whoever changes his clothes gets a new body.</summary>
    private bool FindJoints()
    {
        if (neck.Part is { } known && known.Object != null && known.Object.IsActive) return true;
        if (Object.FindDeep("Neck") is not { Parent: { } trunk } found) return false;
        (neck, hips, rig) = (new() { Part = found.Transform }, new() { Part = trunk.Transform }, new() { Part = trunk.Transform.Parent });
        head = new() { Part = found.Find("Head")!.Transform };
        moves = trunk.GetInParents<Animator>();
        return true;
    }
}
