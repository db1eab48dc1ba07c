namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Lets a piece that flies into another one leap there in an arc, with a white tail, and a finger feel no more of it than there is: past a log
/// or a half-built house one reaches what lies behind. Until then it can hardly wait: whoever could be merged leaps towards the others, and back.
/// </summary>
internal sealed class PieceFeel : Component
{
    private const float Seconds = .2f, Height = 1.1f;
    private const int FirstTall = 2;

    /// <summary>How often it leaps, which part of that time it is in the air, how high, and how far towards its like.</summary>
    private const float BetweenLeaps = 2.2f, InTheAir = .5f, LeapHeight = .45f, LeapWay = .4f, BetweenLooks = .4f;

    /// <summary>What a finger feels of a piece, from the plainest one to the house.</summary>
    private static readonly Vector3 Flat = new(.84f, .42f, .84f), Tall = new(.7f, .6f, .7f), House = new(.84f, .9f, .84f);

    private float flown, nextLook;
    private Vector3 longing, shown;

    public required VillageFuseBlock Block { get; init; }
    public required Trail Tail { get; init; }
    public required BoxCollider Touch { get; init; }

    protected override void OnLateUpdate()
    {
        var size = Block.House != null ? House : Block.Level < FirstTall ? Flat : Tall;
        if (Touch.Size != size) (Touch.Size, Touch.Centre) = (size, new(0, Pieces.Floor + .05f + size.Y / 2, 0));
        var place = Block.IsFlying ? Fly() : Leap();
        Tail.IsEmitting = Block.IsFlying;
        if (place == shown) return;
        shown = place;
        var look = Block.ShownVisual;
        if (look != null) look.Transform.LocalPosition = place;
        Tail.Transform.LocalPosition = place;
    }

    private Vector3 Fly()
    {
        flown = MathF.Min(flown + Clock.Delta / Seconds, 1);
        return new(0, Height * 4 * flown * (1 - flown), 0);
    }

    /// <summary>Towards the first of its like and back, all of them at once. Who lies in a hand keeps still.</summary>
    private Vector3 Leap()
    {
        flown = 0;
        float share = Clock.Time / BetweenLeaps % 1 / InTheAir;
        if (share >= 1 && Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + BetweenLooks;
            longing = FindWayToLike();
        }

        if (share >= 1 || longing == default || !Touch.Enabled) return default;
        return longing * MathF.Sin(share * MathF.PI) + new Vector3(0, LeapHeight * 4 * share * (1 - share), 0);
    }

    private Vector3 FindWayToLike()
    {
        var engine = Block.Engine;
        if (engine == null || Block.House != null || Block.ContainerContent is not null) return default;
        var like = engine.Blocks.Find(other => other.Object.IsActive && (other == Block || other.CanTakeBlock(Block)));
        if (like == null || like == Block) return default;
        var way = like.Transform.Position - Transform.Position;
        return way.Direction() * MathF.Min(LeapWay, way.Length() / 2);
    }
}
