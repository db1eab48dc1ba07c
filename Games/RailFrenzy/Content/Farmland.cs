namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Obstacles in a row are a field of one crop. Here and there a cow or a sheep has a place to itself: never two side by side.
/// </summary>
internal sealed class Farmland : Component
{
    /// <summary>Of so many cells one may be a pasture; counted like this, no two of them touch.</summary>
    private const int Share = 5;

    private const float Turned = 40, Lawn = .43f, CowSize = .6f, SheepSize = .85f;

    private const float TuftSize = 1.3f;

    /// <summary>Grass that has seen much sun.</summary>
    public static readonly Rgba Meadow = 0xA9CB62;

    private static readonly (float X, float Z)[] Tufts = [(-.27f, .1f), (.22f, .24f), (.2f, -.24f), (-.12f, -.28f)];

    public required Block Block { get; init; }

    protected override void OnStarted()
    {
        var (x, y) = (Block.parentCell.coordinates.X, Block.parentCell.coordinates.Y);
        bool isPasture = (x + 2 * y) % Share == 0;
        if (!isPasture && !GoesOn(CellDirection.Left) && !GoesOn(CellDirection.Right)) return;
        foreach (var thing in Block.randomEnableObjects) thing.SetActive(false);
        if (!isPasture)
        {
            Object.Add(new SceneObject("Field") { Fields.Of(y).Drawn() });
            return;
        }

        Object.Add(new SceneObject("Lawn", Vector3.Zero, new(0, x * 70, 0), Lawn) { Play.Patch.Airy(Meadow) });
        foreach (var (along, beside) in Tufts) Object.Add(new SceneObject("Tuft", new Vector3(along, 0, beside), default, TuftSize) { Nature.Tuft.Airy() });
        Object.Add(x % 2 == 0 ? Animal(Livestock.Cow, CowSize) : Animal(Livestock.Sheep, SheepSize));
    }

    private bool GoesOn(CellDirection side) =>
        Block.grid.GetNext(Block.parentCell, side)?.block is var next && next != null && next.blockTypeIndex == Block.blockTypeIndex;

    /// <summary>Looks up from its grass at the train, and at us.</summary>
    private static SceneObject Animal(MeshRecipe look, float size) => new(look.Name, Vector3.Zero, new(0, Dice.Range(-Turned, Turned), 0), size)
    {
        new SceneObject("Grazes")
        {
            new Onlooker { Room = new(.42f, .72f), Shyness = 1.25f }, new ContactShade { Radius = .36f },
            new SceneObject("Hops") { look.Drawn(), new Bobbing { Height = .12f, PerSecond = .8f } },
        },
    };
}
