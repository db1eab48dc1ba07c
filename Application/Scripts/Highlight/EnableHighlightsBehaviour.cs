/*
 * Switches its listed objects on when HighlightController finds it by id, in which case no cover
 * is shown.
 */
namespace Quandrel.Application.Highlight;

using Quandrel.Runtime;

/// <summary>Draws attention by switching objects on.</summary>
public sealed class EnableHighlightsBehaviour : Component, IHighlightable
{
    public SceneObject[] _highlightObjects = [];

    public void Highlight()
    {
        foreach (var item in _highlightObjects) item.SetActive(true);
    }
}
