namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A fox that keeps the lumberjack company: always nearer to us than he, where it neither hides him nor is hidden, on the side where his axe isn't.
/// </summary>
public sealed class Companion : Component
{
    private const float Size = .95f, Room = .3f, Middle = .55f, LooksEvery = .3f;
    private const float Pursuit = 5, Turning = 9, Moving = .5f, Lost = 5, ToUs = 180, Askance = 24;

    private const float Apart = 1.2f, Still = .01f;

    /// <summary>However it runs, it shows us a cheek; and it keeps off the arrows that lead its master.</summary>
    private const float MostAway = 100, BeforeArrows = 1.7f, Half = .6f;

    /// <summary>So far behind the mill, and to a side of its middle, nobody would see it.</summary>
    private const float MillAside = 1.3f, MillBehind = 1.9f;

    /// <summary>Where it keeps on the right of its master, best first; on the left it is the same.</summary>
    private static readonly Vector3[] Places = [new(1.3f, 0, -1.4f), new(1.5f, 0, -.6f), new(.9f, 0, -1.8f)];

    private readonly Collider[] near = new Collider[1];
    private LeadingArrows? arrows;
    private MillFeel? mill;
    private Facing? woodcutter;
    private Vector3 place = Places[0];
    private float nextLook, away;
    private bool isMoving, hasRoom = true;

    /// <summary>Its master, as he is seen; switched off while he sits in the car.</summary>
    public required SceneObject Figure { get; init; }

    public required Animator Moves { get; init; }

    /// <summary>Where it sits as long as a picture is taken of its master, seen from him.</summary>
    public Vector3? Pose { get; set; }

    public static SceneObject Build(SceneObject figure)
    {
        var pet = Pet.Create(Pets.Fox, name: "Fox");
        var moves = new Animator(PetClips.Moves);
        pet.Add(moves);
        pet.Add(new ContactShade { Radius = .3f });
        pet.Add(new Companion { Figure = figure, Moves = moves });
        return pet;
    }

    protected override void OnStarted()
    {
        (mill, woodcutter) = (Scenes.Find<MillFeel>(), Scenes.Find<Facing>());
        arrows = new();
    }

    protected override void OnLateUpdate()
    {
        if (Clock.Delta <= 0) return;
        LookForRoom();
        var master = Figure.Transform.Position with { Y = 0 };
        Vector3 now = Transform.Position, goal = master + place;
        bool isLost = !Figure.IsActive || Vector3.Distance(now, goal) > Lost;
        var next = isLost ? goal : now.Nearing(goal, Pursuit);
        var apart = next - master;
        float far = apart.Length();         // nobody walks into him
        if (far < Apart) next = master + (far < Still ? place / place.Length() : apart / far) * Apart;
        var step = next - now;
        float speed = isLost ? 0 : step.Length() / Clock.Delta, side = MathF.Sign(place.X);
        Transform.Position = next;
        Transform.LocalScale = new(hasRoom && !isLost ? Size : 0);

        float wanted = speed > Moving ? Askew(MathF.Atan2(step.X, step.Z) * (180 / MathF.PI)) : side * Askance;
        away = away.Nearing(wanted, Turning);      // past us, never with its back to us
        Transform.Angles = new(0, ToUs + away, 0);
        Moves.Set("Pace", MathF.Max(1, speed / (PetClips.WalkSpeed * Size)));
        if (isMoving == speed > Moving) return;
        isMoving = !isMoving;
        Moves.Set("moving", isMoving);
    }

    private void LookForRoom()
    {
        if (Pose is { } pose) (place, hasRoom) = (pose, true);
        if (Pose is not null || Clock.Time < nextLook) return;
        nextLook = Clock.Time + LooksEvery;
        float side = woodcutter != null && woodcutter.Tree is { } tree ? MathF.Sign(Figure.Transform.Position.X - tree.X) : MathF.Sign(place.X);
        if (side == 0) side = 1;
        if (place.Y == 0 && place.X * side > 0 && (hasRoom = IsFree(place))) return;
        foreach (float one in (ReadOnlySpan<float>)[side, -side])
            foreach (var usual in Places)
            {
                var other = usual with { X = usual.X * one };
                if (!IsFree(other)) continue;
                (place, hasRoom) = (other, true);
                return;
            }

        hasRoom = false;
    }

    private static float Askew(float course) => Math.Clamp(Angles3.Difference(ToUs, course), -MostAway, MostAway);

    private bool IsFree(Vector3 from)
    {
        var at = (Figure.Transform.Position with { Y = 0 }) + from;
        return WayOut.IsSeen(at + new Vector3(MathF.Sign(from.X) * Half, 0, 0)) && !IsBehindMill(at)
            && arrows?.Cover(at, BeforeArrows) != true
            && Physics.OverlapSphere(at + new Vector3(0, Middle, 0), Room, near, Layers.Pickable & ~Layers.Mask(Layers.Player)) == 0;
    }

    private bool IsBehindMill(Vector3 at) =>
        mill != null && at - mill.Transform.Position is var way && MathF.Abs(way.X) < MillAside && way.Z is > 0 and < MillBehind;
}
