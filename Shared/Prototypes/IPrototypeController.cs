namespace Quandrel.Prototype;

using Quandrel.Runtime;

/// <summary>The host as a level sees it.</summary>
public interface IPrototypeController
{
    int Level { get; }

    int Attempts { get; }

    /// <summary>The last report before the host has taken the level down counts.</summary>
    void LevelEnded(bool completed, bool returnToGameSelection);

    /// <summary>The next level has begun, and nothing was loaded for it.</summary>
    void LevelPassed();

    /// <summary>Puts the player's hat on his figure.</summary>
    void DressPlayer(Transform figure, CancellationToken ct);

    /// <summary>A short tremble in the player's hand, where there is something to feel it.</summary>
    void LightFeedback();
}
