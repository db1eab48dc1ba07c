namespace Quandrel.Jumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lies between two backs with an open mouth, and hopes for a short jump. Whoever lands on it is lost.</summary>
public sealed class Crocodile : Component
{
    private const float Size = .8f, Wide = 46, Shut = 3, Reach = 3.4f, Sulky = 12, SnapSeconds = .11f, ComeSeconds = .55f;

    /// <summary>It leaps at whoever flies over it, always a little too late.</summary>
    private const float Below = .75f, High = .5f, Leap = .42f, LeapSeconds = .5f;

    /// <summary>So far it slinks off then, into the reeds.</summary>
    private const float Sulking = 1.5f, SulkSeconds = 1.4f;

    private const float ComePace = 5;

    private bool snaps, hasLeapt;
    private float leap, away;

    /// <summary>Who may fly over it.</summary>
    public Transform? Prey { get; set; }

    /// <summary>It has shut its mouth on nothing.</summary>
    public event Action? Missed;

    public required Transform Jaw { get; init; }

    /// <summary>Degrees by which its mouth is open while it waits.</summary>
    public required float Open { get; init; }

    /// <summary>So far beside the gap it is seen.</summary>
    public required float Aside { get; init; }

    /// <param name="side">-1 comes from the left of who jumps, 1 from his right.</param>
    /// <param name="open">Degrees: where there is little room, it only grins.</param>
    /// <param name="aside">There, it waits beside the gap, and hides nobody's face.</param>
    public static SceneObject Build(Vector3 place, int side, float open, float aside)
    {
        var jaw = new SceneObject("Jaw", RiverMeshes.Hinge, new(0, 0, open)) { RiverMeshes.Jaw.Drawn() };
        return new("Crocodile", place, new(0, side < 0 ? 0 : 180, 0), Size)
        {
            new Platform { Solid = false }, new BoxCollider { IsTrigger = true, Size = new(3.4f, .5f, .5f), Centre = new(-.4f, .45f, 0) },
            new SceneObject("Look") { new Crocodile { Jaw = jaw.Transform, Open = open, Aside = aside }, RiverMeshes.Crocodile.Drawn(), jaw },
        };
    }

    /// <summary>Comes for who has fallen in, if he is near.</summary>
    public bool Snap(Vector3 prey)
    {
        var root = Transform.Parent!;
        if (snaps || Vector3.Distance(prey, root.Position) > Reach) return false;
        snaps = true;
        var way = prey - root.Right * (.75f * Size);
        root.TweenMove(way with { Y = root.Position.Y }, ComeSeconds).Ease(Ease.InOutQuad);
        Tweens.Sequence().Append(Jaw.TweenAngles(new(0, 0, Wide), ComeSeconds)).Append(Jaw.TweenAngles(new(0, 0, Shut),
            SnapSeconds).Ease(Ease.InQuad)).For(Object);
        return true;
    }

    private void LeapUp()
    {
        hasLeapt = snaps = true;
        Tweens.Number(0, 1, LeapSeconds, share => leap = MathF.Sin(share * MathF.PI) * Leap).For(this);
        Tweens.Sequence().Append(Jaw.TweenAngles(new(0, 0, Wide), LeapSeconds / 3)).Append(Jaw.TweenAngles(new(0, 0, Shut), SnapSeconds)
            .Ease(Ease.InQuad)).OnComplete(() =>
            {
                snaps = false;
                Missed?.Invoke();
                var root = Transform.Parent!;
                root.TweenMove(root.Position - root.Right * Sulking, SulkSeconds).Ease(Ease.InOutSine);
            }).For(Object);
    }

    protected override void OnUpdate()
    {
        away = away.Nearing(snaps ? 0 : Aside, ComePace);
        Transform.LocalPosition = new(-away, MathF.Sin(Clock.Time * 1.3f + Transform.Position.Z) * .03f + leap, 0);
        if (!hasLeapt && Prey != null && Prey.Position.Y > High && Prey.Position.Z > Transform.Position.Z + Below) LeapUp();
        if (!snaps) Jaw.LocalAngles = new(0, 0, (hasLeapt ? Sulky : Open) + MathF.Sin(Clock.Time * 2.1f + Transform.Position.Z) * 7);
    }
}
