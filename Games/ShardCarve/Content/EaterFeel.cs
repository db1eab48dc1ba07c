namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The joy of it: blows that whistle, jolt and throw crumbs; a mouth that is always open for the next bite, and chews. Bites in quick succession
/// sound ever higher. Whoever stands and eats turns round, so that one sees it.
/// </summary>
internal sealed class EaterFeel : Component
{
    private const float Opening = 16, Nod = -18, Up = -9, UpAtWork = -34, ChewSeconds = .26f,
        StreakSeconds = 1.2f, LeastJolt = .55f, StickSeconds = .045f,
        StickPace = .1f;

    /// <summary>How far his mouth stays open when he chews: there is always more to come.</summary>
    private const float Chewing = .86f;

    /// <summary>How soon and how far he turns to the viewer.</summary>
    private const float TurnRate = 13, IdleSeconds = 1.1f, Aside = 24;

    /// <summary>So long after the blade has fallen he stands as he struck: one sees the blade in the cake.</summary>
    private const float BlowSeconds = Axe.BlowSeconds;

    /// <summary>At work he stands sideways: so far his chest and his head turn at most, until both his face and what he does are seen.</summary>
    private const float Profile = 68, Behind = 150, Quickly = 18, MostChest = 95, MostHead = 52, Turned = 42, MostNeck = 85;
    private const int MostSteps = 14;

    /// <summary>Who strikes straight at us hides his axe and what it cuts below himself: he stands aslant. So near to straight he keeps to the
    /// side that he has.</summary>
    private const float Aslant = 68, Undecided = 10;

    private static readonly Vector3 Chew = new(.07f, -.12f, .07f), Teeth = new(0, -.16f, .4f);

    private SceneObject mouth = null!;
    private Transform neck = null!, head = null!, figure = null!;
    private float open, up = Up, sinceBite, sinceWork = IdleSeconds, sinceBlow = BlowSeconds, turn, look, side = 1;
    private int swallowed, streak;
    private bool wasSwinging;

    public required CollectorManager Meal { get; init; }
    public required Axe Axe { get; init; }
    public required CharacterVisuals Look { get; init; }

    /// <summary>Goes along with his mouth.</summary>
    public required Transform Lips { get; init; }

    /// <summary>Its pitch rises with quick bites; blows have a source of their own.</summary>
    public required SoundSource Voice { get; init; }
    public required SoundSource Blows { get; init; }
    public required Particles Chips { get; init; }
    public required ImpulseSource Jolt { get; init; }

    protected override void OnStarted()
    {
        var body = Look.animator!.Object;
        figure = body.Transform;
        mouth = new("Mouth", scale: 0) { Pastry.OpenMouth.Airy() };
        body.Find("Rig/Hips/Neck/Head/Face")!.Add(mouth);
        (neck, head) = (body.Find("Rig/Hips/Neck")!.Transform, body.Find("Rig/Hips/Neck/Head")!.Transform);
        var edge = body.FindDeep("Edge")!;
        var snack = new Snack { Meal = Meal, Lips = Lips, Head = head, Arm = body.FindDeep("Arm.L")!.Transform };
        Object.Add(snack);
        Object.Add(new FreeFace { Head = head, Arm = body.FindDeep("Arm.R")!.Transform, Edge = edge.Transform, Snack = snack });
        Axe.Hit += Strike;
    }

    protected override void OnDestroyed() => Axe.Hit -= Strike;

