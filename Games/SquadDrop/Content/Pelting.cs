namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Somebody who doesn't fight, but can't keep out of it: throws wet balloons or snow at the nearest foe, or at a rival across the field while
/// there is none. It bowls people over, and hurts nobody.
/// </summary>
internal sealed class Pelting : Component
{
    /// <summary>The trigger of his animator, and the state that it leads to.</summary>
    public const string Throw = "Pelt";

    private const float Farthest = 11, Nearest = 1.5f, Flight = .75f, FlightHeight = 1.7f, Hand = 1.7f, Chest = .45f, Radius = .3f, Splash = .66f,
        SplashSeconds = .55f, Scatters = 1.25f, Least = .01f;

    /// <summary>A rival is only teased: it bursts beside him, towards the middle, and his face stays free.</summary>
    private const float Misses = .95f;

    /// <summary>It bursts so far behind whoever it meets: one sees his face before the splash.</summary>
    private const float Beyond = .6f;

    private float next;

    public required SquadDropEngine Engine { get; init; }
    public required Season Season { get; init; }
    public required Animator Moves { get; init; }
    public required bool IsOwn { get; init; }

    /// <summary>Whether his hands are free.</summary>
    public required Func<bool> IsReady { get; init; }

    /// <summary>Of his ball.</summary>
    public float Size { get; init; } = .7f;

    /// <summary>Seconds from throw to throw, and until the first.</summary>
    public required float Every { get; init; }
    public required float First { get; init; }

    /// <summary>Whom he means while no foe is near.</summary>
    public Func<Transform?>? Rival { get; init; }

    /// <summary>He begins to throw.</summary>
    public event Action? Aimed;

    protected override void OnStarted() => next = Clock.Time + First;

    protected override void OnUpdate()
    {
        if (Clock.Time < next || !Engine.GameActive || !IsReady() || FindAim() is not { } aim) return;
        next = Clock.Time + Every;
        Moves.Trigger(Throw);
        Aimed?.Invoke();
        Tweens.After(TroopClips.ThrowLeaves, () => Release(aim)).For(this);
    }

    private Transform? FindAim()
    {
        Transform? nearest = null;
        float best = Farthest;
        foreach (var unit in Engine.Units)
        {
            if (unit.PlayerTeam == IsOwn || unit.IsRooted) continue;
            float far = Vector3.Distance(unit.Transform.Position, Transform.Position);
            if (far > Nearest && far < best) (nearest, best) = (unit.Transform, far);
        }

        return nearest ?? Rival?.Invoke();
    }

    private void Release(Transform aim)
    {
        if (aim.Object == null) return;
        var unit = aim.Object.Get<SquadDropUnit>();
        var goal = (unit == null ? aim.Position : unit.Shown) + (Stage.Current.Camera.Forward with { Y = 0 }) * Beyond;
        if (unit == null) goal.X -= MathF.CopySign(Misses, goal.X);
        var ball = new SceneObject("Pelted", Transform.Position + new Vector3(0, Hand, 0), scale: Size)
        {
            Sandpit.Balloon.Drawn(Season.Shot), new Particles { Style = Shots.Wake, IsEmitting = true },
        };
        Scenes.Active.Add(ball);
        ball.Transform.TweenTurn(new(200, 0, 0), Flight);
        ball.Transform.TweenJump(goal with { Y = goal.Y + Chest }, FlightHeight, Flight).RoundFaces(Size * Radius).OnComplete(() => Burst(ball));
    }

    private void Burst(SceneObject ball)
    {
        Scenes.Active.Add(new SceneObject("Splat", ball.Transform.Position, scale: Splash / 3)
        {
            Sandpit.Splash.Airy(Season.Spray), new Bursting { To = Splash, Seconds = SplashSeconds },
        });
        var place = ball.Transform.Position with { Y = 0 };
        ball.Destroy();
        foreach (var unit in Engine.Units)
        {
            if (unit.PlayerTeam == IsOwn || unit.Get<TroopFeel>() is not { } feel) continue;
            var way = (unit.Shown - place) with { Y = 0 };
            if (way.Length() < Scatters) feel.Toss(way.Length() > Least ? Vector3.Normalize(way) : -unit.Transform.Forward);
        }
    }
}
