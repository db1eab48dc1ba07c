namespace Quandrel.GameHub.Content;

using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>Shows what is on a plot for sale once there is a way to it: behind the house it would only peep out of the trees.</summary>
internal sealed class InReach : Component
{
    public required SceneObject[] _signs;
    public required int _row;

    private HouseBehaviour? _house;

    protected override void OnUpdate()
    {
        if (_house == null) _house = Scenes.Find<HouseBehaviour>();
        if (_house == null) return;
        bool isInReach = _house.HasWayTo(_row);
        foreach (var sign in _signs)
            if (sign.ActiveSelf != isInReach) sign.SetActive(isInReach);
    }
}
