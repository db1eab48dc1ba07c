namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>
/// What grows along with the eater: how far he notices food, how far one sees, and the note of a quick meal. What is too large for him only
/// wobbles.
/// </summary>
public sealed class Appetite : Component
{
    private const float ReachPerSize = 4.5f, Usual = 15, Least = .5f, QuickSeconds = .45f;
    private const int Highest = 12;
    private const float Wobble = 13, WobbleSeconds = .5f, Quiet = .45f, BumpPause = .35f;

    private readonly SoundSource bump = new();

    private int row;
    private float last = -1, nextBump;

    public required MunchSwellCharacter Eater { get; init; }
    public required Mood Air { get; init; }
    public required SphereCollider Reach { get; init; }
    public required VirtualCamera Shot { get; init; }

    protected override void OnStarted()
    {
        Object.Add(bump);
        Eater.Refused += Shake;
        Eater.Ate += _ =>
        {
            row = Clock.Time - last < QuickSeconds ? Math.Min(row + 1, Highest) : 0;
            last = Clock.Time;
            Eater._eatSound.TuneTo(row);
        };
    }

    private void Shake(Eatable food)
    {
        if (Clock.Time > nextBump) bump.Play(SoundBook.Bounce, Quiet);
        nextBump = Clock.Time + BumpPause;      // many at once are one
        if (food._renderer == null) return;
        var look = food._renderer.Transform;
        look.CompleteTweens();
        look.TweenPunchRotation(new(Wobble, 0, Wobble), WobbleSeconds, 4, .6f);
    }

    protected override void OnLateUpdate()
    {
        float reach = ReachPerSize * Eater._head.LocalScale.X;
        if (MathF.Abs(reach - Reach.Radius) > reach * .04f) Reach.Radius = reach;
        float away = Shot.FollowOffset.Length();
        Air.Scale = MathF.Max(away / Usual, Least);
        Shot.FarClip = MathF.Max(away * 8, 200);
        Shot.NearClip = away * .05f;
    }
}
