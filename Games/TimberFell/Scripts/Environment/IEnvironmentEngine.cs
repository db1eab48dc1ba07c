namespace Quandrel.TimberFell.Environment;

/// <summary>The scene side of the surroundings.</summary>
public interface IEnvironmentEngine
{
    void SetEnabledForHomePortal(bool isEnabled);
}
