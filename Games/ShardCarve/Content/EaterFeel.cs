namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The joy of it: blows that whistle, jolt and throw crumbs; a mouth that opens for what comes flying, and chews. Bites in quick succession sound
/// ever higher.
/// </summary>
internal sealed class EaterFeel : Component
{
    private const float Opening = 16, ChewSeconds = .26f, StreakSeconds = 1.2f, LeastJolt = .55f, StickSeconds = .045f, StickPace = .1f;
    private const int MostSteps = 14;

    private static readonly Vector3 Chew = new(.07f, -.12f, .07f), Teeth = new(0, -.16f, .4f);

    private SceneObject mouth = null!;
    private Transform neck = null!, head = null!;
    private float open, sinceBite = ChewSeconds;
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
        mouth = new("Mouth", scale: 0) { Pastry.OpenMouth.Airy() };
        body.Find("Rig/Hips/Neck/Head/Face")!.Add(mouth);
        (neck, head) = (body.Find("Rig/Hips/Neck")!.Transform, body.Find("Rig/Hips/Neck/Head")!.Transform);
        Axe.Hit += Strike;
    }

    protected override void OnDestroyed() => Axe.Hit -= Strike;

    protected override void OnLateUpdate()
    {
        if (Axe.IsSwinging && !wasSwinging) Blows.Play(SoundBook.Whoosh, .5f);
        wasSwinging = Axe.IsSwinging;
        sinceBite += Clock.Delta;
        if (Meal.Swallowed != swallowed) Bite();
        open = open.Nearing(sinceBite >= ChewSeconds && Meal.Flying > 0 ? 1 : 0, Opening);
        mouth.Transform.LocalScale = new Vector3(.5f + .6f * open, 1.1f, 1) * open;
        var swell = Axe.Transform.LocalScale;
        neck.LocalScale = new Vector3((swell.X + swell.Y + swell.Z) / 3) / swell;     // a face stays a face
        Lips.Position = mouth.Transform.Parent!.ToWorld(Teeth);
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
