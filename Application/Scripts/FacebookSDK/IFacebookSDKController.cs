namespace Quandrel.Application.FacebookSDK;

using Quandrel.Utils;

/// <summary>The social service: it takes note of events and knows the link with which the game was installed.</summary>
public interface IFacebookSDKController
{
    Task Init(CancellationToken ct);

    /// <summary>Answers either the link or why there is none.</summary>
    Task<(Option<string> Link, Option<string> Error)> GetDeferredDeepLink(CancellationToken ct);

    void SendEvent(string name, IReadOnlyDictionary<string, object>? parameters);
}
