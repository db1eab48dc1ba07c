/*
 * Shows or hides the way home by setting the active state of the portal's scene object.
 */
namespace Quandrel.TimberFell.Environment;

using Quandrel.Runtime;

/// <summary>Knows the portal that leads home.</summary>
public sealed class EnvironmentEngine : Component, IEnvironmentEngine
{
    public required SceneObject _homePortal;

    public void SetEnabledForHomePortal(bool isEnabled) => _homePortal.SetActive(isEnabled);
}
