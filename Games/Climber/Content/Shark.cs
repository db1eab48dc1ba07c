namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The face of the water: it looks up to who climbs, and takes all that falls.</summary>
public sealed class Shark : Component
{
    private const float Follow = 1.6f, Hunt = 9, Most = 1.5f, MostInHunt = 2.3f, LeapHeight = .9f, LeapSeconds = .7f, Lean = 9;

    /// <summary>Until somebody climbs the water is still low, and it stretches to see who comes.</summary>
    private const float Stretched = .75f, Rising = 2.2f;

    /// <summary>Later, too, all of its mouth is above the lower edge of the picture.</summary>
    private const float Gapes = .45f;

    /// <summary>Below whoever hangs still for so long it snaps again and again.</summary>
    private const float Patience = 5, Again = 3, SnapHeight = .2f, SnapSeconds = .9f;

    /// <summary>With its mouth full it lies lower.</summary>
    private const float Full = .12f;

    /// <summary>Who climbs needs room beside it; once it has caught him, it comes closer.</summary>
    private const float Away = .86f;

    /// <summary>The player, who looks out between the teeth.</summary>
    private const string Caught = "Caught";

    private const string Foam = "Foam";

    /// <summary>Degrees by which the player hangs out of its mouth.</summary>
    private const float Leaning = 48;

    /// <summary>Where its body ends below.</summary>
    private const float Foot = -2.1f;

    private SoundSource source = null!;
    private SceneObject caught = null!;
    private float x, still, nextSnap, depth = Stretched, size = Away;
    private Vector3 hold;

    public required global::Water Water { get; init; }

    public static SceneObject Build(global::Water water) => new("Shark", new Vector3(0, .1f, -1.75f))
    {
        new Shark { Water = water }, new LooksAtCatch(), new SceneObject(Foam) { ClimbMeshes.Foam.Airy(0xF2FDFF) },
        new SceneObject("Body")
        {
            ClimbMeshes.Shark.Drawn(), CaughtPlayer(),
        },
    };

    /// <summary>Too large to be swallowed: he leans out, waving, his legs down its throat.</summary>
    private static SceneObject CaughtPlayer()
    {
        var figure = Figure.Create(Outfit.Player);
        Faces.Frighten(figure, .01f, .03f, Faces.Gasp);
        figure.Find("Rig/Hips/Neck")!.Transform.LocalAngles = new(-Leaning, 0, 7);
        foreach (int side in FigureParts.Sides)
        {
            figure.Find(side < 0 ? "Rig/Leg.L" : "Rig/Leg.R")!.SetActive(false);
            figure.Find(side < 0 ? "Rig/Hips/Arm.L" : "Rig/Hips/Arm.R")!.Transform.LocalAngles = new(-Leaning, 0, side * 118);
        }

        figure.Transform.LocalAngles = new(Leaning, 180, 0);
        figure.Transform.LocalPosition = new(0, 0, -.62f);
        return new(Caught) { figure };
    }

    protected override void OnStarted()
    {
        caught = Object.FindDeep(Caught)!;
        caught.SetActive(false);
        source = new();
        Object.Add(source);
        Water.Swallowed += Bite;
    }

    protected override void OnDestroyed() => Water.Swallowed -= Bite;

    protected override void OnUpdate()
    {
        var engine = Scenes.Find<ClimberEngine>();
        var player = engine == null ? null : engine.Player;
        bool isHunting = player != null && player.Dead;
        float most = isHunting ? MostInHunt : Most, wanted = player == null ? 0 : Math.Clamp(player.Character.Position.X, -most, most);
        if (player != null && !player.Dead) Tease(player);
        x = x.Nearing(wanted, isHunting ? Hunt : Follow);
        depth = depth.Nearing(caught.ActiveSelf ? Full : player == null || player._score == 0 && !player.Dead ? Stretched : Gapes, Rising);
        size = size.Nearing(isHunting ? 1 : Away, Rising);
        Transform.LocalScale = new(size);
        Transform.LocalPosition = new(x, .1f + depth + MathF.Sin(Clock.Time * 2.2f) * .08f, Transform.LocalPosition.Z);
        Object.Find(Foam)!.Transform.LocalPosition = new(0, MathF.Max(-Transform.LocalPosition.Y / size, Foot), 0);
        Transform.LocalAngles = new(0, 4 + MathF.Sin(Clock.Time * .9f) * 8, MathF.Sin(Clock.Time * 1.4f) * 4 - (wanted - x) * Lean);
    }

    private void Tease(global::Climber player)
    {
        bool hasBegun = player._score > 0;
        still = hasBegun && player._pivotPoint.Position == hold ? still + Clock.Delta : 0;
        hold = player._pivotPoint.Position;
        if (still < Patience || Clock.Time < nextSnap) return;
        nextSnap = Clock.Time + Again;
        source.Play(SoundBook.Chop);
        Leap(SnapHeight, SnapSeconds);
    }

    private void Bite(global::Climber prey)
    {
        if (prey.IsPlayer) caught.SetActive(true);
        source.Play(SoundBook.Crunch);
        source.Play(SoundBook.Splash);
        x = Math.Clamp(prey.Character.Position.X, -MostInHunt, MostInHunt);
        Leap(LeapHeight, LeapSeconds);
    }

    private void Leap(float height, float seconds)
    {
        var body = Object.Find("Body")!.Transform;
        body.KillTweens(complete: true);
        body.TweenLocalJump(Vector3.Zero, height, seconds);
        body.TweenPunchScale(new(.12f, -.16f, .12f), seconds, 3, .6f);
    }
}
