namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.WoodLogs;

/// <summary>Bushes, ferns and flowers. They duck before whoever comes by, and never hide wood that lies there to be taken.</summary>
public sealed class Undergrowth : Component
{
    /// <summary>Where somebody stands, seen from a plant that is in his way: beside it, nearer to us, beyond it.</summary>
    private const float Aside = 1.05f, Nearer = .8f, Beyond = 1;

    /// <summary>So far beyond it an arrow would lie on it, and so near a log would be lost in it.</summary>
    private const float BeforeArrows = .5f, FromWood = .75f;

    /// <summary>Hundreds of logs may lie about: in each frame only one plant of so many looks for them.</summary>
    private const int Turns = 16;

    private readonly List<Plant> all = [];
    private LeadingArrows? arrows;
    private Passers? passers;
    private SceneObject? logs;
    private int turn;

    /// <summary>Who else needs room for a while.</summary>
    public IReadOnlyList<SceneObject> Guests { get; set; } = [];

    public void Add(SceneObject plant)
    {
        all.Add(new(plant.Transform));
        Object.Add(plant);
    }

    protected override void OnStarted()
    {
        arrows = new();
        passers = new();
        if (Scenes.Find<WoodLogsEngine>() is { } engine) logs = engine.Object;
    }

    protected override void OnUpdate()
    {
        turn = (turn + 1) % Turns;
        for (int i = 0; i < all.Count; i++)
        {
            var plant = all[i];
            var place = plant.Place.Position;
            if (i % Turns == turn) plant.HasWood = logs != null && IsAmong(logs.Children, place, FromWood);
            float now = plant.Place.LocalScale.X, wanted = plant.HasWood || IsInWay(place) ? 0 : plant.Size;
            if (now != wanted) plant.Place.LocalScale = new(Saplings.Grow(now, wanted));
        }
    }

    private bool IsInWay(Vector3 place) => arrows?.Cover(place, BeforeArrows) == true || passers?.AreAt(place, Aside, Nearer, Beyond) == true
        || IsAmong(Guests, place, Aside);

    private static bool IsAmong(IReadOnlyList<SceneObject> things, Vector3 place, float near)
    {
        for (int i = 0; i < things.Count; i++)
            if (((things[i].Transform.Position - place) with { Y = 0 }).LengthSquared() < near * near) return true;
        return false;
    }

    private sealed class Plant(Transform place)
    {
        public readonly Transform Place = place;
        public readonly float Size = place.LocalScale.X;
        public bool HasWood;
    }
}
