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
    private const float Smallest = .56f, Taller = .07f, Shade = .55f, Growing = 3, Ducking = 14, Close = .01f;

    /// <summary>Where somebody stands, seen from one that is in his way: beside it, nearer to us, beyond it.</summary>
    private const float Aside = 1.2f, Nearer = .75f, Beyond = 2;

    /// <summary>So far beyond it an arrow would lie on its crown, and so near a log would stick out of it.</summary>
    private const float BeforeArrows = 1.4f, FromWood = 1;

    private readonly List<(Transform Place, float Size, SceneObject? Stump)> all = [];
    private LeadingArrows? arrows;
    private Passers? passers;
    private LyingWood? wood;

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
        passers = new();
        wood = new(all.Count);
    }

    protected override void OnUpdate()
    {
        wood?.Update();
        for (int i = 0; i < all.Count; i++)
        {
            var (place, size, stump) = all[i];
            bool isUp = (stump == null || stump.ActiveSelf) && wood?.LiesAt(i, place.Position, FromWood) != true && !IsInWay(place.Position);
            float now = place.LocalScale.X, wanted = isUp ? size : 0;
            if (now == wanted) continue;
            float next = Grow(now, wanted);
            place.LocalScale = new(next);
            if (stump != null) stump.Transform.LocalScale = new(1 - next / size);
        }
    }

    /// <summary>Plants come up slowly and duck at once.</summary>
    internal static float Grow(float now, float wanted) =>
        MathF.Abs(now - wanted) < Close ? wanted : now.Nearing(wanted, wanted > now ? Growing : Ducking);

    private bool IsInWay(Vector3 place) => Clearing.IsBelowPicture(place) || arrows?.Cover(place, BeforeArrows) == true
        || passers?.AreAt(place, Aside, Nearer, Beyond) == true;
}
