namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A castle around its gate: the gate is the base that must not fall, and the towers tell how it fares.</summary>
internal static class Stronghold
{
    /// <summary>From the gate to the castle's middle.</summary>
    private const float Behind = 1.05f;

    /// <summary>The player's own is smaller: it stands nearer to the camera, and must hide nobody.</summary>
    private const float EnemySize = .88f, OwnSize = .78f;

    /// <summary>Half of the wall that one can storm. Beside the player's gate stands his captain.</summary>
    private const float Front = 1.4f, OwnFront = .8f;

    /// <summary>
    /// The four towers in the order in which they fall. The last two of the player's carry a gunner and his captain, whose own stands to the end.
    /// </summary>
    private static readonly (Vector3 Place, float Size)[] Corners =
        [(new(-1.5f, .08f, -.85f), .74f), (new(1.5f, .08f, -.85f), .74f), (new(-1.78f, .08f, .42f), 1), (new(1.78f, .08f, .42f), 1)];

    /// <summary>The captain's tower stands at the end of the wall, or he would hide those who leave through the gate.</summary>
    private const float LookoutAside = 3.05f;

    /// <summary>The gunner's is a little nearer to the middle, or the edge of the picture would cut him.</summary>
    private const float GunnerAside = -1.75f;

    /// <summary>For the same reason the player's keep is lower.</summary>
    private const float Sunk = -.55f;

    /// <summary>Where the captain stands, from the gate.</summary>
    public static Vector3 Lookout(Season season) =>
        Turned(new(LookoutAside, TowerHeight(season) + Corners[^1].Place.Y, Corners[^1].Place.Z), isOwn: true);

    /// <summary>Where somebody stands on one of the player's towers, from its foot.</summary>
    private static float TowerHeight(Season season) => season.IsWinter ? 1.36f : 1.55f;

    public static SceneObject Build(Season season, bool isOwn, float health)
    {
        (MeshRecipe mound, MeshRecipe wall, MeshRecipe keep, MeshRecipe tower) = season.IsWinter
            ? (FrozenRiver.Mound, FrozenRiver.Wall, FrozenRiver.Keep, FrozenRiver.Tower)
            : (Sandpit.Mound, Sandpit.Wall, Sandpit.Keep, Sandpit.Tower);
        var colours = new List<MeshRenderer>();
        var parts = new List<SceneObject>();
        foreach (var (place, size) in Corners)
        {
            bool isLookout = isOwn && size == 1, isCaptains = isLookout && parts.Count == Corners.Length - 1;
            var part = Part(isLookout && season.IsWinter ? FrozenRiver.Lookout : tower,
                isLookout ? place with { X = isCaptains ? LookoutAside : GunnerAside } : place, size);
            if (size == 1) part.Add(Sided(Sandpit.Banner, new(0, .54f, season.IsWinter ? .74f : .77f), 0));
            if (size == 1 && !isLookout) part.Add(Flag(season.IsWinter ? 2.2f : 1.55f, .95f));
            parts.Add(part);
        }

        var top = Part(keep, new(0, isOwn ? Sunk : .1f, -.35f), 1);
        if (!isOwn) top.Add(Flag(season.IsWinter ? 3.3f : 2.95f, 1.1f));        // the player's would wave before those who fight
        var front = Part(wall, Vector3.Zero, 1);
        if (isOwn) parts.InsertRange(parts.Count - 1, [top, front]);       // the captain keeps his tower to the end, as the gate its wall
        else parts.AddRange([top, front]);

        float barHeight = !isOwn ? .9f : season.IsWinter ? .1f : 1.1f;      // on the dome of snow, not across those who storm it
        var bar = new SceneObject("Bar", position: Turned(new(0, barHeight, isOwn ? .6f : 1.3f), isOwn));
        var unit = new SquadDropUnit
        {
            _playerTeam = isOwn, _base = true, _health = health, _renderers = [.. colours], _onlyColorPredefinedRenderers = true,
            _healtBarPoint = bar.Transform, _width = .45f, _halfFront = isOwn ? OwnFront : Front,
        };
        return new(isOwn ? "Own Castle" : "Enemy Castle", new Vector3(0, 0, isOwn ? Field.OwnGate : Field.EnemyGate), layer: Field.Fighters)
        {
            unit, new Coat(), bar,
            new BoxCollider { Size = new(3.6f, 2, .9f), Centre = new(0, 1, isOwn ? -.3f : .3f), Meets = Layers.Mask(Field.Shots) },
            new SceneObject("Ground", Turned(Vector3.Zero, isOwn), scale: SizeOf(isOwn))
            {
                Soil(mound), new ContactShade { Sides = new(6.6f, 4.6f) },
            },
            new Crumbling { Unit = unit, Parts = parts, Soil = season.Soil }, parts,
        };

        SceneObject Part(MeshRecipe look, Vector3 place, float size) =>
            new(look.Name, Turned(place, isOwn), new(0, isOwn ? 0 : 180, 0), size * SizeOf(isOwn)) { Soil(look) };

        MeshRenderer Soil(MeshRecipe look) => look.Drawn(season.IsWinter ? null : season.Soil);

        SceneObject Sided(MeshRecipe look, Vector3 place, float turn, float size = 1)
        {
            var cloth = look.Drawn();
            colours.Add(cloth);
            return new(look.Name, place, new(0, turn, 0), size) { cloth };
        }

        // The wind blows to the left, whichever way the castle looks.
        SceneObject Flag(float height, float size) => Sided(Sandpit.Pennant, new(0, height, 0), isOwn ? 168 : -12, size);
    }

