namespace Quandrel.GameHub.Content;

using Quandrel.Runtime;

/// <summary>As long as no chest waits at its place, a pet has its basket there instead of the podium.</summary>
internal sealed class Napping : Component
{
    public required SceneObject _chestPlace, _podium, _basket;

    protected override void OnLateUpdate()
    {
        bool hasChest = _chestPlace.Children.Count > 0;
        if (_podium.ActiveSelf != hasChest) _podium.SetActive(hasChest);
        if (_basket.ActiveSelf == hasChest) _basket.SetActive(!hasChest);
    }
}
