namespace Quandrel.Prototype;

/// <summary>Which scenes a prototype is made of.</summary>
public interface IPrototypeConfig
{
    /// <summary>Small letters and digits only.</summary>
    string GameId { get; }

    /// <param name="level">The first is 1. After the last scene the first one follows.</param>
    string GetLevelSceneName(int level);
}
