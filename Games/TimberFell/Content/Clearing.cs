namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.PowerUp;

/// <summary>
/// Takes away whatever hides the woodcutter as he is seen, the car that he sits in, or a gift that lies there for him, but not the crown of the tree
/// beside him that he fells: without it nobody would know what he is at.
/// </summary>
internal sealed class Clearing : Component
{
    /// <summary>
    /// So far beside him and before him crowns hide him; wide ones also from a little behind him, and from farther off those right over his hat.
    /// </summary>
    private const float Aside = 1.25f, Before = 3.6f, Behind = -.4f, Over = .75f, Nearest = -1;

    /// <summary>So far before him their widest part lies on his face.</summary>
    private const float Face = 1.6f, FaceFrom = .2f, FaceTo = 2;

    /// <summary>So far before him trees stand below the picture, whose crowns would reach into it.</summary>
    private const float Farthest = 9;

    /// <summary>Where others stand in his way he fells it from right before it or from beyond it, and then its crown hides him, too.</summary>
    private const float Beside = .5f, Beyond = .2f;

    private const float Same = .01f;

    private readonly Vanishing gone = new();
    private Facing? woodcutter;
    private Ride? ride;
    private PowerUpEngine? gifts;

    /// <summary>Where each of them stands, with what is drawn of it.</summary>
    public required (Transform Place, List<MeshRenderer> Look)[] Hiding { get; init; }

    protected override void OnStarted() =>
        (woodcutter, ride, gifts) = (Scenes.Find<Facing>(), Scenes.Find<Ride>(), Scenes.Find<PowerUpEngine>());

    protected override void OnLateUpdate()
    {
        if (woodcutter == null || ride == null) return;
        var (at, felling) = (woodcutter.IsRiding ? ride.Car.Transform.Position : woodcutter.Transform.Position, woodcutter.Tree);
        float wider = woodcutter.IsRiding ? Passers.CarWider : 0;
        foreach (var (place, look) in Hiding)
        {
            if (IsHidingGift(place.Position)) gone.Hide(look);
            var way = at - place.Position;
            if (way.Z is < Nearest or > Farthest || !(IsHiding(way, wider) || IsBelowPicture(place.Position))) continue;
            bool isBeside = MathF.Abs(way.X) > Beside && way.Z < Beyond;
            if (isBeside && felling is { } tree && Vector3.DistanceSquared(tree, place.Position) < Same) continue;
            gone.Hide(look);
        }

        gone.Update();
    }

    /// <summary>Nobody would know what it is that grows into the picture from there.</summary>
    public static bool IsBelowPicture(Vector3 place) => Stage.Current.CurvedScreenPoint(place).Y < 0;

    private bool IsHidingGift(Vector3 place)
    {
        if (gifts == null) return false;
        foreach (var gift in gifts.Object.Children)
            if (gift.Transform.Position - place is { Z: > Nearest } way && IsHiding(way, 0)) return true;
        return false;
    }

    private static bool IsHiding(Vector3 way, float wider) =>
        way.Z < Before && MathF.Abs(way.X) < wider + (way.Z < Behind ? Over : way.Z is > FaceFrom and < FaceTo ? Face : Aside);

    protected override void OnDisabled() => gone.ShowAll();
}
