namespace Quandrel.SplashChute;

using Quandrel.Runtime;

/// <summary>A place across the chute, with something in it or free.</summary>
public sealed class SlideObjectSlot : Component
{
    public SceneObject? SlotObject { get; set; }
}
