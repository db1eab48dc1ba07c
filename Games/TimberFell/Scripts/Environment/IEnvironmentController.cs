namespace Quandrel.TimberFell.Environment;

/// <summary>Shows and hides what stands about.</summary>
public interface IEnvironmentController
{
    void SetupAfterSceneLoad();

    void SetEnabledForHomePortal(bool isEnabled);
}
