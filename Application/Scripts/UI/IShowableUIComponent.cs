namespace Quandrel.Application.UI;

/// <summary>A component on a screen's root that animates it in.</summary>
public interface IShowableUIComponent
{
    Task Show(CancellationToken ct);
}

/// <summary>A component on a screen's root that animates it out.</summary>
public interface IHideableUIComponent
{
    Task Hide(CancellationToken ct);
}
