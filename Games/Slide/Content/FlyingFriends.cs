namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Two who sail beside the player on leaves of their own as long as he flies: nobody likes to be alone over so many trees. They rise away before the
/// flume has him back, or they would hide where.
/// </summary>
public sealed class FlyingFriends : Component
{
    private const float Joins = 7, Least = .03f, Rises = 3, Lands = 2.4f, Follows = 9, SeatHeight = .1f, Size = .9f;

    /// <summary>Aside, up and ahead of him as we see him, on which leaf, and who it is.</summary>
    private static readonly (Vector3 Place, int Leaf, int Who)[] Friends = [(new(-2.1f, .5f, 2.9f), 2, 4), (new(1.6f, -.3f, -.9f), 5, 7)];

    private readonly SceneObject[] friends = new SceneObject[Friends.Length];
    private ShortCut shortCut = null!;
    private float share, heading;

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

    protected override void OnStarted() => shortCut = Rider.Object.Require<ShortCut>();

    protected override void OnLateUpdate()
    {
        Vector3 place = Rider.Transform.Position, eye = Stage.Current.Camera.Position;
        bool flies = Rider.flying && Rider.active && !RedWood.Hides(place);
        share = share.Nearing(flies && place.Y - shortCut.Goal.Y > Lands ? 1 : 0, Joins);
        bool isSeen = flies && share > Least;
        float now = Angles3.From(Angles3.Look(Stage.Current.Camera.Forward with { Y = 0 })).Y;
        heading = friends[0].ActiveSelf ? heading + Angles3.Difference(heading, now) * Clock.Share(Follows) : now;
        var view = Angles3.ToRotation(0, heading, 0);
        for (int i = 0; i < friends.Length; i++)
        {
            friends[i].SetActive(isSeen);
            if (!isSeen) continue;
            float time = Clock.Time * 1.5f + i * 2;
            var offset = Friends[i].Place + new Vector3(.2f * MathF.Sin(time), .2f * MathF.Sin(time * 1.4f) + Rises * (1 - share), 0);
            var friend = friends[i].Transform;
            friend.Position = place + Vector3.Transform(offset, view);
            friend.Rotation = Angles3.Look((eye - friend.Position) with { Y = 0 }) * Angles3.ToRotation(0, 0, 8 * MathF.Cos(time));
            friend.LocalScale = new(Size * share);
        }
    }
}
