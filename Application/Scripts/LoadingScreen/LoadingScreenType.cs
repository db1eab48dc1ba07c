namespace Quandrel.Application.LoadingScreen;

/// <summary>The look of the loading screen.</summary>
public enum LoadingScreenType
{
    /// <summary>At the start.</summary>
    Primary = 0,

    /// <summary>Between two games.</summary>
    Secondary = 1,
}
