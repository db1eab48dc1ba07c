namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Young trees, which nobody fells. They duck before the woodcutter and his friends, and where they would hide one of them. Where an old tree has
/// fallen one takes the place of its stump, which is seen again while the young one ducks.
/// </summary>
public sealed class Saplings : Component
{
    private const float Smallest = .5f, Taller = .07f, Shade = .55f, Growing = 3, Ducking = 14, Close = .01f;

    /// <summary>Where somebody stands, seen from one that is in his way: beside it, nearer to us, beyond it.</summary>
    private const float Aside = 1.2f, Nearer = .75f, Beyond = 2;

    /// <summary>So far beyond it an arrow would lie on its crown.</summary>
    private const float BeforeArrows = 1.4f;

    private readonly List<(Transform Place, float Size, SceneObject? Stump)> all = [];
    private readonly List<Transform> people = [];
    private LeadingArrows? arrows;

    /// <param name="stump">It comes up as soon as this is there.</param>
    public void Plant(MeshRecipe kind, Vector3 place, SceneObject? stump = null)
    {
        float size = Smallest + all.Count % 4 * Taller;
        var tree = Scenery.Stand(kind, place.X, place.Z, all.Count * 77, stump == null ? size : 0, Shade);
        all.Add((tree.Transform, size, stump));
        Object.Add(tree);
    }

    protected override void OnStarted()
    {
        arrows = new();
        if (Scenes.Find<Facing>() is { } woodcutter) people.Add(woodcutter.Transform);
        if (Scenes.Find<Ride>() is { } ride) people.Add(ride.Car.Transform);
        if (Scenes.Find<Mate>() is { } mate) people.Add(mate.Transform);
        if (Scenes.Find<PracticeTree>() is { } tree) people.Add(tree.Transform);
        if (Scenes.Find<Companion>() is { } fox) people.Add(fox.Transform);
        if (Scenes.FindObject(GateParts.Onlookers) is { } waiting) people.AddRange(waiting.Children.Select(static one => one.Transform));
    }

    protected override void OnUpdate()
    {
        foreach (var (place, size, stump) in all)
        {
            bool isUp = (stump == null || stump.ActiveSelf) && !IsInWay(place.Position);
            float now = place.LocalScale.X, wanted = isUp ? size : 0;
            if (now == wanted) continue;
            float next = MathF.Abs(now - wanted) < Close ? wanted : now.Nearing(wanted, isUp ? Growing : Ducking);
            place.LocalScale = new(next);
            if (stump != null) stump.Transform.LocalScale = new(1 - next / size);
        }
    }

    private bool IsInWay(Vector3 place)
    {
        if (Clearing.IsBelowPicture(place) || arrows?.Cover(place, BeforeArrows) == true) return true;
        foreach (var somebody in people)
        {
            var way = somebody.Position - place;
            if (MathF.Abs(way.X) < Aside && way.Z is > -Nearer and < Beyond) return true;
        }

        return false;
    }
}
