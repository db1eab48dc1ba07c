namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Two who sail beside the player on leaves of their own: nobody likes to be alone over so many trees. As he comes down the near one leaves, and the
/// other rises, clear of the walls, until the flume has him back.
/// </summary>
public sealed class FlyingFriends : Component
{
    private const float Joins = 9, Least = .45f, Rises = .9f, Lands = 2.4f, Follows = 9, SeatHeight = .1f, Size = .85f;

    /// <summary>Aside, up and ahead of him as we see him, on which leaf, and who it is.</summary>
    private static readonly (Vector3 Place, int Leaf, int Who)[] Friends = [(new(-1.9f, .5f, 2.6f), 2, 4), (new(1.55f, -.3f, -.7f), 5, 7)];

    private readonly SceneObject[] friends = new SceneObject[Friends.Length];
    private readonly float[] shares = new float[Friends.Length];
    private ShortCut shortCut = null!;
    private RiderFeel feel = null!;
    private float heading, above;

    public required SlidePlayerController Rider { get; init; }

    protected override void OnCreated()
    {
        for (int i = 0; i < friends.Length; i++)
        {
            var flier = Figure.Create(Outfit.Guest(Friends[i].Who), "Flier");
            flier.Transform.LocalPosition = new(0, SeatHeight, 0);
            flier.Add(new ClipPlayer(FigureClips.Slide) { PlaysAtOnce = true });
            Object.Add(friends[i] = new("Friend", active: false) { Riders.Leaf(Friends[i].Leaf), flier });
        }
    }

    protected override void OnStarted() =>
        (shortCut, feel) = (Rider.Object.Require<ShortCut>(), Rider.Object.Require<RiderFeel>());

    protected override void OnLateUpdate()
    {
        Vector3 place = Rider.Transform.Position, eye = Stage.Current.Camera.Position;
        bool isOut = Rider.active && !feel.IsInFlume && !RedWood.Hides(place), isHigh = Rider.flying && place.Y - shortCut.Goal.Y > Lands;
        above = above.Nearing(isHigh ? 0 : Rises, Joins);
        float now = Angles3.From(Angles3.Look(Stage.Current.Camera.Forward with { Y = 0 })).Y;
        heading = friends[0].ActiveSelf ? heading + Angles3.Difference(heading, now) * Clock.Share(Follows) : now;
        var view = Angles3.ToRotation(0, heading, 0);
        for (int i = 0; i < friends.Length; i++)
        {
            shares[i] = shares[i].Nearing(isOut && (isHigh || i == 0) ? 1 : 0, Joins);
            friends[i].SetActive(Rider.active && shares[i] > Least);
            if (!friends[i].ActiveSelf) continue;
            float time = Clock.Time * 1.5f + i * 2;
            var offset = Friends[i].Place + new Vector3(.2f * MathF.Sin(time), .2f * MathF.Sin(time * 1.4f) + above, 0);
            var friend = friends[i].Transform;
            friend.Position = place + Vector3.Transform(offset, view);
            friend.Rotation = Angles3.Look((eye - friend.Position) with { Y = 0 }) * Angles3.ToRotation(0, 0, 8 * MathF.Cos(time));
            friend.LocalScale = new(Size * shares[i]);
        }
    }
}
