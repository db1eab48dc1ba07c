namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A fox that trots along before the lumberjack's feet, where nothing stands in its way, and sits down with him.</summary>
public sealed class Companion : Component
{
    private const float Size = .95f, Aside = 1.1f, Room = .3f, Middle = .55f, LooksEvery = .5f;
    private const float Pursuit = 5, Turning = 9, Moving = .5f, Lost = 5, Growing = 8, ToUs = 180, Askance = 24;

    private const float Apart = .9f, Still = .01f;

    /// <summary>So much nearer to us than its master it keeps on the right; on the left, where the keys lie, so much farther away.</summary>
    private const float Before = .45f, Beyond = .35f;

    /// <summary>However it runs, it shows us a cheek; and it keeps off the arrows that lead its master.</summary>
    private const float MostAway = 100, FromArrows = .9f, Half = .4f;

    private readonly Collider[] near = new Collider[1];
    private readonly List<Transform> arrows = [];
    private float side = 1, nextLook, size, heading = ToUs;
    private bool isMoving;

    public required Transform Master { get; init; }

    /// <summary>What is switched off while he sits in the car.</summary>
    public required SceneObject Figure { get; init; }

    public required Animator Moves { get; init; }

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
        foreach (var way in (ReadOnlySpan<SceneObject?>)[Master.Object.Find(Lumberjack.Needle), Scenes.FindObject(Caller.Way)])
            if (way != null && way.Find("Arrow") is { } arrow) arrows.Add(arrow.Transform);
    }

    protected override void OnLateUpdate()
    {
        if (Clock.Delta <= 0) return;
        LookForRoom();
        Vector3 place = Transform.Position, goal = PlaceAt(side);
        bool isLost = !Figure.IsActive || Vector3.Distance(place, goal) > Lost;
        var next = isLost ? goal : place.Nearing(goal, Pursuit);
        var apart = (next - Master.Position) with { Y = 0 };
        float far = apart.Length();         // nobody walks into him
        if (far < Apart) next = (Master.Position with { Y = 0 }) + (far < Still ? new(side, 0, 0) : apart / far) * Apart;
        var step = next - place;
        float speed = isLost ? 0 : step.Length() / Clock.Delta;
        Transform.Position = next;
        size = isLost ? 0 : size.Nearing(Size, Growing);
        Transform.LocalScale = new(size);

        float wanted = speed > Moving ? Askew(MathF.Atan2(step.X, step.Z) * (180 / MathF.PI)) : ToUs + side * Askance;
        heading += Angles3.Difference(heading, wanted) * (1 - MathF.Exp(-Turning * Clock.Delta));
        Transform.Angles = new(0, heading, 0);
        Moves.Set("Pace", MathF.Max(1, speed / (PetClips.WalkSpeed * Size)));
        if (isMoving == speed > Moving) return;
        isMoving = !isMoving;
        Moves.Set("moving", isMoving);
    }

    /// <summary>It keeps to the right, unless something stands there, and the left is free.</summary>
    private void LookForRoom()
    {
        if (Clock.Time < nextLook) return;
        nextLook = Clock.Time + LooksEvery;
        if (IsFree(1)) side = 1;
        else if (IsFree(-1)) side = -1;
    }

    private static float Askew(float course) => ToUs - Math.Clamp(Angles3.Difference(course, ToUs), -MostAway, MostAway);

    private bool IsFree(float where) => WayOut.IsSeen(PlaceAt(where) + new Vector3(where * Half, 0, 0))
        && !arrows.Exists(arrow => arrow.Object.IsActive && Vector3.Distance(arrow.Position, PlaceAt(where)) < FromArrows)
        && Physics.OverlapSphere(PlaceAt(where) + new Vector3(0, Middle, 0), Room, near, Layers.Pickable & ~Layers.Mask(Layers.Player)) == 0;

    private Vector3 PlaceAt(float where) => (Master.Position + new Vector3(where * Aside, 0, where > 0 ? -Before : Beyond)) with { Y = 0 };
}
