namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Five bright houses on land of their own, and somebody who waves from there: one sees what can be built.</summary>
public static class LittleTown
{
    private const float Clearance = .5f;

    private static readonly ParticleStyle Smoke = new()
    {
        Mesh = Diner.Puff, Colours = [new(255, 255, 255, 150)], Size = .24f, SizeSpread = .4f, Speed = .45f, Spread = 14, Gravity = -.2f, Life = 2.6f,
        Rate = 1.6f, Growth = 1.8f, Glow = .5f,
    };

    /// <summary>Each house: its cell, its storeys, its colours, and which of the three roofs it has.</summary>
    private static readonly (int X, int Z, int Storeys, int Style, MeshRecipe Roof)[] Houses =
    [
        (-1, 0, 1, 0, Town.HipRoof), (0, 1, 3, 1, Town.Gable), (1, 1, 2, 3, Town.Dome), (-1, 1, 2, 4, Town.Gable), (1, 0, 1, 2, Town.HipRoof),
    ];

    /// <summary>Paved: green land is what players build on.</summary>
    private static readonly (int X, int Z)[] Squares = [(0, 0), (0, -1)];

    private static readonly Rgba Paving = 0xF3D9C0, PavingLight = 0xFFF0DC;

    /// <param name="place">At the height of the water.</param>
    /// <param name="heading">Of whoever looks at its doors.</param>
    public static SceneObject Build(string name, Vector3 place, float heading, float size)
    {
        var town = new SceneObject(name, place - new Vector3(0, Hamlet.Shore * size, 0), new(0, heading, 0), size);
        foreach (var (x, z) in Squares) town.Add(Land(x, z));
        foreach (var (x, z, storeys, number, roof) in Houses)
        {
            var (style, land) = (HouseStyle.All[number], Land(x, z));
            for (int i = 0; i < storeys; i++) land.Add(Storey(style, i, hasDoor: i == 0));
            land.Add(new SceneObject("Roof", new Vector3(0, storeys, 0)) { roof.Drawn(style.Roof, style.Wall) });
            town.Add(land);
        }

        town.Add(new SceneObject("Smoke", new Vector3(-1.2f, 2.8f, 1)) { new Particles { Style = Smoke, IsEmitting = true } });
        var neighbour = Figure.Create(Outfit.Guest(5), "Neighbour");
        neighbour.Transform.LocalPosition = new(0, 0, -Clearance);
        neighbour.Transform.LocalAngles = new(0, 180, 0);
        neighbour.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        town.Add(neighbour);
        return town;
    }

    private static SceneObject Land(int x, int z) => new("Land", new Vector3(x, 0, z))
    {
        Hamlet.Land.Drawn((x + z) % 2 == 0 ? Paving : PavingLight), new SceneObject("Shallows") { Hamlet.Shallows.Airy() },
    };

    /// <summary>Only the sides that we see have windows.</summary>
    private static SceneObject Storey(HouseStyle style, int number, bool hasDoor)
    {
        var storey = new SceneObject("Storey", new Vector3(0, number, 0)) { Hamlet.Storey.Drawn(style.Wall) };
        if (hasDoor) storey.Add(new SceneObject("Door") { Hamlet.DoorFrame.Airy(style.Roof) });
        else storey.Add(new SceneObject("Window") { Hamlet.FlowerWindow.Airy(style.Shutters) });
        foreach (int turn in (int[])[90, -90])
            storey.Add(new SceneObject("Window", Vector3.Zero, new(0, turn, 0)) { Hamlet.Window.Airy(style.Shutters) });
        return storey;
    }
}
