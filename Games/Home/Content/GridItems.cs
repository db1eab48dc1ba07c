namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.Content;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>How the items stand in the home. Each takes the cells that its model covers.</summary>
public sealed class GridItems : Content
{
    private const string Models = "Items/", Label = "GridItemConfig";

    public override void Register()
    {
        foreach (string address in Assets.GetAddresses())
            if (address.StartsWith(Models, StringComparison.Ordinal)) Add(address[Models.Length..]);
    }

    private static void Add(string id)
    {
        bool isFixed = id is "Chest Blue", isKept = id is "Chest Blue" or "Chest Slot" or "Portal Runner";
        Assets.Register(id, () => new GridItemConfig
        {
            _id = id, _size = Measure(id), _canBeMoved = !isFixed, _canBeStored = !isKept, _equip = item => Equip(item, id),
        }, Label);
    }

    /// <summary>Things that need less room than their widest part, since that is high up, or that would look odd in what is measured.</summary>
    private static readonly Dictionary<string, (int Wide, int Deep)> Sizes = new()
    {
        ["Tree"] = (2, 2), ["Apple Tree"] = (2, 2), ["Blossom Tree"] = (2, 2), ["Palm"] = (2, 2), ["Parasol"] = (2, 2), ["Plant"] = (2, 2),
        ["Scarecrow"] = (2, 2),
        ["Beehive"] = (2, 2), ["Trophy"] = (2, 2), ["Globe"] = (2, 2), ["Toilet"] = (2, 2), ["Duck"] = (3, 3), [Flat] = (4, 4),
    };

    /// <summary>Other things may stand on it.</summary>
    private const string Flat = "Rug";

    /// <summary>Both sides odd or both even, so that a thing keeps its place when it is turned.</summary>
    internal static Vector3Int Measure(string id)
    {
        if (Sizes.TryGetValue(id, out var given)) return new(given.Wide, id == Flat ? 0 : 1, given.Deep);
        var size = SizeOf(id);
        int wide = Math.Max(1, (int)MathF.Ceiling(size.X / Plot.Cell - .3f)), deep = Math.Max(1, (int)MathF.Ceiling(size.Z / Plot.Cell - .3f));
        if ((wide + deep) % 2 == 0) return new(wide, 1, deep);
        return (wide + 1) * deep <= wide * (deep + 1) ? new(wide + 1, 1, deep) : new(wide, 1, deep + 1);
    }

    /// <summary>Whoever holds it spares those who ask for sizes meanwhile the building of a copy each.</summary>
    internal static AssetHandle<Template> Load(string id) => Assets.Load<Template>(Models + id);

    /// <summary>Of the model as it was made: an instance may stand turned.</summary>
    internal static Vector3 SizeOf(string id)
    {
        using var template = Load(id);
        ModelStand.Fit(template.Result.Inert, out var bounds);
        return bounds.Size;
    }

    /// <summary>Only to be looked at, and facing the player.</summary>
    internal static SceneObject Show(string id, SceneObject parent)
    {
        using var template = Load(id);
        var thing = template.Result.Create(parent);
        thing.Transform.LocalAngles = new(0, 180, 0);
        return thing;
    }

    private static void Equip(SceneObject item, string id)
    {
        var size = SizeOf(id);
        var behaviour = new GridItemBehaviour { _model = item.Children[0].Transform };
        item.Add(behaviour);
        item.Add(new Swaying { Item = behaviour });
        var solids = Solids(id, size);
        foreach (var solid in solids) item.Add(solid);
        item.Add(new ContactShade { Sides = new Vector2(solids[0].Size.X, solids[0].Size.Z) + new Vector2(.5f) });
        if (id is "Chest Blue" or "Chest Slot" or "Portal Runner")
        {
            item.Add(new SphereCollider { Radius = 1.1f, IsTrigger = true });
            item.Add(new PlayerColliderTriggerBehaviour());
        }

        if (id.EndsWith("Tree", StringComparison.Ordinal) || id is "Palm" or "Parasol") item.Add(SeenThrough(item));
        ItemAbilities.Add(item, id);
    }

    /// <summary>Whoever walks behind a crown would look for himself, and for the place where he pays. Who builds looks for the tree.</summary>
    private static Lookout SeenThrough(SceneObject item)
    {
        BendPoint? view = null;
        return new()
        {
            Hiding = [(item.Transform, item.Children[0].GetAllInChildren<MeshRenderer>(includeInactive: true))], Nearest = -.3f, Before = 3,
            IsWanted = () =>
            {
                if (view == null) view = Scenes.Find<BendPoint>();
                return view == null || !view.Builder.IsLive;
            },
        };
    }

    /// <summary>What bars the way and can be picked: mostly the whole thing, but one walks under crowns, over rugs and into goals.</summary>
    private static BoxCollider[] Solids(string id, Vector3 size)
    {
        const float head = 1.6f, thin = .12f;
        return id switch
        {
            Flat => [Box(size with { Y = .04f })],
            "Tree" or "Apple Tree" or "Blossom Tree" or "Palm" or "Parasol" or "Birdhouse" or "Lantern" =>
                [Box(new(.36f, size.Y, .36f)), Box(size with { Y = MathF.Max(size.Y - head, thin) }, y: head)],
            "Flower Arch" => [Box(new(thin * 3, head, size.Z), (thin * 3 - size.X) / 2), Box(new(thin * 3, head, size.Z), (size.X - thin * 3) / 2),
                Box(size with { Y = size.Y - head }, y: head), Touchable(size)],
            "Goal" => [Box(new(thin, size.Y, size.Z), -size.X / 2), Box(new(thin, size.Y, size.Z), size.X / 2),
                Box(new(size.X, size.Y, thin), z: -size.Z + thin), Touchable(size)],
            _ => [Box(Vector3.Max(size, new(.1f)))],
        };
    }

    /// <summary>For a finger only: everything else goes through.</summary>
    private static BoxCollider Touchable(Vector3 size)
    {
        var box = Box(size);
        box.Meets = 0;
        return box;
    }

    private static BoxCollider Box(Vector3 size, float x = 0, float y = 0, float z = 0) => new() { Size = size, Centre = new(x, y + size.Y / 2, z) };
}
