/*
 * Gathers exhibits into one list and sets each on a plinth, four to a row, in a hall that
 * GalleryWalk moves through. Reflection finds the clips and the mesh catalogue supplies the
 * recipes, so a new clip or mesh needs no entry here. The order of gathering matters: figures,
 * hats, pets and materials come first, and the catalogue then adds only meshes that none of them
 * has shown. The finished count gives the number of rows, and with it the length of the walk.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using System.Reflection;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// A long hall with everything that stands, walks or lies in our worlds: figures with each of their clips, pets, materials, and all
/// meshes. New ones appear by themselves. Dragging walks through it; the light changes on the way.
/// </summary>
public sealed class GalleryContent : Content
{
    public const string Key = "Showroom/Gallery";

    /// <summary>Units from row to row.</summary>
    public const float RowDepth = 2.5f;

    private const int Columns = 4;
    private const float Column = 1.9f, Stand = 1.6f, StandHeight = .16f, MostSize = 1.5f;

    private static readonly MeshRecipe Plinth = new("Gallery Plinth", 700, static () =>
        Kit.Box(Stand, StandHeight, Stand, .05f, 1).Paint(static (_, normal) => normal.Y > .8f ? Palette.White : Palette.CreamDark));

    private static readonly MeshRecipe Floor = new("Gallery Floor", 4000, static () => Kit.Sheet(20, 260, 20, 100).Paint(Palette.MintLight));

    public override void Register() => Assets.RegisterScene(Key, Build);

    private static IEnumerable<SceneObject> Build()
    {
        var exhibits = new List<SceneObject>();
        Outfit[] stars = [Outfit.Player, PlayerSkin.All[PlayerSkin.Girl], Outfit.Chef];
        // The first three clips go to the stars, the later ones to guests numbered by their clip.
        exhibits.AddRange(
            Clips(typeof(FigureClips)).Select((clip, i) => Playing(Figure.Create(i < stars.Length ? stars[i] : Outfit.Guest(i)), clip)));
        exhibits.AddRange(Hats.All.Select(static (hat, i) =>
            Playing(Figure.Create(Outfit.Guest(i) with { Hat = hat, Hair = Hairs.Short }), FigureClips.Idle)));
        // Pets take turns by remainder, so there may be more clips than pets, or fewer.
        exhibits.AddRange(Clips(typeof(PetClips)).Select(static (clip, i) => Playing(Pet.Create(Pets.All[i % Pets.All.Count]), clip)));
        exhibits.AddRange(Materials());
        // Inactive parts count as shown too. The set is complete before the catalogue is added, so
        // two recipes cannot hide each other here.
        var shown = exhibits.SelectMany(static exhibit => exhibit.GetAllInChildren<MeshRenderer>(includeInactive: true))
            .Select(static part => part.Mesh).ToHashSet();
        exhibits.AddRange(MeshCatalogue.Of(typeof(MeshCatalogue).Assembly).Where(recipe => !shown.Contains(recipe.Mesh)).Select(Fitted));
        // Rounds up, so that a last row with gaps still counts: 9 exhibits give (9 + 3) / 4 = 3
        // rows.
        int rows = (exhibits.Count + Columns - 1) / Columns;
        // Columns lie evenly about x = 0, at -2.85, -.95, .95 and 2.85. Exhibit 5 is in column 1
        // of row 1, so at x -.95 and z 2.5.
        for (int i = 0; i < exhibits.Count; i++)
            yield return new SceneObject("Stand", position: new((i % Columns - (Columns - 1) / 2f) * Column, 0, i / Columns * RowDepth))
            {
                Plinth.Drawn(), new ContactShade { Sides = new(Stand + .5f, Stand + .5f) },
                new SceneObject("Top", position: new(0, StandHeight, 0), angles: new(0, 160, 0)) { exhibits[i] },
            };

        yield return new SceneObject("Floor", position: new(0, 0, 120)) { Floor.Drawn() };
        var lights = GalleryLights.Build();
        foreach (var light in lights) yield return light;
        // The walk gets the same light objects that were just put in the scene, because it
        // switches them on and off itself.
        var (camera, view) = (new OutputCamera { FieldOfView = 28 }, new GalleryWalk { Rows = rows, Lights = lights });
        yield return new SceneObject("Visitor") { camera, view };
    }

    /// <summary>
    /// Finds public static fields of exactly the type Clip; a clip offered as a property would be
    /// missed. Reflection promises no order of fields, so which clip a star performs is not fixed
    /// by this code.
    /// </summary>
    private static IEnumerable<Clip> Clips(Type book) =>
        book.GetFields(BindingFlags.Public | BindingFlags.Static).Where(static field => field.FieldType == typeof(Clip))
            .Select(static field => (Clip)field.GetValue(null)!);

    private static SceneObject Playing(SceneObject figure, Clip clip)
    {
        figure.Add(new ClipPlayer(clip) { PlaysAtOnce = true });
        // A looping clip goes on by itself; one that ends needs Encore to start it again.
        if (!clip.Loops) figure.Add(new Encore { Clip = clip });
        return figure;
    }

    /// <summary>One ball for each thing that a material can do.</summary>
    private static IEnumerable<SceneObject> Materials()
    {
        yield return Ball("Plain", new Material { Colour = Palette.Blue });
        yield return Ball("Glow", new Material { Colour = Palette.Yellow, Glow = 1 });
        yield return Ball("Cover", new Material { Colour = Palette.Blue, Cover = Palette.Harm.Fade(.6f) });
        yield return Ball("Flash", new Material { Colour = Palette.Blue, Flash = .6f });
        yield return Ball("Clear", new Material { Colour = Palette.Blue.Fade(.45f) });
        var marked = Ball("Outline", new Material { Colour = Palette.Mint });
        marked.GetInChildren<MeshRenderer>(includeInactive: true)!.OutlineWidth = 8;
        yield return marked;
    }

    private static SceneObject Ball(string name, Material material) => new(name) { new MeshRenderer { Mesh = Play.Ball, SharedMaterial = material } };

    /// <summary>As large as the stand allows, with its lowest point on it.</summary>
    private static SceneObject Fitted(MeshRecipe recipe, int number)
    {
        var mesh = recipe.Mesh;
        // Height counts for only four fifths, so a slim tall mesh may reach 1.875 units. A mesh 3
        // wide, 1 deep and 1 high gets 1.5 / 3 = .5, while a tiny one stops at 1.4.
        float size = MathF.Min(1.4f, MostSize / MathF.Max(mesh.Size.X, MathF.Max(mesh.Size.Z, mesh.Size.Y * .8f)));
        Rgba? tint = recipe.Tint == Rgba.White ? Palette.Jumpers[number % Palette.Jumpers.Length] : null;      // made to be painted by its users
        var middle = (mesh.Min + mesh.Max) / 2;
        // The offset is multiplied by the size because it moves the already scaled mesh. With a
        // lowest point of -.5 and size .5 the object is raised by .25, and its foot rests at 0.
        var place = new Vector3(-middle.X, -mesh.Min.Y, -middle.Z) * size;
        return new SceneObject(recipe.Name, place, scale: size) { recipe.Drawn(tint) };
    }
}
