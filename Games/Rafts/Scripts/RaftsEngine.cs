namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Fills a square of sea with whatever may float there, up to a limit.</summary>
public sealed class RaftsEngine : Component
{
    /// <summary>So many things float at the most; more than rafts can gather, and few enough to float for hours.</summary>
    public const int MOST_AFLOAT = 300;

    private const float SPAWN_DEPTH = -3, RISE_SECONDS = 2, CANNON_HEIGHT = -.6f, ROOM = .6f;

    public required BoxCollider _resourceSpawnArea;
    public required ResourceTemplate[] _resourceTemplates;
    public float _spawnInterval = .1f;

    private readonly Collider[] _land = new Collider[1];

    /// <param name="SpawnChance">Its weight among the others.</param>
    public readonly record struct ResourceTemplate(Template Template, int SpawnChance);

    /// <summary>Makes something that floats, and counts among all that does.</summary>
    public static T Drop<T>(Template<T> template, Vector3 place) where T : class
    {
        var engine = Scenes.Find<RaftsEngine>();
        return template.Create(place, Quaternion.Identity, engine == null ? null : engine.Object);
    }

    /// <summary>By weight; none where all weights are 0.</summary>
    public Template? Choose()
    {
        int total = 0, sum = 0;
        foreach (var one in _resourceTemplates) total += one.SpawnChance;
        int drawn = total > 0 ? Dice.Next(total) : 0;
        foreach (var one in _resourceTemplates)
            if ((sum += one.SpawnChance) > drawn) return one.Template;
        return null;
    }

    protected override void OnStarted() => Spawn(DestroyToken).Forget();

    private async Task Spawn(CancellationToken ct)
    {
        while (true)
        {
            await Wait.Seconds(_spawnInterval, ct);
            if (Object.Children.Count >= MOST_AFLOAT || Choose() is not { } template) continue;
            var (min, max) = _resourceSpawnArea.Bounds;
            var place = new Vector3(Dice.Range(min.X, max.X), SPAWN_DEPTH, Dice.Range(min.Z, max.Z));
            // below land it would stay for ever
            if (Physics.OverlapSphere(place with { Y = 0 }, ROOM, _land, Layers.Mask(Layers.Default)) > 0) continue;
            var item = template.Create(place, Quaternion.Identity, Object);
            item.Transform.TweenMoveY(item.Get<Cannon>() != null ? CANNON_HEIGHT : 0, RISE_SECONDS);
        }
    }
}
