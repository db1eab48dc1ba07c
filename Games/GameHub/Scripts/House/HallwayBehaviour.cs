/*
 * Stands for one hallway in the grid of the house, accessible exactly while it is built.
 * HouseBehaviour calls Setup once and then decides on the built state at each layout update.
 */
namespace Quandrel.GameHub.House;

using Quandrel.Runtime;

/// <summary>A piece of the way between the rooms.</summary>
public sealed class HallwayBehaviour : Component, IHouseSection
{
    public (int X, int Y, int Z) _coordinates;
    public required SceneObject _model;
    public required SectionWallsBehaviour _walls;
    public required FloorBehaviour _floor;

    private bool _isBuilt;

    public (int X, int Y, int Z) Coordinates => _coordinates;
    public SectionWallsBehaviour Walls => _walls;
    public bool IsAccessible => _isBuilt;

    public void Setup(IHouseState houseState)
    {
        _walls.Setup(houseState);
        _floor.Setup(houseState);
    }

    /// <summary>
    /// May be called twice in one update, first with false and then with true.
    /// </summary>
    public void SetBuiltState(bool isBuilt)
    {
        _isBuilt = isBuilt;
        _model.SetActive(isBuilt);
    }
}
