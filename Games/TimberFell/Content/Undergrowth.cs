namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Bushes, ferns and flowers. They duck before whoever comes by, and never hide wood that lies there to be taken.</summary>
public sealed class Undergrowth : Component
{
    /// <summary>Where somebody stands, seen from a plant that is in his way: beside it, nearer to us, beyond it.</summary>
    private const float Aside = 1.05f, Nearer = .8f, Beyond = 1;

    /// <summary>So far beyond it an arrow would lie on it, and so near a log would be lost in it.</summary>
    private const float BeforeArrows = .5f, FromWood = .75f;

    private const float Growing = 3, Ducking = 14, Close = .01f;

    private readonly List<(Transform Place, float Size)> all = [];
    private LeadingArrows arrows = null!;
    private Passers passers = null!;
    private LyingWood wood = null!;

    /// <summary>Who else needs room for a while.</summary>
    public IReadOnlyList<SceneObject> Guests { get; set; } = [];

    public void Add(SceneObject plant)
    {
        all.Add((plant.Transform, plant.Transform.LocalScale.X));
        Object.Add(plant);
    }

    protected override void OnStarted() => (arrows, passers, wood) = (new(), new(), new(all.Count));

    protected override void OnUpdate()
    {
        wood.Update();
        for (int i = 0; i < all.Count; i++)
        {
            var (plant, size) = all[i];
            var place = plant.Position;
            float now = plant.LocalScale.X, wanted = wood.LiesAt(i, place, FromWood) || IsInWay(place) ? 0 : size;
            if (now != wanted) plant.LocalScale = new(Grow(now, wanted));
        }
    }

    /// <summary>Plants come up slowly and duck at once.</summary>
    private static float Grow(float now, float wanted) =>
        MathF.Abs(now - wanted) < Close ? wanted : now.Nearing(wanted, wanted > now ? Growing : Ducking);

    private bool IsInWay(Vector3 place) =>
        arrows.Cover(place, BeforeArrows) || passers.AreAt(place, Aside, Nearer, Beyond) || LyingWood.IsAmong(Guests, place, Aside);
}
