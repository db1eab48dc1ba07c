namespace Quandrel.Home.ChestSlotItems;

using Quandrel.Runtime;

/// <summary>Shows on the first land for sale what has no stand yet: whoever was called home for his chest sees it, and how to get at it.</summary>
public sealed class HomelessChest : Component
{
    private const float Seconds = .4f;

    public required SceneObject _chest;

    public void Show(bool isWaiting)
    {
        if (isWaiting == _chest.ActiveSelf) return;
        _chest.Transform.KillTweens();
        _chest.SetActive(isWaiting);
        if (isWaiting) _chest.Transform.TweenScale(1, Seconds).From(System.Numerics.Vector3.Zero).Ease(Ease.OutBack);
    }
}
