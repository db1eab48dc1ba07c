namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using R3;

/// <summary>
/// Gives the ball its weight: a splash and a jolt when it lands, drops and a jolt for every ring it breaks. While something hard holds
/// it, it trembles and the view closes in; stars and a leap of its friend tell that it was saved. A fire ends in smoke.
/// </summary>
public sealed class BallFeel : Component
{
    private const float Longest = 0.4f, CatchUp = 26, RollPerUnit = 95;
    private const float Tremble = 0.05f, TrembleSpeed = 70, Near = 2.6f, MostJolt = 2.2f, JoltPerRing = 0.09f;
    private const int Crumbs = 24, HopCrumbs = 12, Dust = 12, Splinters = 18, Stars = 9, Puffs = 12;

    /// <summary>Half as wide as it becomes.</summary>
    private const float Splash = 0.9f, SplashSeconds = 0.5f;

    private static readonly Vector3 Stretched = new(0.92f, 1.14f, 0.92f), Stuck = new(1.14f, 0.84f, 1.14f);

    public required BallBehaviour Ball { get; init; }
    public required PileDelveEngine Engine { get; init; }
    public required Particles CrumbsOfRings { get; init; }
    public required Particles DustOfLandings { get; init; }
    public required Particles SplintersOfImpacts { get; init; }
    public required Particles StarsOfRescues { get; init; }
    public required Particles SmokeOfFires { get; init; }
    public required ImpulseSource Jolt { get; init; }
    public required DivingCamera View { get; init; }

    private float lastHeight, behind, roll;
    private bool wasFalling, wasCaught, wasBurning;
    private int streak;
    private bool wasSinking;

    protected override void OnStarted()
    {
        lastHeight = Ball.Transform.Position.Y;
        Engine.LevelProgress.Skip(1).Subscribe(Break).RegisterTo(DestroyToken);
    }

    protected override void OnLateUpdate()
    {
        float height = Ball.Transform.Position.Y, way = lastHeight - height;
        lastHeight = height;
        bool falling = Ball.IsFalling, caught = Ball.IsCaught;
        if (wasFalling && !falling) Land(way);
        if (wasCaught && !falling) Rescue();
        if (caught && !wasCaught) Catch();
        if (falling && !wasFalling) Start();
        if (wasBurning && !Ball.IsBurning && !HasWon) GoOut();
        if (!falling && wasSinking && way < 0 && !HasWon) Hop();
        wasSinking = !falling && way > 0;
        (wasFalling, wasCaught, wasBurning) = (falling, caught, Ball.IsBurning);

        behind = behind.Nearing(0, CatchUp);
        View.Nearer = caught ? Near : 0;
        if (falling && !caught) roll += way * RollPerUnit;
        Show(caught);
    }

    protected override void OnDisabled()
    {
        if (wasCaught) Engine.PlaySound(SoundBook.Pop2);        // it has burst
    }

    private Rgba? HueBelow => TowerLook.Of(Engine._stack.RingMaterial)?.HueOf(Engine.LevelProgress.CurrentValue);

    private bool HasWon => Ball._victoryEffect.ActiveSelf;

    private void Show(bool caught)
    {
        var scale = Ball.Transform.LocalScale;
        var place = new Vector3(0, DelveMeshes.BallRadius + behind / scale.Y, 0);
        if (caught) place.X = MathF.Sin(Clock.Time * TrembleSpeed) * Tremble;

        // In the air the speed shapes the ball, whatever the bounce had just made of it.
        Transform.LocalScale = Ball.IsFalling ? (caught ? Stuck : Stretched) / scale : Vector3.One;
        Transform.LocalPosition = place;
        Transform.LocalAngles = new(roll, 0, 0);
    }

    private void Start()
    {
        streak = 0;
        Engine.PlaySound(SoundBook.Whoosh);
    }

    /// <summary>The ball is put on its ring at once; the eye sees it arrive.</summary>
    private void Land(float way)
    {
        behind = Math.Clamp(way, -Longest, Longest);
        DustOfLandings.Emit(Dust);
        if (!HasWon && HueBelow is { } hue) Object.Scene!.Add(new SceneObject("Splash", Ball.Transform.Position, scale: Splash / 3)
        {
            FruitSlices.Splash.Airy(hue), new Bursting { To = Splash, Seconds = SplashSeconds },
        });
        Jolt.Shake(HasWon ? MostJolt : 0.6f);
        Engine.PlaySound(HasWon ? SoundBook.Confetti : SoundBook.Land);
    }

    /// <summary>Even what holds him loses some crumbs.</summary>
    private void Hop() => CrumbsOfRings.Emit(HopCrumbs, HueBelow);

    private void GoOut()
    {
        SmokeOfFires.Emit(Puffs);
        Engine.PlaySound(SoundBook.Vanish);
    }

    private void Rescue()
    {
        StarsOfRescues.Emit(Stars);
        Ball._characterAnimator.Trigger("Jump");
        Engine.PlaySound(SoundBook.Star);
    }

    private void Catch()
    {
        SplintersOfImpacts.Emit(Splinters);
        Ball._characterAnimator.Trigger("Startle");
        Jolt.Shake(1.5f);
        Engine.PlaySound(SoundBook.Thud);
    }

    private void Break(int progress)
    {
        streak++;
        var look = TowerLook.Of(Engine._stack.RingMaterial);
        CrumbsOfRings.Emit(Crumbs, look?.Shade(progress - 1, progress).Colour);
        Jolt.Shake(MathF.Min(0.5f + streak * JoltPerRing, MostJolt));
    }
}
