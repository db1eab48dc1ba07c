/*
 * Registers a scene of ten figures in rows of three, each with its own clip and gear. Build walks
 * through the table once and turns the index of an entry into its place, its guest outfit and its
 * shirt. Encore starts the clips and repeats them, those that loop included.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>People of all trades at their efforts: plain figures for crowds.</summary>
public sealed class CrowdContent : Content
{
    private const float Apart = 1.9f, Behind = 2.4f;
    private const int InRow = 3;

    /// <summary>
    /// The order decides who stands where: the first three form the row nearest the camera, and the
    /// tenth stands alone at the back.
    /// </summary>
    private static readonly (Clip Clip, Gear Gear)[] People =
    [
        (FigureClips.Throw, Gear.Runner), (FigureClips.Shoot, Gear.Archer), (FigureClips.Push, Gear.Runner),
        (FigureClips.Row, Gear.Runner), (FigureClips.Shiver, Gear.Guard with { Right = null, Left = null }),
        (FigureClips.Point, Gear.Guard with { Right = null }),
        (FigureClips.Idle, Gear.Guard),
        (FigureClips.Walk, Gear.Villager), (FigureClips.Idle, Gear.Archer), (FigureClips.Run, Gear.Runner),
    ];

    public override void Register() => Assets.RegisterScene("Showroom/Crowd", Build);

    private static IEnumerable<SceneObject> Build()
    {
        // Centred on the middle column: (3 - 1) * 1.9 / 2 = 1.9.
        yield return new SceneObject("Camera", new Vector3((InRow - 1) * Apart / 2, 13, -15),
            new(32, 0, 0)) { new OutputCamera { FieldOfView = 30 } };
        yield return new SceneObject("Air") { new Mood() };
        yield return new SceneObject("Floor", scale: 40) { Play.Tile.Drawn(Palette.Grass) };
        for (int i = 0; i < People.Length; i++)
        {
            var (clip, gear) = People[i];
            var figure = PlainFigure.Create(Outfit.Guest(i) with { Shirt = Palette.Jumpers[i % 4] }, gear);
            // Whole-number division picks the row: entry 4 is in column 1 of row 1, at x 1.9 and z
            // 2.4.
            figure.Transform.LocalPosition = new(i % InRow * Apart, 0, i / InRow * Behind);
            figure.Transform.LocalAngles = new(0, 205, 0);
            figure.Add(new ContactShade { Radius = .4f });
            figure.Add(new ClipPlayer(clip));
            figure.Add(new Encore { Clip = clip });
            yield return figure;
        }
    }
}
