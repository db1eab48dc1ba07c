namespace Quandrel.Application.Platform;

/// <summary>An outside service could not be reached or refused to answer.</summary>
public sealed class OutsideServiceException(string message, Exception? inner = null) : Exception(message, inner);
