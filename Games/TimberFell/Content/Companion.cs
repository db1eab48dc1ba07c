namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A fox that keeps the lumberjack company: on the side where his axe isn't, and where nothing stands in its way. To the other side it goes round
/// behind him.
/// </summary>
public sealed class Companion : Component
{
    private const float Size = .95f, Room = .3f, Middle = .55f, LooksEvery = .3f;
    private const float Pursuit = 5, Turning = 9, Moving = .5f, Lost = 5, Growing = 8, ToUs = 180, Askance = 24;

    private const float Apart = 1, Still = .01f;

    /// <summary>The share of his looks that goes to a side before the axe does, too; and how far behind him is the way to the other one.</summary>
    private const float Aims = .2f, Behind = 1.1f;

    /// <summary>However it runs, it shows us a cheek; and it keeps off the arrows that lead its master.</summary>
    private const float MostAway = 100, BeforeArrows = 1.7f, Half = .6f;

    /// <summary>So far behind the mill, and to a side of its middle, nobody would see it.</summary>
    private const float MillAside = 1.3f, MillBehind = 1.9f, FromMate = .8f;

    /// <summary>Where it keeps on the right of its master, best first; and on the left, where the keys lie.</summary>
    private static readonly Vector3[] Right = [new(1.2f, 0, -.45f), new(1, 0, -1), new(1.35f, 0, .4f), new(1.25f, 0, .95f)],
        Left = [new(-1.15f, 0, .35f), new(-1, 0, -.2f), new(-1, 0, .95f)];

    private static readonly Vector3 BeforeWood = new(-1.2f, 0, -.45f);

    private readonly Collider[] near = new Collider[1];
    private LeadingArrows? arrows;
    private MillFeel? mill;
    private Mate? mate;
    private Vector3 place = Right[0];
    private float nextLook, size, heading = ToUs;
    private bool isMoving, hasRoom = true;

    public required Transform Master { get; init; }

    /// <summary>What is switched off while he sits in the car.</summary>
    public required SceneObject Figure { get; init; }

    public required Animator Moves { get; init; }

    /// <summary>As long as a picture is taken of its master it sits before his wood.</summary>
    public bool IsPosing { get; set; }

    public static SceneObject Build(SceneObject master, SceneObject figure)
    {
        var pet = Pet.Create(Pets.Fox, name: "Fox");
        var moves = new Animator(PetClips.Moves);
        pet.Add(moves);
        pet.Add(new ContactShade { Radius = .3f });
        pet.Add(new Companion { Master = master.Transform, Figure = figure, Moves = moves });
        return pet;
    }

    protected override void OnStarted()
    {
        (mill, mate) = (Scenes.Find<MillFeel>(), Scenes.Find<Mate>());
        arrows = new(Master.Object);
    }

    protected override void OnLateUpdate()
    {
        if (Clock.Delta <= 0) return;
        LookForRoom();
        var master = Master.Position with { Y = 0 };
        Vector3 now = Transform.Position, goal = master + place;
        bool isLost = !Figure.IsActive || Vector3.Distance(now, goal) > Lost;
        bool isAcross = (now.X - master.X) * place.X < 0 && now.Z < master.Z + Behind / 2;
        var next = isLost ? goal : now.Nearing(isAcross ? master + new Vector3(0, 0, Behind) : goal, Pursuit);
        var apart = next - master;
        float far = apart.Length();         // nobody walks into him
        if (far < Apart) next = master + (far < Still ? place / place.Length() : apart / far) * Apart;
        var step = next - now;
        float speed = isLost ? 0 : step.Length() / Clock.Delta, side = MathF.Sign(place.X);
        Transform.Position = next;
        size = isLost ? 0 : size.Nearing(hasRoom ? Size : 0, Growing);
        Transform.LocalScale = new(size);

        float wanted = speed > Moving ? Askew(MathF.Atan2(step.X, step.Z) * (180 / MathF.PI)) : ToUs + side * Askance;
        heading += Angles3.Difference(heading, wanted) * (1 - MathF.Exp(-Turning * Clock.Delta));
        Transform.Angles = new(0, heading, 0);
        Moves.Set("Pace", MathF.Max(1, speed / (PetClips.WalkSpeed * Size)));
        if (isMoving == speed > Moving) return;
        isMoving = !isMoving;
        Moves.Set("moving", isMoving);
    }

    private void LookForRoom()
    {
        if (IsPosing) (place, hasRoom) = (BeforeWood, true);
        if (IsPosing || Clock.Time < nextLook) return;
        nextLook = Clock.Time + LooksEvery;
        float axe = Figure.Transform.Forward.X;
        bool isRight = MathF.Abs(axe) > Aims ? axe < 0 : place.X > 0;
        if (isRight == place.X > 0 && (hasRoom = IsFree(place))) return;
        foreach (var one in isRight ? Right : Left)
        {
            if (!IsFree(one)) continue;
            (place, hasRoom) = (one, true);
            return;
        }

        hasRoom = false;
    }

    private static float Askew(float course) => ToUs - Math.Clamp(Angles3.Difference(course, ToUs), -MostAway, MostAway);

    private bool IsFree(Vector3 from)
    {
        var at = (Master.Position with { Y = 0 }) + from;
        return WayOut.IsSeen(at + new Vector3(MathF.Sign(from.X) * Half, 0, 0)) && !IsBehindMill(at) && !IsOnMate(at)
            && arrows?.Cover(at, BeforeArrows) != true
            && Physics.OverlapSphere(at + new Vector3(0, Middle, 0), Room, near, Layers.Pickable & ~Layers.Mask(Layers.Player)) == 0;
    }

    /// <summary>Close before him it would hide his legs.</summary>
    private bool IsOnMate(Vector3 at) => mate != null && mate.Transform.LocalScale.X > 0
        && mate.Transform.Position - at is var way && MathF.Abs(way.X) < FromMate && MathF.Abs(way.Z) < FromMate;

    private bool IsBehindMill(Vector3 at) =>
        mill != null && at - mill.Transform.Position is var way && MathF.Abs(way.X) < MillAside && way.Z is > 0 and < MillBehind;
}
