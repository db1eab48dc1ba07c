namespace Quandrel.Application;

/// <summary>The settings of the start-up.</summary>
public sealed class ApplicationConfigs
{
    public DeepLinksConfig _deepLinks = new();
    public RemoteConfig _remoteConfigSettings = new();

    public DeepLinksConfig DeepLinks => _deepLinks;

    public RemoteConfig RemoteConfigSettings => _remoteConfigSettings;

    /// <summary>Whether a link that led to the first start may choose its game, and how long to wait for it.</summary>
    public sealed class DeepLinksConfig
    {
        public bool _tryLoadingDeeplinkGame;
        public int _deferredDeeplinkTimeout = 2;

        public bool TryLoadingDeeplinkGame => _tryLoadingDeeplinkGame;

        public TimeSpan DeferredDeeplinkTimeout => TimeSpan.FromSeconds(_deferredDeeplinkTimeout);
    }

    /// <summary>How long to wait for the remote values.</summary>
    public sealed class RemoteConfig
    {
        public int _setupTimeout = 2;

        public TimeSpan SetupTimeout => TimeSpan.FromSeconds(_setupTimeout);
    }
}
