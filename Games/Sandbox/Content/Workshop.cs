namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using ParticleController = global::Home.ParticleController;

/// <summary>A machine that eats sand and gives bricks, with a mat on each side.</summary>
public static class Workshop
{
    /// <summary>
    /// Where sand is handed over, and where bricks are fetched. Off the way from the dunes to the first tower: the press takes from whoever passes.
    /// </summary>
    public static readonly Vector3 In = new(7.4f, Land.Floor, 10), Out = new(2.6f, Land.Floor, 10);

    /// <summary>The first cell of the machine itself.</summary>
    private static readonly Vector3Int Corner = new(4, 9, 1);

    /// <summary>Whoever stands on a mat stands before its pile, and not in it.</summary>
    private static readonly Vector3 Beyond = new(.35f, 0, .75f);

    private const float Reach = 1.7f, Seconds = 1.1f, Pile = .42f, Icon = .8f;
    /// <summary>With as many bricks as a building wants the press is full, and leaves sand in the bag: buildings want some, too.</summary>
    private const int Rate = 1, MostSand = 4, MostBricks = 4;

    public static SceneObject Build(GridManager grid)
    {
        Land.Put(grid, Kinds.Taken, Corner);
        SceneObject sand = Mat("Sand Mat", In, Palette.Blue, MostSand), bricks = Mat("Brick Mat", Out, Palette.Mint, MostBricks);
        var bar = new SceneObject("Done", new Vector3(-.6f, 0, -.03f)) {
            new SceneObject("Bar", new Vector3(.6f, 0, 0)) { Works.Progress.Airy(Palette.GrassLight) } };
        var converter = new Converter
        {
            inputBlock = Kinds.Sand, outputBlock = Kinds.Brick, conversionRate = Rate, conversionTime = Seconds,
            inputStorage = sand.Require<StorageArray>(), outputStorage = bricks.Require<StorageArray>(), progressBar = bar.Transform,
        };
        var look = new SceneObject("Look") { Works.Press.Drawn() };
        var progress = new SceneObject("Progress", new Vector3(0, .15f, -.78f)) { Works.Progress.Airy(Palette.Ink), bar };
        var press = new SceneObject("Press", (In + Out) / 2, layer: Layers.Walls)
        {
            converter, look, progress,
            new BoxCollider { Size = new(1.9f, 2, 1.5f), Centre = new(0, 1, 0) },
            new PressFeel { Converter = converter, Look = look.Transform, Progress = progress },
            new ContactShade { Sides = new(2.7f, 2.3f) },
        };
        return new("Workshop")
        {
            sand, bricks, press,
            new Lookout { Hiding = [(press.Transform, look.GetAllInChildren<MeshRenderer>())], Aside = .85f, Before = 1.9f },
        };
    }

    /// <summary>Whether a mat lies on the ground there, or near by.</summary>
    public static bool Covers(Vector3 cell)
    {
        const float reach = 1.6f;
        return Array.Exists([In, Out], mat => MathF.Max(MathF.Abs(cell.X + .5f - mat.X), MathF.Abs(cell.Z + .5f - mat.Z)) < reach);
    }

    private static SceneObject Mat(string name, Vector3 place, Rgba colour, int most)
    {
        SceneObject pile = new("Pile", new Vector3(-Pile, .09f, Pile) + Beyond),
            icon = new("Icon", new Vector3(0, 1.9f, 0), scale: Icon) { new Whirling { DegreesPerSecond = 50 } };
        var text = new Label("", Theme.Floating(36, Theme.Way));
        var rate = WorldPanel.WithText("Rate", text, new(.4f, 1.9f, -.3f));
        rate.Require<WorldPanel>().Nearness = 1;
        // What the pile gives away flies to the player by itself; the emitter only marks the place.
        var emitter = new ParticleController { particles = new() { Style = new() { Mesh = Play.Cube } } };
        return new(name, place)
        {
            new SceneObject("Mat") { Works.Mat.Airy(colour) }, new SceneObject("Arrows", new Vector3(0, .08f, 0),
                new(0, 270, 0)) { Works.Chevrons.Airy(colour) },
            pile, icon, rate, new SceneObject("Emitter") { emitter.particles, emitter },
            new StorageArray
            {
                arrayParent = pile.Transform, iconParent = icon.Transform, requirementText = text, particleController = emitter,
                depositDistance = Reach, spacing = Pile, resourceScale = Pile * .93f,
                maxResourceCount = most,
            },
        };
    }
}
