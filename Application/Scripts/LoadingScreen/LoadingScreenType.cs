namespace Quandrel.Application.LoadingScreen;

/// <summary>The look of the loading screen: at the start, and between two games.</summary>
public enum LoadingScreenType
{
    Primary = 0,
    Secondary = 1,
}
