namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What children have on a plot until a room is built there: each plot something else.</summary>
internal static class Playground
{
    private const float ChildSize = .9f, ToySolid = .6f;

    /// <summary>A toy, and where its child stands, in it or beside it.</summary>
    private static readonly (FreePlot.Thing Toy, Vector3 Child)[] All =
    [
        (new(Nursery.BallPit, 0, .45f, 1.35f, 0), new(0, .12f, .5f)), (new(Nursery.PlayTent, -.45f, .7f, 1.05f, 0), new(.8f, 0, .3f)),
        (new(Nursery.Trampoline, 0, .5f, 1.15f, 0), new(0, .4f, .5f)), (new(Outdoors.SandCastle, -.35f, .5f, 1.3f), new(.8f, 0, .55f)),
    ];

    private static readonly FreePlot.Thing[] Growth =
    [
        new(Nature.Flower, -1.2f, -.5f, 1.6f), new(Nature.Flower, 1.2f, -.4f, 1.5f, 90), new(Nature.Flower, -.2f, -1.1f, 1.7f, 10),
        new(Nature.Bush, 1.2f, 1.2f, .7f), new(Nature.Tuft, -1.2f, 1.1f, 1.3f), new(Nature.Tuft, .7f, -1.2f, 1.2f, 50),
    ];

    /// <param name="side">-1 is left of the hallway, 1 right of it.</param>
    public static SceneObject Create(int side, int row)
    {
        int number = row * 2 + (side > 0 ? 1 : 0);
        var (toy, at) = All[number % All.Length];
        var child = PlainFigure.Create(Outfit.Guest(number * 3 + 2), "Child");
        child.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        var playground = new SceneObject("Playground")
        {
            toy.Stand(side, ToySolid),
            new SceneObject("Player", at with { X = at.X * side }, new(0, 180, 0), ChildSize) { child, new ContactShade { Radius = .42f } },
        };
        foreach (var plant in Growth) playground.Add(plant.Stand(side));
        return playground;
    }
}
