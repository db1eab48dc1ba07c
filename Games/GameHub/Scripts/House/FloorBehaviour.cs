namespace Quandrel.GameHub.House;

using Quandrel.Runtime;

/// <summary>Lays the floor that goes with the house.</summary>
public sealed class FloorBehaviour : Component
{
    public required List<Template> _floorTemplates;

    public void Setup(IHouseState houseState) => _floorTemplates[houseState.StyleIndex % _floorTemplates.Count].Create(Object);
}
