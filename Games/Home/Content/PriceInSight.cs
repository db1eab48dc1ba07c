namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Leans the price of land towards the player, who often stands at the edge of it and sees little more, past the keys that would cover it, and out
/// from behind a wall: half a number is another price.
/// </summary>
internal sealed class PriceInSight : Component
{
    /// <summary>
    /// Half of a digit's width, and what is left free on the land before the price, where the player's head would hide it.
    /// </summary>
    private const float HalfDigit = .46f, Front = 3.9f;

    /// <summary>So far behind the land's middle at most: <see cref="FirstThings"/> stand there, on land of any depth.</summary>
    private const float Back = 1;

    private const float SharePerSecond = 5, LooksEvery = .2f, Step = .5f;

    private Transform? player;
    private bool? hasWall;
    private Vector3 goal;
    private float nextLook;

    /// <summary>As much larger than usual as the land is.</summary>
    public required Transform Land { get; init; }

    public required float Side { get; init; }
    public required GroundText Price { get; init; }
    public required ClearOfKeys Sign { get; init; }

    /// <summary>The coin before the number is as wide as a digit.</summary>
    private float HalfPrice => (Price.Text.Length + 1) * HalfDigit;

    /// <summary>Whether all of its digits are in the picture, and no key lies on them.</summary>
    public bool IsWhole
    {
        get
        {
            Vector3 middle = Sign.Transform.Position, half = new(HalfPrice, 0, 0);
            return Sign.ShareAt(middle) > 0 && IsInPicture(middle - half) && IsInPicture(middle + half);
        }
    }

    protected override void OnEnabled() => Transform.LocalPosition = goal = Goal();

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + LooksEvery;
            goal = Goal();
        }

        Transform.LocalPosition = Vector3.Lerp(Transform.LocalPosition, goal, Clock.Share(SharePerSecond));
    }

    private static bool IsInPicture(Vector3 place)
    {
        var point = Stage.Current.CurvedScreenPoint(place);
        return point.X > 0 && point.X < GameView.Width && point.Y > 0 && point.Y < GameView.Height;
    }

    private Vector3 Goal()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterVisuals>() is { } character ? character.Transform : null;
        if (player == null) return default;
        Vector3 way = player.Position - Land.Position, half = Land.LocalScale * Side / 2;
        float aside = half.X - HalfPrice;
        Vector3 wished = new(Within(way.X, -aside, aside), 0, Within(way.Z, Front - half.Z, Back)), best = wished;
        float most = Room(wished);
        for (float shift = Step; most < 1 && shift < 2 * aside; shift += Step)
        {
            Try(wished.X + shift);
            Try(wished.X - shift);
        }

        return best;

        void Try(float x)
        {
            var place = wished with { X = x };
            if (MathF.Abs(x) > aside || Room(place) is var room && room <= most) return;
            (best, most) = (place, room);
        }

        float Room(Vector3 place)
        {
            place += Transform.Parent!.Position;
            return IsBehindWall(place - new Vector3(HalfPrice, 0, 0), half) ? 0 : Sign.ShareAt(place);
        }

        static float Within(float goal, float least, float most) => least < most ? Math.Clamp(goal, least, most) : (least + most) / 2;
    }

    /// <summary>Whether the wall of the room on the left stands between us and a place on this land.</summary>
    private bool IsBehindWall(Vector3 place, Vector3 half)
    {
        hasWall ??= Array.Exists(GroundPlan.All, plot =>
            GroundPlan.HasPartyWall(plot) && Vector3.Distance(plot.Middle, Land.Position with { Y = 0 }) < 1);
        var camera = OutputCamera.Main;
        if (!hasWall.Value || camera == null) return false;
        var eye = camera.Transform.Position;
        float wall = Land.Position.X - half.X;
        if (eye.X >= wall) return false;
        var crossing = Vector3.Lerp(eye, place, Math.Clamp((wall - eye.X) / (place.X - eye.X), 0, 1));
        return crossing.Y < RoomWalls.High && crossing.Z > Land.Position.Z - half.Z;
    }
}
