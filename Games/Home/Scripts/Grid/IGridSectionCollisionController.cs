namespace Quandrel.Home.Grid;

/// <summary>Keeps the player on the open floor.</summary>
public interface IGridSectionCollisionController
{
    void SetupCollisionFromGridSections(IEnumerable<IGridSectionConfig> sections, IGridEngine engine);
}
