namespace Quandrel.GameHub.Content;

using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>Where the house ends. All that lies behind it moves on when it grows.</summary>
public sealed class BehindHouse : Component
{
    public required HouseBehaviour _house;

    protected override void OnCreated()
    {
        _house.LayoutUpdated += Update;
        Update();
    }

    protected override void OnDestroyed() => _house.LayoutUpdated -= Update;

    private void Update() => Transform.LocalPosition = new(0, 0, _house.Rows * DollHouse.RoomSize);
}
