/*
 * Puts together nine ring sets, three slice counts for each of three kinds, and hands them to the
 * levels along with the paces. Towers.Build asks for the sets of a level's kind and takes the one
 * whose slice count the plan needs. A set holds functions that make segments, not finished ones;
 * these and GoalSegment go through Build, which wires up one object. A soft segment gets its final
 * mesh and hue only when its RingPaint starts.
 */
namespace Quandrel.PileDelve.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What towers are put together from, and all levels.</summary>
public static class RingSets
{
    /// <summary>The layer on which the ball looks for segments.</summary>
    public const int SegmentLayer = 9, BallLayer = 10;

    /// <summary>The way from ring to ring.</summary>
    public const float Step = DelveMeshes.PoleHeight;

    /// <summary>
    /// Flying starts slowly and gains speed: after 0.3 of the time 0.16 of the way is done, after
    /// 0.6 half of it.
    /// </summary>
    private static readonly Curve Even = Curve.Lines((0, 0), (1, 1)), Flying = Curve.Lines((0, 0), (0.3f, 0.16f), (0.6f, 0.5f), (1, 1));

    private static readonly Material GoalYellow = new("Goal") { Colour = Palette.Yellow }, GoalWhite = new("Goal");

    /// <param name="hard">What all hard segments of the scene share.</param>
    public static PileDelveLevels Levels(Material hard)
    {
        RingSet[] fruit = Sets(RingKind.Fruit, hard), cake = Sets(RingKind.Cake, hard), brick = Sets(RingKind.Brick, hard);
        return new()
        {
            RingSets = [.. fruit, .. cake, .. brick], Paces = Towers.Paces,
            Levels = Towers.Build(level => Chapter.Of(level).Rings switch { RingKind.Cake => cake, RingKind.Brick => brick, _ => fruit }),
        };
    }

    /// <summary>One of so many slices that make a ring of this hue.</summary>
    public static MeshRecipe SliceOf(RingKind kind, Rgba hue, int count) => (kind, count) switch
    {
        (RingKind.Cake, 6) => DelveMeshes.CakeSixth,
        (RingKind.Cake, 8) => DelveMeshes.CakeEighth,
        (RingKind.Cake, _) => DelveMeshes.CakeTenth,
        (RingKind.Brick, 6) => DelveMeshes.BrickSixth,
        (RingKind.Brick, 8) => DelveMeshes.BrickEighth,
        (RingKind.Brick, _) => DelveMeshes.BrickTenth,
        _ => FruitSlices.Of(hue, count),
    };

    /// <summary>Rings of eight, ten and six slices.</summary>
    private static RingSet[] Sets(RingKind kind, Material hard) =>
    [
        Set(8, kind, DelveMeshes.HardEighth, DelveMeshes.BodyOfEighth, hard), Set(10, kind, DelveMeshes.HardTenth, DelveMeshes.BodyOfTenth, hard),
        Set(6, kind, DelveMeshes.HardSixth, DelveMeshes.BodyOfSixth, hard),
    ];

    /// <summary>
    /// Goal slices are eighths, whatever the slice count of the level's other rings; place 2 takes
    /// GoalYellow, place 3 GoalWhite.
    /// </summary>
    public static Segment GoalSegment(int place) =>
        Build(DelveMeshes.GoalEighth, DelveMeshes.BodyOfEighth, place % 2 == 0 ? GoalYellow : GoalWhite, breakable: false, goal: true);

    /// <summary>
    /// Hard segments share the one material handed in, while each soft one starts with a material
    /// of its own.
    /// </summary>
    private static RingSet Set(int count, RingKind kind, MeshRecipe hard, MeshRecipe body, Material hardMaterial) => new()
    {
        SegmentsPerRing = count,
        SegmentHeight = Step,
        SoftSegment = new(() =>
        {
            // White only fills in until RingPaint starts. It repaints the segment if the renderer
            // then holds the Soft material of a TowerLook, and otherwise leaves mesh and material
            // as they are.
            var segment = Build(SliceOf(kind, Rgba.White, count), body, new("Soft"), breakable: true);
            segment.Object.Add(new RingPaint { Rend = segment.Rend!, Step = Step, Kind = kind, Count = count });
            return segment.Object;
        }),
        HardSegment = new(() => Build(hard, body, hardMaterial, breakable: false).Object),
    };

    private static Segment Build(MeshRecipe mesh, MeshRecipe body, Material material, bool breakable, bool goal = false)
    {
        var collider = new MeshCollider { Mesh = body, IsTrigger = true, Meets = Layers.Mask(BallLayer), Enabled = goal };      // others wake later
        var rend = new MeshRenderer { Mesh = mesh, SharedMaterial = material };
        var segment = new Segment
        {
            Breakable = breakable, Goal = goal, Rend = rend, _collider = collider, _tweenCurve = Even, _moveCurve = Flying, _rotationCurve = Even,
        };
        // The object is named after its material. It needs no variable, since segment.Object leads
        // to it from here on.
        _ = new SceneObject(material.Name, layer: SegmentLayer) { segment, rend, collider, new SegmentCollider { MySegment = segment } };
        return segment;
    }
}