    protected override void OnLateUpdate()
    {
        if (Axe.IsSwinging && !wasSwinging) Blows.Play(SoundBook.Whoosh, .5f);
        wasSwinging = Axe.IsSwinging;
        sinceBite += Clock.Delta;
        if (Meal.Swallowed != swallowed) Bite();
        bool isChewing = sinceBite < ChewSeconds;
        open = open.Nearing(isChewing ? Chewing : 1, Opening);
        mouth.Transform.LocalScale = new(.5f + .6f * open, 1.1f * open, 1);
        FaceViewer();
        up = up.Nearing(sinceWork == 0 && !isChewing ? UpAtWork : Up, TurnRate);        // his cap would hide him who bends over his work
        neck.LocalAngles = new(float.Lerp(up, MathF.Min(Nod, up), open), look, 0);
        var swell = Axe.Transform.LocalScale;
        neck.LocalScale = new Vector3((swell.X + swell.Y + swell.Z) / 3) / swell;     // a face stays a face
        ShowFace();
        Lips.Position = mouth.Transform.Parent!.ToWorld(Teeth);
    }

    private void FaceViewer()
    {
        sinceBlow = wasSwinging ? 0 : sinceBlow + Clock.Delta;
        bool isAtWork = sinceBlow < BlowSeconds || Look.animator!.IsOn("moving");
        sinceWork = isAtWork ? 0 : sinceWork + Clock.Delta;
        bool turns = !isAtWork && (Meal.Flying > 0 || sinceWork > IdleSeconds);
        var view = Stage.Current.Camera.Forward;
        float heading = figure.Parent!.Angles.Y, viewer = MathF.Atan2(-view.X, -view.Z) * (180 / MathF.PI);
        float away = Angles3.Difference(heading, viewer);
        if (MathF.Abs(away) > Behind && turn != 0) away = MathF.CopySign(away, turn);       // as near the other way round
        if (MathF.Abs(away) > Undecided) side = MathF.Sign(away);
        float needed = MathF.Abs(away) < Aslant ? away - side * Aslant : MathF.CopySign(MathF.Max(0, MathF.Abs(away) - Profile), away);
        float chest = Math.Clamp(needed, -MostChest, MostChest);
        turn = turn.Nearing(turns ? Angles3.Difference(heading, viewer + Aside) : chest, TurnRate);
        if (!turns) turn = Math.Clamp(turn, chest - Quickly, chest + Quickly);      // a blow is quicker than any turn
        look = look.Nearing(turns ? 0 : Math.Clamp(needed - chest, -MostHead, MostHead), TurnRate);
        figure.LocalAngles = new(0, turn, 0);
    }

    /// <summary>Whatever a blow does with his chest, his face is turned away from us by so much at most.</summary>
    private void ShowFace()
    {
        Vector3 view = -Stage.Current.Camera.Forward, nose = head.Forward;
        float away = Angles3.Difference(MathF.Atan2(nose.X, nose.Z) * (180 / MathF.PI), MathF.Atan2(view.X, view.Z) * (180 / MathF.PI));
        float over = Math.Clamp(MathF.CopySign(MathF.Max(0, MathF.Abs(away) - Turned), away), -MostNeck, MostNeck);
        if (over != 0) neck.Rotation = Angles3.ToRotation(0, over, 0) * neck.Rotation;
    }

    private void Bite()
    {
        streak = sinceBite < StreakSeconds ? Math.Min(streak + 1, MostSteps) : 0;
        (swallowed, sinceBite) = (Meal.Swallowed, 0);
        Voice.TuneTo(streak);
        Voice.Play(SoundBook.Gulp, .8f);
        head.KillTweens(complete: true);
        head.TweenPunchScale(Chew, ChewSeconds, 4, .6f);
    }

    private void Strike(Vector3 place, int things)
    {
        Blows.Play(SoundBook.Crunch);
        Blows.Play(SoundBook.Chop, .5f);
        Chips.Transform.Position = place;
        Chips.Emit(10 + 4 * things);
        Jolt.Shake(LeastJolt + .2f * things);
        Stick(DestroyToken).Forget();
    }

    /// <summary>For a blink, the blade sticks in what it cuts.</summary>
    private static async Task Stick(CancellationToken ct)
    {
        using (Clock.Scale(StickPace, "A blow")) await Wait.Seconds(StickSeconds * StickPace, ct);
    }
}
