/*
 * Each frame it reads its own height and the engine's chosen colour, price and purse, and changes
 * the parts handed over at creation to match. Engine is not among the required members, so whoever
 * builds the cursor has to set it before the first update.
 */
namespace Quandrel.HamletCraft.Content;

using Quandrel.Application.Utils;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Dresses the cursor as what a tap would build there: land over water, a storey in the chosen colours above it.</summary>
public sealed class NextBlock : Component
{
    private const float LowestHouse = .5f;

    public HamletCraftEngine Engine { get; set; } = null!;
    public required SceneObject House { get; init; }
    public required SceneObject Land { get; init; }
    public required MeshRenderer Wall { get; init; }
    public required MeshRenderer[] Eaves { get; init; }
    public required Label Price { get; init; }

    protected override void OnUpdate()
    {
        // Counted from HamletScene.Height: at .5 or below the land shows, above it the house,
        // never both.
        bool isHouse = Transform.Position.Y - HamletScene.Height > LowestHouse;
        House.SetActive(isHouse);
        Land.SetActive(!isHouse);
        var style = HouseStyle.All[Engine.BlockIndex];
        Wall.Colour = style.Wall;
        foreach (var eave in Eaves) eave.Colour = style.Roof;
        Price.Text = Engine.NextBlockCost.ToInvariantString();
        Price.Colour = Engine.Coins >= Engine.NextBlockCost ? Theme.Ink : Palette.Red;
    }
}
