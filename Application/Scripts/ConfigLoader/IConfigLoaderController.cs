namespace Quandrel.Application.ConfigLoader;

/// <summary>Names the service that stands for the loading of configs.</summary>
public interface IConfigLoaderController;
