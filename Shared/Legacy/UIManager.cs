/// <summary>What buttons of a scene do.</summary>
public sealed class UIManager : SingletonBehaviour<UIManager>
{
    public void Boost()
    {
        if (PlayerController.Exists(out var player)) player.boosting = !player.boosting;
    }
}
