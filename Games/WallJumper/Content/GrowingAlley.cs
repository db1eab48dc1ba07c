namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Builds houses and lifts ahead of who climbs, and takes away what lies far below him; the houses come back if he slides down that far. The
/// higher, the denser and faster the lifts.
/// </summary>
public sealed class GrowingAlley : Component
{
    private const float Ahead = 14, Behind = 11, WidestGap = 9, NarrowestGap = 6.6f, Closer = .02f, Spread = 1.2f;
    private const float SlowestRide = 2.2f, FastestRide = 1.8f, Faster = .005f;

    /// <summary>How large the first cacti are and how far they ride: the farther, the sooner the way is free for who waits.</summary>
    private static readonly (float Size, float Way)[] Small = [(.62f, 4.5f), (.8f, 4), (.9f, 3.6f)];

    /// <summary>Where the first cactus may hang: no two climbs begin alike.</summary>
    private static readonly (float Lowest, float Highest) First = (8, 11);

    /// <summary>A cactus with its balloons, for each unit of its size.</summary>
    private const float Tall = 2.5f;

    private readonly List<SceneObject> blocks = [];
    private readonly List<(SceneObject Lift, float Foot, float Top)> lifts = [];
    private int lowest, hung;
    private float next;

    public required Transform View { get; init; }

    /// <summary>Who climbs.</summary>
    public required Transform Climber { get; init; }

    /// <summary>How high the balloons of the next cactus above that height hang, halfway through its ride.</summary>
    public float? NextTop(float height)
    {
        foreach (var (_, _, top) in lifts)
            if (top > height) return top;
        return null;
    }

    /// <summary>How high the pot of the last cactus below that height hangs then.</summary>
    public float? LastFoot(float height)
    {
        for (int i = lifts.Count - 1; i >= 0; i--)
            if (lifts[i].Top <= height) return lifts[i].Foot;
        return null;
    }

    protected override void OnStarted()
    {
        next = Dice.Range(First.Lowest, First.Highest);
        Grow();
    }

    protected override void OnUpdate() => Grow();

    private void Grow()
    {
        float height = View.Position.Y, foot = MathF.Min(height, Climber.Position.Y) - Behind;
        for (; lowest < Block(foot) && blocks.Count > 0; lowest++)
        {
            blocks[0].Destroy();
            blocks.RemoveAt(0);
        }

        while (lowest > Math.Max(Block(foot), 0))
        {
            blocks.Insert(0, AlleyBlock.Build(--lowest));
            Object.Add(blocks[0]);
        }

        while (lowest + blocks.Count <= Block(height + Ahead))
        {
            var block = AlleyBlock.Build(lowest + blocks.Count);
            blocks.Add(block);
            Object.Add(block);
        }

        for (; next < height + Ahead; next += MathF.Max(NarrowestGap, WidestGap - next * Closer) + Dice.Range(0, Spread)) AddLift(next);
        for (int i = lifts.Count - 1; i >= 0; i--)
        {
            if (lifts[i].Lift.Transform.Position.Y > foot) continue;
            lifts[i].Lift.Destroy();
            lifts.RemoveAt(i);
        }
    }

    private void AddLift(float height)
    {
        float ride = MathF.Max(FastestRide, SlowestRide - height * Faster) * Dice.Range(.9f, 1.1f);
        var (size, way) = hung < Small.Length ? Small[hung] : (1, 3.2f);
        hung++;
        var lift = AlleyBlock.Lift(new(Dice.Range(-.12f, .12f), height, 0), ride, size, way);
        lifts.Add((lift, height + way / 2, height + way / 2 + Tall * size));
        Object.Add(lift);
    }

    private static int Block(float height) => (int)MathF.Floor(height / AlleyMeshes.Height);
}
