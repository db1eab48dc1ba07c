namespace Quandrel.Application.Platform;

/// <summary>How the last fetch of remote values went.</summary>
public readonly record struct RemoteFetch(RemoteFetchStatus Status, RemoteFetchFailure Failure = RemoteFetchFailure.Invalid);

/// <summary>The state of a fetch.</summary>
public enum RemoteFetchStatus
{
    Success,
    Failure,
    Pending,
}

/// <summary>Why a fetch failed.</summary>
public enum RemoteFetchFailure
{
    Invalid,
    Throttled,
    Error,
}
