namespace Quandrel.Application.FirebaseSDK;

using Quandrel.Utils;

/// <summary>How fetching the remote values ended; one of the four is set.</summary>
public sealed class RemoteConfigSetupStatus
{
    public bool Success { get; init; }

    public Option<string> FailureReason { get; init; }

    public bool Pending { get; init; }

    public Option<string> Exception { get; init; }
}
