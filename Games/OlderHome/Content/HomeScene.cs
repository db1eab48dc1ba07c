namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;
using global::Home;

/// <summary>Puts the home together: the grid, the garden around it, the tree, who lives there, and the screens over it all.</summary>
internal static class HomeScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var canvas = new Canvas { Band = CanvasBand.Hud };
        var cells = new CellGrid();
        var grid = new GridManager
        {
            grid = cells, canvas = canvas, pallette = new(), gridOffset = default,
            cellTemplate = new(static () => new("Cell") { new Cell() }),
            movePointEffectTemplate = new(static () => new("Here")), placeItemEffectTemplate = new(static () => new("Dust")),
            placementIndicatorTemplate = new(static () => new("Fits")), placementIndicatorNegativeTemplate = new(static () => new("Does Not Fit")),
            segmentButtonTemplate = new(static () => new("Price")), segmentIndicatorTemplate = new(static () => new("For Sale")),
        };
        yield return new SceneObject("Home Grid") { cells, grid };
        yield return new SceneObject("Screens", Canvas.NewRect()) { canvas, new CanvasGroup() };
        yield return OlderPurse.Build();
        yield return new SceneObject("Air") { new Mood() };
        yield return new SceneObject("Ground", layer: Layers.Ground, tag: "Ground") { new BoxCollider { Size = new(40, 1, 40), Centre = new(0, -.5f, 0) } };
        foreach (var thing in HomeViews.Build(grid)) yield return thing;
        foreach (var thing in TreeMap.Build(grid)) yield return thing;
    }
}
