namespace Quandrel.Application.UIBlocker;

using Quandrel.Runtime;

/// <summary>The two switches of the blocker: what catches touches, and what dims the screen.</summary>
public sealed class UIBlockerBehaviour : Component
{
    public required SceneObject _blocker;
    public required SceneObject _overlay;

    /// <summary>Who holds the block that decides, by the name of its class.</summary>
    public string Holder { get; set; } = "";

    public void SetBlockerEnabled(bool isEnabled) => _blocker.SetActive(isEnabled);

    public void SetOverlayEnabled(bool isEnabled) => _overlay.SetActive(isEnabled);
}
