namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.Trees;

/// <summary>Tells where around the woodcutter somebody is seen whole: neither hidden nor hiding anything.</summary>
/// <param name="master">The woodcutter, as he is seen.</param>
internal sealed class Outlook(Transform master, TreeEngine trees)
{
    /// <summary>Half of what has to be seen of somebody.</summary>
    private const float Wide = .62f;

    /// <summary>How far up the lowest may stand, and the keys in the corners reach; and how wide these are. Shares of the picture.</summary>
    private const float Lowest = .08f, Keys = .28f, KeysWide = .2f;

    /// <summary>Whoever stands so near before somebody, as we see it, hides him, and so does a crown that he stands right before.</summary>
    private const float HidesAside = 1.25f, Hides = 2.4f, Under = -.6f;

    /// <summary>The load on his back is narrower and higher than anybody.</summary>
    private const float OnBack = .5f, LoadAside = 1, LoadHides = 4.5f;

    /// <summary>So far beyond him an arrow would lie on his face.</summary>
    private const float BeforeArrows = 2;

    /// <summary>Before mill and bench one would hide them, behind the mill lies the number of what is sold, and behind the bench its board.</summary>
    private const float BeforeStation = -2.4f, BehindMill = 4.2f, BehindBench = 2.2f;

    /// <summary>The friend beside the mill is small: so far before it one hides it, and so far beyond it one is hidden.</summary>
    private const float BeforeFriend = -1.7f, BeyondFriend = 1, BesideFriend = .85f;

    private const float Elbows = .4f, Middle = .7f;

    private readonly Collider[] near = new Collider[1];
    private readonly LeadingArrows arrows = new();
    private readonly Places? places = Scenes.Find<Places>();

    public bool ShowsSomebody(Vector3 place) => IsWhole(place) && !IsBehindMaster(place) && !arrows.Cover(place, BeforeArrows)
        && !IsBeforeStation(place) && !IsUnderCrown(place);

    public bool HasRoom(Vector3 place) =>
        Physics.OverlapSphere(place + new Vector3(0, Middle, 0), Elbows, near, Layers.Pickable & ~Layers.Mask(Layers.Player)) == 0;

    /// <summary>Whoever stands there has leaves before his face.</summary>
    public bool IsUnderCrown(Vector3 place)
    {
        foreach (var one in trees.Trees)
            if (one != null && one.IsStanding && IsHiding(one.Transform.Position, place)) return true;
        return false;
    }

    /// <summary>Neither an edge of the picture would cut who stands there, nor would the keys in its lower corners.</summary>
    private static bool IsWhole(Vector3 place)
    {
        var aside = Stage.Current.Camera.Right * Wide;
        Vector3 left = Stage.Current.CurvedScreenPoint(place - aside), right = Stage.Current.CurvedScreenPoint(place + aside);
        float margin = left.Y < GameView.Height * Keys ? GameView.Width * KeysWide : 0;
        return left.X > margin - GameView.Beside && right.X < GameView.Width - margin + GameView.Beside && left.Y > GameView.Height * Lowest;
    }

    private static bool IsHiding(Vector3 who, Vector3 place) =>
        MathF.Abs(who.X - place.X) < HidesAside && place.Z - who.Z is > Under and < Hides;

    private bool IsBehindMaster(Vector3 place)
    {
        var load = master.Position - master.Forward * OnBack;
        return IsHiding(master.Position, place) || MathF.Abs(load.X - place.X) < LoadAside && place.Z - load.Z is > 0 and < LoadHides;
    }

    private bool IsBeforeStation(Vector3 place)
    {
        if (places == null) return false;
        Vector3 mill = places.Mill.Position, friend = mill - new Vector3(places.Tally.Side * Places.Friend, 0, 0);
        return IsAt(mill, place, HidesAside, BeforeStation, BehindMill) || IsAt(friend, place, BesideFriend, BeforeFriend, BeyondFriend)
            || IsAt(places.Bench.Position, place, HidesAside, BeforeStation, BehindBench);
    }

    private static bool IsAt(Vector3 station, Vector3 place, float aside, float before, float behind) =>
        place - station is var way && MathF.Abs(way.X) < aside && way.Z > before && way.Z < behind;
}