    private static float SizeOf(bool isOwn) => isOwn ? OwnSize : EnemySize;

    private static Vector3 Turned(Vector3 place, bool isOwn)
    {
        float size = SizeOf(isOwn);
        var (x, y, z) = (place.X * size, place.Y * size, place.Z * size - Behind);
        return isOwn ? new(x, y, z) : new(-x, y, -z);
    }
}

/// <summary>Lets a castle lose a tower after the other as its health goes, and all that is left with the last blow.</summary>
public sealed class Crumbling : Component
{
    private const float Trembling = .22f, Falling = .45f, BetweenLast = .13f, Tallest = 3.4f, HeapSize = 1.15f;

    private BattleFeel? battle;
    private float whole;
    private int gone;

    /// <summary>One of the towers breaks while the castle still stands.</summary>
    public event Action? Breached;

    /// <summary>Most of it is gone: what follows is its end.</summary>
    public bool IsOpen => gone >= Parts.Count - 3;

    /// <summary>Hardly anything is left of it.</summary>
    public bool IsFailing => gone >= Parts.Count - 2;

    public required SquadDropUnit Unit { get; init; }
    public required Rgba Soil { get; init; }

    /// <summary>In the order in which they fall; the last two only in the end.</summary>
    public required List<SceneObject> Parts { get; init; }

    protected override void OnStarted() => (battle, whole) = (Scenes.Find<BattleFeel>(), Unit.Health);

    protected override void OnLateUpdate()
    {
        if (Unit.Dead)
        {
            for (int i = 0; gone < Parts.Count; i++) Fall(Parts[gone++], i * BetweenLast);
            Enabled = false;
            return;
        }

        int towers = Parts.Count - 2, due = (int)((1 - Unit.Health / whole) * (towers + 1));
        while (gone < Math.Min(due, towers)) Fall(Parts[gone++], 0);
    }

    /// <summary>It trembles, tips over and goes down into a heap, which stays when the base itself is gone.</summary>
    private void Fall(SceneObject part, float after)
    {
        part.SetParent(null);
        var place = part.Transform;
        float aside = gone % 2 == 0 ? 16 : -14;
        Tweens.Sequence().Wait(after)
            .Append(place.TweenShakeRotation(new(4, 0, 6), Trembling, 24)).Call(() => Break(place))
            .Append(place.TweenMoveY(-Tallest * place.LocalScale.Y, Falling).Ease(Ease.InQuad))
            .Join(place.TweenTurn(new(6, 0, aside), Falling).Ease(Ease.InQuad))
            .Call(part.Destroy).For(place);
    }

    private void Break(Transform part)
    {
        float size = part.LocalScale.X;
        if (battle != null) battle.Crumbled(part.Position, size);
        if (!Unit.Dead) Breached?.Invoke();
        var heap = new SceneObject("Heap", part.Position with { Y = .05f }, new(0, part.Position.X * 90, 0)) { Sandpit.Heap.Drawn(Soil) };
        Scenes.Active.Add(heap);
        heap.Transform.LocalScale = new(size * HeapSize, 0, size * HeapSize);
        heap.Transform.TweenScale(size * HeapSize, Falling).Ease(Ease.OutBack);
    }
}
