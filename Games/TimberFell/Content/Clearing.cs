namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Takes away whatever hides the woodcutter as he is seen, but not the crown of the tree beside him that he fells: without it nobody would know what
/// he is at.
/// </summary>
internal sealed class Clearing : Component
{
    /// <summary>
    /// So far beside him and before him crowns hide him; wide ones also from a little behind him, and from farther off those right over his hat.
    /// </summary>
    private const float Aside = 1.25f, Before = 3.6f, Behind = -.4f, Over = .75f, Nearest = -1;

    /// <summary>So far before him trees stand below the picture, whose crowns would reach into it.</summary>
    private const float Farthest = 9;

    /// <summary>Where others stand in his way he fells it from right before or behind it, and then its crown hides him, too.</summary>
    private const float Beside = .5f;

    private const float Same = .01f;

    private readonly Vanishing gone = new();
    private Facing? woodcutter;

    /// <summary>Where each of them stands, with what is drawn of it.</summary>
    public required (Transform Place, List<MeshRenderer> Look)[] Hiding { get; init; }

    protected override void OnStarted() => woodcutter = Scenes.Find<Facing>();

    protected override void OnLateUpdate()
    {
        if (woodcutter == null) return;
        var (at, felling) = (woodcutter.Transform.Position, woodcutter.Tree);
        foreach (var (place, look) in Hiding)
        {
            var way = at - place.Position;
            if (way.Z is < Nearest or > Farthest || !(IsHiding(way) || IsBelowPicture(place.Position))) continue;
            if (felling is { } tree && Vector3.DistanceSquared(tree, place.Position) < Same && MathF.Abs(way.X) > Beside) continue;
            gone.Hide(look);
        }

        gone.Update();
    }

    /// <summary>Nobody would know what it is that grows into the picture from there.</summary>
    public static bool IsBelowPicture(Vector3 place) => Stage.Current.CurvedScreenPoint(place).Y < 0;

    private static bool IsHiding(Vector3 way) => way.Z < Before && MathF.Abs(way.X) < (way.Z < Behind ? Over : Aside);

    protected override void OnDisabled() => gone.ShowAll();
}
