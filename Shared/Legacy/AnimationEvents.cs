using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Stands beside the animator of a figure and passes on the moment at which its blow hits. Other events of older clips end here.</summary>
public sealed class AnimationEvents : Component, IClipListener
{
    public void OnClipEvent(string name)
    {
        if (name == nameof(Attack)) Attack();
    }

    public void Attack()
    {
        foreach (var striker in Scenes.FindAll<IStriker>()) striker.Attack();
    }
}
