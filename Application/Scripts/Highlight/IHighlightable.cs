namespace Quandrel.Application.Highlight;

/// <summary>An element that knows how to draw attention to itself.</summary>
public interface IHighlightable
{
    void Highlight();
}
