/*
 * Lists all that can be shown, under one kind of key, and places the thing behind such a key into
 * the active scene. Scenes and templates go by their asset address, meshes and icons by a prefix.
 * Place tries scene, template, mesh and icon in that order and hands a template that has its own
 * canvas to ScreenExhibit. Things of the world get a floor and a camera from Frame, icons and
 * loose widgets a canvas from Paper.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.Runtime;

/// <summary>Puts one thing into the world so that it can be looked at by itself.</summary>
internal static class Exhibit
{
    private const string MeshPrefix = "Mesh/", IconPrefix = "Icon/";
    private const float Heading = 205, Height = 20, FieldOfView = 28;

    public static List<string> Names()
    {
        var names = World.Current.Assets.GetAddresses().FindAll(static key => Is<Template>(key) || Is<SceneTemplate>(key));
        names.AddRange(Meshes().Keys);
        names.AddRange(Icons.Sheet.Names.Select(static name => IconPrefix + name));
        names.Sort(StringComparer.Ordinal);
        return names;
    }

    public static bool Exists(string key) => Names().Contains(key);

    public static void Place(string key)
    {
        if (Is<SceneTemplate>(key))
        {
            // The order matters: the step lets the load get on, and GetResult would block this
            // very thread if the load still waited for one.
            var loading = Scenes.Load(key);
            World.Current.Step();
            Scenes.Active = loading.GetAwaiter().GetResult();
            return;
        }

        // The key must have passed Exists: whatever is neither template nor mesh is taken for an
        // icon, and its prefix is cut off unchecked.
        if (Is<Template>(key)) PlaceTemplate(key);
        else if (Meshes().TryGetValue(key, out var mesh)) Frame(Add(new SceneObject(key) { mesh.Drawn() }));
        else PlaceIcon(key[IconPrefix.Length..]);
    }

    /// <summary>
    /// Finds out by loading: an InvalidKeyException means no, and the asset is let go again at
    /// once.
    /// </summary>
    private static bool Is<T>(string key) where T : class
    {
        try
        {
            using var asset = Assets.Load<T>(key);
            return true;
        }
        catch (InvalidKeyException) { return false; }
    }

    /// <summary>Several of one name are numbered.</summary>
    private static Dictionary<string, MeshRecipe> Meshes()
    {
        var meshes = new Dictionary<string, MeshRecipe>();
        // The first of a name keeps the plain key, so three meshes called Box become "Mesh/Box",
        // "Mesh/Box 2" and "Mesh/Box 3".
        foreach (var same in MeshCatalogue.Of(AllContent.Assemblies).GroupBy(static mesh => MeshPrefix + mesh.Name))
            foreach (var (number, mesh) in same.Index()) meshes.Add(number == 0 ? same.Key : $"{same.Key} {number + 1}", mesh);
        return meshes;
    }

    private static SceneObject Add(SceneObject root)
    {
        Scenes.Active.Add(root);
        return root;
    }

    private static void PlaceTemplate(string key)
    {
        using var template = Assets.Load<Template>(key);
        var inert = template.Result.Inert;
        if (inert.Transform is not RectTransform)
        {
            var root = template.Result.Create();
            // Asked only after Create, so that a template that brings its own camera keeps its
            // view.
            if (OutputCamera.Main == null) Frame(root);
        }
        else if (inert.Get<Canvas>() == null) template.Result.Create(Paper());
        else ScreenExhibit.Place(key, inert);
    }

    /// <summary>Stands it on a plain floor and fits the camera to it.</summary>
    private static void Frame(SceneObject root)
    {
        // Starts inside out, so that the first join yields just the bounds of that part. With no
        // renderer at all it stays inside out, and the check below puts a cube of side 2 in its
        // place.
        var bounds = new Bounds(new(float.MaxValue), new(float.MinValue));
        foreach (var part in root.GetAllInChildren<MeshRenderer>()) bounds = bounds.Join(part.Bounds);
        if (bounds.Min.X > bounds.Max.X) bounds = new(new(-1), new(1));
        float radius = bounds.Size.Length() / 2;
        Add(new SceneObject("Floor", position: new(bounds.Centre.X, bounds.Min.Y - .06f * radius, bounds.Centre.Z))
        {
            new MeshRenderer { Mesh = Kit.Cylinder(radius * 1.35f, .06f * radius, .02f * radius, 64).Paint(Palette.Cream).ToMesh("Floor") },
        });
        // Half the angle is 28 * 9 / 16 / 2 = 7.875 degrees, with a tangent of about 0.138, so the
        // camera stands some 9 radii away. The far plane grows with the radius too, lest it cut
        // off a large thing.
        float distance = radius * 1.25f / MathF.Tan(FieldOfView * 9 / 16 * MathF.PI / 360);
        Stage.Current.Camera = CameraPose.Orbit(bounds.Centre, Heading, Height, distance, FieldOfView) with { Far = distance + radius * 40 + 100 };
    }

    private static void PlaceIcon(string name) =>
        Paper().Add(new SceneObject(name, RectTransform.At(Anchor.Centre, 0, 0, 800, 800)) { new Image { Sprite = name } });

    /// <summary>A canvas for what belongs on one.</summary>
    private static SceneObject Paper() =>
        Add(new SceneObject("Paper", Canvas.NewRect()) { new Canvas(), Widgets.Backdrop(Theme.SkyTop, Theme.SkyBottom) });
}
