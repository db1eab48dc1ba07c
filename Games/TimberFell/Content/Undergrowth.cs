namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Bushes, ferns and flowers. They duck before whoever comes by, and never hide wood that lies there to be taken.</summary>
public sealed class Undergrowth : Component
{
    private const float Aside = 1.05f;

    private readonly List<(Transform Place, float Size)> all = [];
    private RoomForOthers? room;

    /// <summary>Who else needs room for a while.</summary>
    public IReadOnlyList<SceneObject> Guests { get; set; } = [];

    public void Add(SceneObject plant)
    {
        all.Add((plant.Transform, plant.Transform.LocalScale.X));
        Object.Add(plant);
    }

    protected override void OnStarted() => room = new(all.Count, (Aside, .8f, 1), beforeArrows: .5f, fromWood: .75f);

    protected override void OnUpdate()
    {
        room!.Update();
        for (int i = 0; i < all.Count; i++)
        {
            var (plant, size) = all[i];
            var place = plant.Position;
            float now = plant.LocalScale.X, wanted = room.IsNeededAt(i, place) || LyingWood.IsAmong(Guests, place, Aside) ? 0 : size;
            if (now != wanted) plant.LocalScale = new(Saplings.Grow(now, wanted));
        }
    }
}
