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

    private readonly List<(Transform Place, float Size, SceneObject? Stump)> all = [];
    private RoomForOthers? room;

    /// <param name="stump">It comes up as soon as this is there.</param>
    public void Plant(MeshRecipe kind, Vector3 place, SceneObject? stump = null)
    {
        float size = Smallest + all.Count % 4 * Taller;
        var tree = Scenery.Stand(kind, place.X, place.Z, all.Count * 77, stump == null ? size : 0, Shade);
        all.Add((tree.Transform, size, stump));
        Object.Add(tree);
    }

    protected override void OnStarted() => room = new(all.Count, (1.2f, .75f, 2), beforeArrows: 1.4f, fromWood: 1);

    protected override void OnUpdate()
    {
        room!.Update();
        for (int i = 0; i < all.Count; i++)
        {
            var (place, size, stump) = all[i];
            bool isUp = (stump == null || stump.ActiveSelf) && !room.IsNeededAt(i, place.Position) && !Clearing.IsBelowPicture(place.Position);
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
}
