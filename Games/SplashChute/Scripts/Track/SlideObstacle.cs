namespace Quandrel.SplashChute;

using Quandrel.Runtime;

/// <summary>Slows down whoever slides into it, and is gone then.</summary>
public sealed class SlideObstacle : Component
{
    /// <summary>Plays where it was.</summary>
    public SceneObject? DeathPaticles { get; init; }

    public void Die()
    {
        if (DeathPaticles != null)
        {
            DeathPaticles.SetParent(null);
            DeathPaticles.SetActive(true);
        }

        Object.SetActive(false);
    }
}
