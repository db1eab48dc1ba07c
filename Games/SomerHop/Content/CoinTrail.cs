namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Coins hang where the jump to a seat leads through the air, so they also show the way.</summary>
internal static class CoinTrail
{
    private const float First = .34f, Last = .72f, Radius = .38f, Size = 1.15f, NearestLanding = 1.9f;

    public static List<SceneObject> Build(HopLevel level, List<SceneObject> seats)
    {
        List<SceneObject> coins = [];
        for (int i = 0; i < level.Stops.Length; i++)
        {
            var stop = level.Stops[i];
            var end = Above(seats[i + 1]);      // seats begin with the one that the player stands on
            var start = Above(seats.FindLast(seat => end.X - seat.Transform.LocalPosition.X > NearestLanding)!);
            for (int coin = 0; coin < stop.Coins; coin++)
            {
                float share = stop.Coins == 1 ? .5f : float.Lerp(First, Last, coin / (stop.Coins - 1f));
                coins.Add(Coin(On(start, end, share)));
            }
        }

        return coins;
    }

    private static Vector3 Above(SceneObject seat) => seat.Transform.LocalPosition + HopperFigure.LandOffset;

    /// <summary>A point on the last jump to a seat. Those before it lead as far as they can, over the open floor.</summary>
    private static Vector3 On(Vector3 start, Vector3 end, float share)
    {
        const float reach = 2;
        float way = end.X - start.X, later = MathF.Ceiling(way / reach - .2f) - 1, each = later > 0 ? (way - reach) / later : 0;
        for (int i = 0; i < later; i++) start = Arc(start, new(start.X + reach, HopperFigure.LandOffset.Y, 0), each / reach);
        return Arc(start, end, share);
    }

    private static Vector3 Arc(Vector3 from, Vector3 to, float t) =>
        Vector3.Lerp(from, to, t) + new Vector3(0, 4 * SomerHopPlayer.JUMP_HEIGHT * t * (1 - t), 0);

    private static SceneObject Coin(Vector3 place) => new("Coin", place, new(0, HopScene.Heading - 25 + place.X * 14, 0), Size)
    {
        Treasure.PlayCoin.Drawn(), new SomerHopCoin(), new SphereCollider { Radius = Radius, IsTrigger = true },
    };
}
