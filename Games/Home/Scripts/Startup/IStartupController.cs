namespace Quandrel.Home.Startup;

/// <summary>The start of the home as a binding: it runs by itself.</summary>
public interface IStartupController;
