namespace Quandrel.Prototype;

using Quandrel.AddressableResources;

/// <summary>One for each prototype, registered with the label <see cref="LABEL"/>.</summary>
public sealed class PrototypeConfig : IPrototypeConfig
{
    public const string LABEL = "PrototypeConfig";

    public required string _gameId;
    public required List<string> _levelSceneNames;

    public string GameId => _gameId;

    public string GetLevelSceneName(int level) => _levelSceneNames[Math.Max(level - 1, 0) % _levelSceneNames.Count];

    /// <summary>The configs of all prototypes; the host picks its own.</summary>
    public sealed class Provider : AddressableResourcesProvider<PrototypeConfig, IPrototypeConfig>
    {
        protected override IEnumerable<string> AddressableKeys => [LABEL];
    }
}
