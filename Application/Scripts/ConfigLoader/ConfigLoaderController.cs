namespace Quandrel.Application.ConfigLoader;

/// <inheritdoc/>
public sealed class ConfigLoaderController : IConfigLoaderController;
