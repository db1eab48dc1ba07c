namespace Quandrel.GameHub.Content;

using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>Trees that give way when the house grows into them.</summary>
public sealed class Clearing : Component
{
    public required HouseBehaviour _house;
    public required int _row;

    protected override void OnCreated()
    {
        _house.LayoutUpdated += Update;
        Update();
    }

    protected override void OnDestroyed() => _house.LayoutUpdated -= Update;

    /// <summary>The grove of a row stands where the hallway of that row would be, seen from the one before.</summary>
    private void Update() => Object.SetActive(!_house._hallways.Exists(hallway => hallway.IsAccessible && hallway.Coordinates.Z >= _row));
}
